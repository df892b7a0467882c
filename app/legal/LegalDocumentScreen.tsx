/*
 * Shows the terms or the privacy policy in an embedded web page under the app's own header. The
 * route's `doc` picks the document, and `status` decides what lies over the page: a spinner while
 * it loads, a failure note with two ways on, or nothing. The page is mounted all along, beneath
 * the overlay, since it has to load before it can report that it is ready.
 */
import { Stack, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { openPage } from '@/core/navigation/openPage';
import { AppText } from '@/core/widgets/AppText';
import { Button } from '@/core/widgets/buttons/Button';
import { DetailHeader } from '@/core/widgets/DetailHeader';
import { WebPage } from '@/platform/WebPage';
import {
  legalDocumentTitles,
  legalDocumentUrls,
  legalReaderUrl,
  staysInLegalReader,
} from './legalDocuments';

export function LegalDocumentScreen() {
  const { doc } = useLocalSearchParams<{ doc?: string }>();
  // Anything but `terms`, a missing parameter included, gives the privacy policy, so the lookups
  // by `document` always find an entry.
  const document = doc === 'terms' ? 'terms' : 'privacy';
  const title = legalDocumentTitles[document];
  const insets = useSafeAreaInsets();
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Goes from `loading` to `ready` or `error`. An end that is reported after an error leaves
  // `error` standing, or the failure note would give way to a page that didn't load.
  const [status, setStatus] = useState<'loading' | 'ready' | 'error'>('loading');
  // Serves as the page's key: going from 0 to 1 makes React drop the old page and mount a new one,
  // which loads afresh.
  const [reload, setReload] = useState(0);

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <Stack.Screen options={{ title }} />
      <DetailHeader title={title} onBack={leaveScreen} />
      <View style={styles.body}>
        <WebPage
          key={reload}
          address={legalReaderUrl(document)}
          label={title}
          background={colors.home.background}
          visible={status === 'ready'}
          mayOpen={(address) => {
            // The returned value tells the page whether to follow the address itself; one that
            // leaves the document is handed to `openPage` instead.
            const inside = staysInLegalReader(document, address);
            if (!inside) openPage(address);
            return inside;
          }}
          onEnd={() => setStatus((now) => (now === 'error' ? now : 'ready'))}
          onError={() => setStatus('error')}
        />
        {status !== 'ready' && (
          <View
            aria-live="polite"
            style={[styles.overlay, { paddingBottom: insets.bottom + spacing.xl }]}
          >
            {status === 'loading' ? (
              <>
                <ActivityIndicator size="large" color={colors.brand} />
                <AppText style={styles.muted}>{`در حال باز کردن ${title}`}</AppText>
              </>
            ) : (
              <Failure
                onRetry={() => {
                  // An error outlasts `onEnd`, so a retry has to set the status back itself before
                  // the new page reports.
                  setStatus('loading');
                  setReload(reload + 1);
                }}
                onOpenOutside={() => openPage(legalDocumentUrls[document])}
              />
            )}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Stands in the overlay's centre; the screen decides what both buttons do, and opening outside
 * uses the plain address without the reader's query.
 */
function Failure({ onRetry, onOpenOutside }: { onRetry: () => void; onOpenOutside: () => void }) {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <AppText weight="bold" style={styles.failure}>
        صفحه باز نشد
      </AppText>
      <AppText style={styles.muted}>اتصال اینترنت را بررسی کن و دوباره تلاش کن.</AppText>
      <View style={styles.actions}>
        <Button label="تلاش دوباره" onPress={onRetry} />
        <Button label="باز کردن در مرورگر" variant="outline" onPress={onOpenOutside} />
      </View>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.home.background },
    body: { flex: 1 },
    overlay: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      paddingHorizontal: 20,
      backgroundColor: colors.home.background,
    },
    failure: { fontSize: 18, lineHeight: 30, textAlign: 'center', color: colors.home.ink },
    muted: { fontSize: 15, lineHeight: 26, textAlign: 'center', color: colors.muted },
    actions: { alignSelf: 'stretch', gap: 8, marginTop: 12 },
  });
