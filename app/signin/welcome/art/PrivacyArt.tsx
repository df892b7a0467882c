/*
 * Draws a shield on a round medallion with a pulsing ring behind it, a sparkle and a chip at the
 * foot. Only the medallion is inside Floaty, so it drifts while the ring pulses in place and the
 * chip stays still.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { Icon } from '@/core/widgets/icons';
import { Floaty, PulseRing, Sparkle } from './ornaments';
import { FloatingChip, STAGE } from './pieces';

export function PrivacyArt() {
  const { star, intro } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.stage}>
      <PulseRing style={styles.ring} />
      <Floaty distance={8} duration={4200}>
        <View style={styles.medallion}>
          <Icon name="shield" variant="filled" size={64} color={star} />
        </View>
      </Floaty>
      <Sparkle style={styles.sparkle} />
      <View style={styles.foot}>
        <FloatingChip
          text="در حساب خودت"
          mark={<Icon name="padlock" variant="filled" size={13} color={intro.textPrimary} />}
        />
      </View>
    </View>
  );
}

/**
 * The ring is 178 wide and PulseRing scales it up to 1.1, about 196, which still fits the stage of
 * 236. The foot spans the full width because an absolute chip could not be centred by its own
 * unknown width.
 */
const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    stage: { width: STAGE, height: STAGE, alignItems: 'center', justifyContent: 'center' },
    ring: {
      position: 'absolute',
      width: 178,
      height: 178,
      borderRadius: 89,
      backgroundColor: intro.chipBg,
    },
    medallion: {
      width: 120,
      height: 120,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 60,
      borderWidth: 1,
      borderColor: intro.chipBorder,
      backgroundColor: intro.panel,
    },
    sparkle: { position: 'absolute', top: 14, left: 30 },
    foot: { position: 'absolute', bottom: 2, left: 0, right: 0, alignItems: 'center' },
  });
