import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAccountStore } from '@/core/accountStore';
import { JournalButton } from '@/core/buttons/JournalButton';
import { failureCode } from '@/core/failureCode';
import { JournalCard } from '@/core/journal/JournalCard';
import type { Palette } from '@/core/palettes';
import { report } from '@/core/report';
import { TextField } from '@/core/TextField';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { dismissKeyboard } from '@/platform/keyboard';

type Props = {
  saved: string;
  typed: string | undefined;
  onType: (name: string | undefined) => void;
  onNotice: (notice: string) => void;
};

export function AccountName({ saved, typed, onType, onNotice }: Props) {
  const styles = useThemedStyles(sheet);
  const busy = useAccountStore((state) => state.busy);

  const save = async () => {
    // How it ends is told at the foot of the page.
    dismissKeyboard();
    onNotice('');
    try {
      await useAccountStore.getState().write((repository, account) =>
        repository.updateProfile({
          expectedRevision: account.profile.revision,
          displayName: typed ?? saved,
        }),
      );
    } catch (failure) {
      report(failure);
      // What she typed stays in the field. The store says what went wrong.
      if (failureCode(failure) === 'REVISION_CONFLICT') await readAnew();
      return;
    }
    onType(undefined);
    onNotice('تغییر ذخیره شد.');
  };

  /** Another phone has changed the account: her next try goes against what holds now. */
  const readAnew = () =>
    useAccountStore
      .getState()
      .load()
      .then(
        () => onNotice('اطلاعات حساب تغییر کرده بود و تازه شد. حالا دوباره ذخیره کن.'),
        () => {},
      );

  return (
    <JournalCard>
      <AppText style={styles.caption}>نام حساب</AppText>
      <TextField
        label="نام حساب"
        value={typed ?? saved}
        onChangeText={onType}
        editable={!busy}
        maxLength={80}
        style={styles.input}
      />
      <JournalButton
        label="ذخیرهٔ نام حساب"
        busy={busy}
        disabled={typed === undefined || typed.trim() === saved}
        onPress={save}
      />
    </JournalCard>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    caption: { ...readingTypography.caption, color: colors.home.muted },
    input: { marginVertical: spacing.md },
  });
