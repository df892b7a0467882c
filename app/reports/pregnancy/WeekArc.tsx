/*
 * Draws the forty weeks as a track, colours it up to today and sets a marker there, with the week
 * number in the middle. `arcSegments`, `arcPath` and `weekPoint` give the geometry in a fixed
 * space of 300 by 200, which the `viewBox` stretches to `size`. The trimester and the extra days
 * are ordinary text laid over the drawing, so their positions and font sizes are scaled by hand.
 */
import { trimesterTitles } from 'domain/pregnancyCare';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { font } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import type { PregnancyProgress } from '@/cycle/rules/gestation';
import { Circle, Path, Svg, Text } from '@/platform/drawing';
import { trimesterColors } from './trimesterColors';
import { arcPath, arcSegments, weekPoint } from './weekArcPaths';

type Props = { progress: PregnancyProgress; size: number };

/** Forty weeks as an arc, coloured up to today. */
export function WeekArc({ progress, size }: Props) {
  const { colors } = useTheme();
  const { reportHero, home } = colors;
  const { days, week, extra, trimester } = progress;
  // Keeps the fraction, so the marker moves a little every day, and stops at 40 so that day 287
  // stays on the end of the arc instead of running past it. At week 20 the first segment is full,
  // the second is coloured from 14.2 to 20 and the third is left as track.
  const reached = Math.min(40, days / 7);
  const marker = weekPoint(reached);
  // Turns units of the drawing into layout units for the text outside it. At a size of 240 it is
  // 0.8, and a font size of 13 becomes 10.4.
  const scale = size / 300;
  // Shared by track and colour, so that one covers the other exactly.
  const stroke = { strokeWidth: 14, strokeLinecap: 'round', fill: 'none' } as const;
  // Both lines span the full width and centre themselves in it; only their `top` differs.
  const text = {
    width: size,
    color: reportHero.muted,
    fontSize: 13 * scale,
    lineHeight: 20 * scale,
  };
  return (
    <View style={{ width: size, height: (size * 2) / 3 }}>
      <Svg width={size} height={(size * 2) / 3} viewBox="0 0 300 200">
        <Path
          d={arcSegments.map(({ from, to }) => arcPath(from, to)).join('')}
          stroke={reportHero.track}
          {...stroke}
        />
        {arcSegments.map(
          ({ from, to }, index) =>
            reached > from && (
              <Path
                key={from}
                d={arcPath(from, Math.min(to, reached))}
                stroke={trimesterColors(colors)[index]}
                {...stroke}
              />
            ),
        )}
        <Circle cx={marker.x} cy={marker.y} r={11} fill={reportHero.ink} />
        <Circle cx={marker.x} cy={marker.y} r={4.5} fill={home.accent} />
        <Text
          x={150}
          y={146}
          textAnchor="middle"
          fontSize={60}
          fontFamily={font.bold}
          fill={reportHero.ink}
        >
          {week}
        </Text>
        {[0, 14, 28, 40].map((tick) => {
          // A radius of 122 clears the stroke, whose outer edge lies at 107. The extra 4 on `y`
          // lowers the baseline, so the digits sit around the point and not on top of it.
          const { x, y } = weekPoint(tick, 122);
          return (
            <Text
              key={tick}
              x={x}
              y={y + 4}
              textAnchor="middle"
              fontSize={10}
              fontFamily={font.semibold}
              fill={reportHero.muted}
            >
              {tick}
            </Text>
          );
        })}
      </Svg>
      <AppText
        weight="semibold"
        maxFontSizeMultiplier={1.3}
        style={[styles.over, text, { top: 72 * scale }]}
      >
        {trimesterTitles[trimester]}
      </AppText>
      <AppText
        weight="semibold"
        maxFontSizeMultiplier={1.3}
        style={[styles.over, text, { top: 154 * scale }]}
      >
        {extra > 0 ? `هفته و ${extra} روز` : 'هفته'}
      </AppText>
    </View>
  );
}

/**
 * Taken out of the layout so the text lies on the drawing, and touches pass through it.
 */
const styles = StyleSheet.create({
  over: { position: 'absolute', textAlign: 'center', pointerEvents: 'none' },
});
