import type { ExperienceMode } from 'domain/experience';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { primaryGoalFor, selectOnboardingChoice } from '@/core/answers/goals';
import { interestChoices } from '@/core/answers/interests';
import type { TaskField } from '@/core/answers/tasks';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';

type Props = {
  taskId: string;
  field: Extract<TaskField, { kind: 'choices' }>;
  mode: ExperienceMode;
  value: string[];
  onChange: (value: string[]) => void;
};

export function ChoiceField({ taskId, field, mode, value, onChange }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const { caption, choices, descriptions, multi } = field;
  const fitting = taskId === 'interests' ? interestChoices(mode, choices, answers) : choices;
  const offered = features.perimenopause
    ? fitting
    : fitting.filter((label) => label !== primaryGoalFor('perimenopause'));
  return (
    <View style={styles.field}>
      {caption && (
        <AppText weight="medium" style={styles.caption}>
          {caption}
        </AppText>
      )}
      {offered.map((label) => {
        const selected = value.includes(label);
        const description = selected ? descriptions?.[label] : undefined;
        return (
          <Choice
            key={label}
            role={multi ? 'checkbox' : 'radio'}
            label={description ? `${label}. ${description}` : label}
            chosen={selected}
            onPress={() => onChange(selectOnboardingChoice(taskId, value, label, multi))}
            style={styles.row}
            chosenStyle={styles.selected}
          >
            <View style={styles.texts}>
              <AppText style={styles.label}>{label}</AppText>
              {description && <AppText style={styles.description}>{description}</AppText>}
            </View>
            {selected ? (
              <Icon name="chosen" variant="filled" size={24} color={colors.home.lilacInk} />
            ) : (
              <View style={styles.mark} />
            )}
          </Choice>
        );
      })}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    field: { paddingHorizontal: spacing.xl, paddingVertical: spacing.lg, gap: spacing.sm },
    caption: { ...readingTypography.body, color: colors.home.ink },
    row: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    selected: { borderColor: colors.home.lilac, backgroundColor: colors.home.lilacSoft },
    texts: { flex: 1 },
    label: { ...readingTypography.body, color: colors.home.ink },
    description: { ...readingTypography.caption, color: colors.home.muted },
    mark: {
      width: 24,
      height: 24,
      borderWidth: 1.5,
      borderColor: colors.home.control,
      borderRadius: radius.pill,
    },
  });
