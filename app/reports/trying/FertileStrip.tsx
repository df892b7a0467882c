/*
 * Draws one cycle as a strip of day columns, with period, estimated fertile days, LH tests and sex
 * marked on each. The width is measured first, and nothing is drawn until it is known. Days count
 * from 1 and positions are taken from the right edge, so every x is the width minus a number of
 * columns. The word for today is laid over the drawing and follows the same line.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { font } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Circle, G, Line, Rect, Svg, Text } from '@/platform/drawing';
import { useWidth } from '../kit/useWidth';

const HEIGHT = 76;
/** Room for the word above today's place. */
const TODAY_WIDTH = 32;

/**
 * Without `lh` the day shows no test sign at all, which differs from a negative test, shown as a
 * minus.
 */
export type DayMark = { lh?: 'positive' | 'negative'; sex: boolean };

type Props = {
  /** Today's day of the cycle. */
  day: number;
  /**
   * At 0 no day is coloured as period.
   */
  periodDays: number;
  /** First and last estimated fertile day. */
  fertile?: { from: number; to: number };
  /**
   * Stands out by full opacity among the paler fertile days.
   */
  ovulation?: number;
  /** One for each day of the cycle. */
  marks: DayMark[];
};

/** The cycle day by day, the first at the right. */
export function FertileStrip({ day, periodDays, fertile, ovulation, marks }: Props) {
  const { home, reportHero } = useTheme().colors;
  const { width, onLayout } = useWidth();
  // The number of marks sets the number of columns, so `marks` needs at least one item.
  const column = width / marks.length;
  // The middle of today's column. With a width of 280 and 28 marks a column is 10 wide, and day 3
  // lies at 280 - 25 = 255.
  const todayX = width - (day - 0.5) * column;
  // Keeps the word inside the strip at both ends. On day 1 of that example the line is at 275 and
  // the word would start at 259, so it is held at 248.
  const todayLeft = Math.min(width - TODAY_WIDTH, Math.max(0, todayX - TODAY_WIDTH / 2));
  const spoken = fertile ? `، باروری تخمینی از روز ${fertile.from} تا ${fertile.to}` : '';

  // Period is asked first, so its colour wins where it overlaps the fertile days.
  const lookOf = (own: number) => {
    const isFertile = fertile !== undefined && fertile.from <= own && own <= fertile.to;
    return {
      fill: own <= periodDays ? home.accent : isFertile ? reportHero.fertile : reportHero.track,
      opacity: isFertile && own !== ovulation ? 0.55 : 1,
    };
  };
  return (
    <View
      accessible
      role="img"
      aria-label={`روز ${day} از چرخه${spoken}`}
      onLayout={onLayout}
      style={{ height: HEIGHT }}
    >
      {width > 0 && (
        <Svg width={width} height={HEIGHT}>
          {marks.map(({ lh, sex }, index) => {
            const own = index + 1;
            // Day 1 ends at the right edge: with columns of 10 in 280 it starts at 270, day 2 at
            // 260.
            const left = width - own * column;
            const centre = left + column / 2;
            // One unit is left free on either side, and the floor of 1 keeps a bar visible when
            // many days share a narrow strip. Days after today get a veil of the same shape.
            const bar = { x: left + 1, y: 18, width: Math.max(1, column - 2), height: 22, rx: 4 };
            return (
              <G key={own}>
                <Rect {...bar} {...lookOf(own)} />
                {own > day && <Rect {...bar} fill={reportHero.background} opacity={0.3} />}
                {lh && (
                  <Text
                    x={centre}
                    y={56}
                    textAnchor="middle"
                    fontSize={11}
                    fontFamily={font.bold}
                    fill={lh === 'positive' ? reportHero.fertile : reportHero.muted}
                  >
                    {lh === 'positive' ? '+' : '−'}
                  </Text>
                )}
                {sex && <Circle cx={centre} cy={68} r={3} fill={home.peach} />}
              </G>
            );
          })}
          <Line x1={todayX} x2={todayX} y1={12} y2={46} stroke={reportHero.ink} strokeWidth={2} />
        </Svg>
      )}
      {/* Not in the drawing: there a phone leaves Persian letters unjoined. */}
      {width > 0 && (
        <AppText
          weight="bold"
          maxFontSizeMultiplier={1}
          style={[styles.today, { left: todayLeft, color: reportHero.ink }]}
        >
          امروز
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  today: {
    position: 'absolute',
    top: -2,
    width: TODAY_WIDTH,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
  },
});
