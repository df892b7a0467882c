import {
  type PartnerWellbeing,
  partnerScopeIds,
  partnerScopes,
  partnerWellbeing,
} from 'domain/partner';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { partnerStyles } from '../partnerStyles';
import type { PartnerEditorState } from './usePartnerEditor';

const states = Object.entries(partnerWellbeing) as [PartnerWellbeing, string][];

/** What the companion gets to see. */
export function SharingCard({ editor }: { editor: PartnerEditorState }) {
  const { colors } = useTheme();
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  return (
    <JournalCard>
      <AppText role="heading" weight="bold" style={text.heading}>
        چه اطلاعاتی را ببیند؟
      </AppText>
      <View style={styles.scopes}>
        {partnerScopeIds.map((scope) => {
          const { title, detail } = partnerScopes[scope];
          const chosen = editor.scopes.includes(scope);
          return (
            <Fragment key={scope}>
              <Choice
                role="checkbox"
                label={title}
                chosen={chosen}
                disabled={editor.busy}
                onPress={() => editor.toggle(scope)}
                style={styles.row}
              >
                <View style={styles.box}>
                  {chosen && <Icon name="check" size={20} color={colors.home.accent} />}
                </View>
                <View style={styles.texts}>
                  <AppText weight="semibold" style={text.body}>
                    {title}
                  </AppText>
                  <AppText style={text.caption}>{detail}</AppText>
                </View>
              </Choice>
              {scope === 'wellbeing' && chosen && <WellbeingChoice editor={editor} />}
            </Fragment>
          );
        })}
      </View>
      <JournalButton label="ذخیره دسترسی‌ها" busy={editor.busy} onPress={editor.save} />
    </JournalCard>
  );
}

function WellbeingChoice({ editor }: { editor: PartnerEditorState }) {
  const text = useThemedStyles(partnerStyles);
  const styles = useThemedStyles(sheet);
  return (
    <View role="radiogroup" aria-label={partnerScopes.wellbeing.title} style={styles.states}>
      <AppText style={text.caption}>
        این انتخاب مخصوص همراه است و از ثبت‌های خصوصی روزانه برداشته نمی‌شود.
      </AppText>
      <AppText style={text.caption}>همراهت آن را فقط تا پایان امروز می‌بیند.</AppText>
      {states.map(([state, label]) => (
        <Choice
          key={state}
          label={label}
          chosen={state === editor.wellbeing}
          disabled={editor.busy}
          onPress={() => editor.choose(state)}
          style={styles.state}
          chosenStyle={styles.chosen}
        >
          <AppText style={text.body}>{state === editor.wellbeing ? `✓ ${label}` : label}</AppText>
        </Choice>
      ))}
      <JournalButton
        secondary
        label="پاک‌کردن حال مشترک"
        disabled={editor.busy}
        onPress={() => editor.choose(null)}
      />
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    scopes: { marginBottom: spacing.md },
    row: {
      minHeight: 52,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    box: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: home.control,
      borderRadius: radius.sm,
    },
    texts: { flex: 1 },
    /** Below the words of the row that opens it. */
    states: { gap: spacing.sm, marginBottom: spacing.md, marginRight: 28 + spacing.md },
    state: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: home.control,
      borderRadius: radius.md,
    },
    chosen: { borderColor: home.accent, backgroundColor: home.lilacSoft },
  });
