/*
 * Shows the settings of the app lock, or a PIN step in their place while one is open. The switch
 * and the change of PIN go through usePinSteps, while the delay is picked in a sheet and saved
 * directly. What the page shows of the lock comes from the store, so it follows what was really
 * set.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { useAction } from '@/core/loading/useAction';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { OptionSheet } from '@/core/widgets/rows/OptionSheet';
import { SelectRow } from '@/core/widgets/rows/SelectRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';
import { ScreenHelpLink } from '@/guide/ScreenHelpLink';
import { ResultLine } from '../privacy/ResultLine';
import { useAppLock } from './appLockStore';
import { autoLockLabel, autoLockOptions } from './autoLock';
import { PinStepPage } from './PinStepPage';
import { pinLength } from './pin';
import { usePinSteps } from './usePinSteps';

export function AppLockScreen() {
  // The switch shows `enabled` from the store and merely opens a step: on leads to 'create', off
  // to 'verifyOff'. Backing out of a step therefore leaves nothing to undo here.
  const { enabled, delay, setDelay } = useAppLock();
  const [choosing, setChoosing] = useState(false);
  const { failed, run } = useAction();
  // PIN steps get the same `run` as the delay below, so one `failed` line serves both.
  const steps = usePinSteps(run);
  // Has to stay below the hooks: they must run in the same order whether or not a step is open.
  if (steps.step) return <PinStepPage step={steps.step} steps={steps} />;
  return (
    <JournalPage detail title="قفل برنامه">
      <GroupLabel title="قفل" />
      <SettingsCard>
        <SwitchRow
          icon="padlock"
          title="قفل برنامه"
          subtitle={enabled ? 'روشن' : 'خاموش'}
          value={enabled}
          onChange={(on) => steps.open(on ? 'create' : 'verifyOff')}
        />
      </SettingsCard>
      <SettingsNote>
        {`هر بار که کلوا را باز کنی، رمز ${pinLength} رقمی خواسته می‌شود. تا وقتی قفل باز نشده، هیچ صفحه‌ای دیده نمی‌شود.`}
      </SettingsNote>
      {failed && (
        <View style={styles.result}>
          <ResultLine result={{ text: 'تغییر ذخیره نشد. دوباره تلاش کن.', failed }} />
        </View>
      )}
      {enabled && (
        <>
          <GroupLabel title="تنظیم" />
          <SettingsCard>
            <SelectRow
              title="قفل خودکار"
              value={autoLockLabel(delay)}
              divided
              onPress={() => setChoosing(true)}
            />
            <LinkRow
              title="تغییر رمز"
              subtitle="رمز تازه‌ای بگذار."
              onPress={() => steps.open('verifyChange')}
            />
          </SettingsCard>
          <SettingsNote>
            رمز فقط روی همین گوشی ذخیره می‌شود و به حساب یا سرور نمی‌رود. راه بازیابی ندارد؛ اگر یادت
            برود، باید از حساب خارج شوی و دوباره وارد شوی.
          </SettingsNote>
        </>
      )}
      <ScreenHelpLink helpId="app-lock" />

      {choosing && (
        <OptionSheet
          title="قفل خودکار"
          options={autoLockOptions.map(({ label }) => label)}
          value={autoLockLabel(delay)}
          onPick={(label) => {
            // The sheet knows options by label alone, so the label is matched back to its option.
            // Labels must stay distinct, or the first match would win.
            const option = autoLockOptions.find((other) => other.label === label);
            // setDelay rejects when the phone cannot keep the delay, after the store has put the
            // old one back.
            if (option) run(() => setDelay(option.id));
          }}
          onClose={() => setChoosing(false)}
        />
      )}
    </JournalPage>
  );
}

const styles = StyleSheet.create({ result: { marginTop: spacing.md } });
