import { router } from 'expo-router';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Icon } from '@/core/widgets/icons';
import { TextField } from '@/core/widgets/inputs/TextField';
import { CardLinkRow } from '../kit/CardLinkRow';
import { LabelChips } from '../kit/LabelChips';
import { LogChip } from '../kit/LogChip';
import { LoggerCard } from '../kit/LoggerCard';
import { pillChips } from '../vocabulary';

export const MOST_MEDICATIONS = 24;
const LONGEST_NAME = 80;

/** By these the search finds them. */
export const pillTitle = 'قرص جلوگیری از بارداری';
export const otherPillsTitle = 'قرص‌های دیگر';
export const nameLabel = 'نام دارو';

type PillProps = { logged: string[]; onToggle: (label: string) => void };

export function ContraceptivePillCard(props: PillProps) {
  return (
    <LoggerCard title={pillTitle}>
      <LabelChips {...props} labels={pillChips} icon="care" tint="care" />
      <CardLinkRow label="تنظیم یادآور" onPress={() => router.push('/(app)/pill-reminder')} />
    </LoggerCard>
  );
}

type Props = {
  medications: string[];
  /** The name she is typing. */
  name: string;
  onType: (name: string) => void;
  onAdd: () => void;
  onChange: (medications: string[]) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

export function OtherPillsCard({ medications, name, onType, onAdd, onChange, onLayout }: Props) {
  const styles = useThemedStyles(sheet);
  const isFull = medications.length >= MOST_MEDICATIONS;
  const cannotAdd = !name.trim() || isFull;
  return (
    <LoggerCard title={otherPillsTitle} onLayout={onLayout}>
      <AppText style={styles.hint}>قرص‌هایی که هر روز مصرف می‌کنی را اینجا ثبت کن.</AppText>
      {!isFull && (
        <TextField
          label={nameLabel}
          placeholder={nameLabel}
          maxLength={LONGEST_NAME}
          value={name}
          onChangeText={onType}
          onSubmitEditing={() => !cannotAdd && onAdd()}
          submitBehavior="submit"
          enterKeyHint="done"
        />
      )}
      <View style={styles.chips}>
        {medications.map((medication) => (
          <LogChip
            key={medication}
            selected
            label={medication}
            icon="care"
            tint="care"
            onPress={() => onChange(medications.filter((other) => other !== medication))}
          />
        ))}
        <AddButton disabled={cannotAdd} onPress={onAdd} />
      </View>
      <CardLinkRow
        label="تنظیم یادآور"
        onPress={() =>
          router.push({ pathname: '/(app)/pill-reminder', params: { kind: 'supplement' } })
        }
      />
    </LoggerCard>
  );
}

function AddButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <BaseButton
      label="افزودن قرص"
      icon={<Icon name="add" size={20} />}
      weight="regular"
      disabled={disabled}
      onPress={onPress}
      ink={home.ink}
      style={styles.add}
      offStyle={styles.off}
      labelStyle={readingTypography.body}
    />
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    hint: { ...readingTypography.caption, color: home.muted },
    chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    add: {
      minHeight: 46,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: home.lilacSoft,
    },
    off: { opacity: 0.5 },
  });
