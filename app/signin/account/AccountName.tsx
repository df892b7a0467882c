/*
 * Lets her edit the account's name and writes it through the account store. The draft lives with
 * the parent: it is cleared once the write succeeds and kept when it fails. On a revision conflict
 * the account is loaded again, so that the next press sends the fresh revision along with the same
 * draft.
 */
import { StyleSheet } from 'react-native';
import { useAccountStore } from '@/core/account/accountStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { TextField } from '@/core/widgets/inputs/TextField';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { dismissKeyboard } from '@/platform/keyboard';

type Props = {
  saved: string;
  /**
   * Undefined means she has not touched the name, and the field shows `saved`. An empty string is
   * a draft too, which is why `??` is used: with `||` an emptied field would fill up again at
   * once.
   */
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
    // The page's footer prefers a notice to the store's error, so an old success left standing
    // would hide the failure of this attempt.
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
      // Leaves before the draft is cleared and success is announced; both belong to a finished
      // write.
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

  // Spaces around the name are no change: with `abc` saved, typing `abc ` leaves the button
  // disabled.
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
