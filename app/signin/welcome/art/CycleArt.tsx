/*
 * Draws a ring of 24 dots around a dial with a day number, and two chips that name the coloured
 * dots. Every dot and both ends of the arc get their place from onRing, so RADIUS and STAGE resize
 * the ring as a whole. The numbers are fixed samples; nothing here reads the user's records.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Circle, Path, Svg } from '@/platform/drawing';
import { Floaty } from './ornaments';
import { FloatingChip, STAGE } from './pieces';

const RADIUS = 92;
/**
 * Counted from 0, so day 0 is the dot at the top. The count is tied to the step of 15 degrees
 * below: 24 × 15 = 360 closes the ring without a gap or an overlap.
 */
const days = Array.from({ length: 24 }, (_, day) => day);

/** A point of the ring, clockwise from the top. */
function onRing(degrees: number) {
  // Sine for x and minus cosine for y start the circle at the top, since y grows downwards on the
  // screen. With a middle of 118, 0 degrees gives (118, 26) and 90 degrees gives (210, 118).
  const angle = (degrees * Math.PI) / 180;
  const middle = STAGE / 2;
  return { x: middle + RADIUS * Math.sin(angle), y: middle - RADIUS * Math.cos(angle) };
}

export function CycleArt() {
  const { brand, tealStrong, intro } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  // Days 0 to 3 and 10 to 12 have a colour. The others return undefined so that fill and stroke
  // can each fall back to a different one.
  const colorOf = (day: number) => {
    if (day < 4) return brand;
    return day >= 10 && day <= 12 ? tealStrong : undefined;
  };
  // The ends lie 180 degrees apart, so the sweep flag of 1 in the path decides which half is
  // drawn: the clockwise one, over the top.
  const from = onRing(-83);
  const to = onRing(97);
  return (
    <Floaty>
      <View style={styles.stage}>
        <Svg width={STAGE} height={STAGE} style={StyleSheet.absoluteFill}>
          <Circle
            cx={STAGE / 2}
            cy={STAGE / 2}
            r={RADIUS}
            fill={intro.panelFaint}
            stroke={intro.lineFaint}
          />
          <Path
            d={`M${from.x} ${from.y}A${RADIUS} ${RADIUS} 0 0 1 ${to.x} ${to.y}`}
            fill="none"
            stroke={brand}
            strokeWidth={3}
            strokeLinecap="round"
          />
          {days.map((day) => {
            const { x, y } = onRing(day * 15);
            const color = colorOf(day);
            return (
              <Circle
                key={day}
                cx={x}
                cy={y}
                r={4.5}
                fill={color ?? intro.panel}
                stroke={color ?? intro.lineFaint}
              />
            );
          })}
        </Svg>
        <View style={styles.dial}>
          <AppText weight="bold" maxFontSizeMultiplier={1} style={styles.number}>
            14
          </AppText>
          <AppText maxFontSizeMultiplier={1} style={styles.caption}>
            روز چرخه
          </AppText>
        </View>
        <FloatingChip text="پریود" mark={brand} style={styles.topLeft} />
        <FloatingChip text="روزهای بارور" mark={tealStrong} style={styles.bottomRight} />
      </View>
    </Floaty>
  );
}

const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    stage: { width: STAGE, height: STAGE, alignItems: 'center', justifyContent: 'center' },
    dial: {
      width: 116,
      height: 116,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 58,
      borderWidth: 1,
      borderColor: intro.glassBorder,
      backgroundColor: intro.panel,
    },
    number: { fontSize: 38, lineHeight: 50, color: intro.textPrimary },
    caption: { fontSize: 12, lineHeight: 20, color: intro.textMuted },
    topLeft: { position: 'absolute', top: 4, left: 0 },
    // Just below the days that it names.
    bottomRight: { position: 'absolute', bottom: -12, right: 0 },
  });
