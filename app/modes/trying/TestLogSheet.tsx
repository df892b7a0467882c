import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { pickTest, testGroups } from '@/diary/testGroups';
import { LogChip } from '@/logging/kit/LogChip';
import { LoggerCard } from '@/logging/kit/LoggerCard';
import { LogSheet, type LogSheetProps } from '../logSheet/LogSheet';

/** A day's ovulation and pregnancy tests. */
export function TestLogSheet(props: LogSheetProps) {
  return (
    <LogSheet
      {...props}
      loadingLabel="دریافت ثبت‌های روز"
      saveFailure="ذخیره انجام نشد. دوباره انتخاب کن."
    >
      {({ entry, save }) => (
        <>
          {testGroups.map((group) => (
            <LoggerCard key={group.title} title={group.title}>
              <View style={styles.chips}>
                {group.options.map(({ value, label }) => (
                  <LogChip
                    key={value}
                    label={label}
                    icon="test"
                    tint={group.tint}
                    selected={entry.symptoms.includes(value)}
                    onPress={() => save({ symptoms: pickTest(entry.symptoms, group, value) })}
                  />
                ))}
              </View>
            </LoggerCard>
          ))}
        </>
      )}
    </LogSheet>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
});
