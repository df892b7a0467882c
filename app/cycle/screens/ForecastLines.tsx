import type { CyclePrediction, CycleSnapshot } from 'domain/api/cycle';
import { SUFFICIENT_LENGTHS } from 'domain/cycle/sample';
import { toUiDigits } from 'domain/digits';
import { formatDateKey, formatDateRange } from 'domain/jalali';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { cycleDisplayPreferences } from '../calendar/filters/calendarFilters';
import { phaseLimitation } from '../rules/predictionTexts';

export function Reliability({ snapshot }: { snapshot: CycleSnapshot }) {
  const { personalization, prediction } = snapshot;
  const { variationDays, predictability, window, forecastStatus, reasonCodes } = prediction;
  const lacksCycles =
    personalization?.cycleMode !== 'manual' && prediction.sampleCount < SUFFICIENT_LENGTHS;
  return (
    <>
      {variationDays !== null && (
        <Caption>
          {variationDays === 0
            ? 'چرخه‌هایی که ثبت کرده‌ای، هم‌طول بوده‌اند.'
            : `اختلاف کوتاه‌ترین و بلندترین چرخه: ${toUiDigits(variationDays)} روز`}
        </Caption>
      )}
      {predictability === 'variable' && (
        <Caption>
          {forecastStatus === 'available'
            ? 'نامنظمی چرخه را گزارش کرده‌ای. زمان شروع بعدی ممکن است با این تخمین تفاوت داشته باشد.'
            : 'نامنظمی چرخه را گزارش کرده‌ای.'}
        </Caption>
      )}
      {window && (
        <Caption>
          این بازه از سوابق ثبت‌شده به دست آمده است. ممکن است شروع بعدی خارج از آن باشد.
        </Caption>
      )}
      {!window && forecastStatus === 'available' && lacksCycles && (
        <Caption>برای تعیین بازهٔ قابل اتکا دادهٔ کافی نداریم.</Caption>
      )}
      {reasonCodes.includes('unusual_interval') && (
        <Caption>
          یک چرخه با بقیه فرق زیادی دارد و تا بررسی‌اش نکنی در تخمین حساب نمی‌شود. «تاریخچه چرخه» را
          ببین.
        </Caption>
      )}
    </>
  );
}

export function Phases({ prediction }: { prediction: CyclePrediction }) {
  const answers = useAppStore(({ profileAnswers }) => profileAnswers);
  const { showOvulation, showFertileWindow } = cycleDisplayPreferences(answers);
  const { ovulationDate, fertileWindow, pmsWindow, phaseSource, phaseReasonCodes } = prediction;
  return (
    <>
      {(showOvulation || showFertileWindow) && (
        <>
          <View style={layout.apart}>
            <Body bold>تخمک‌گذاری و روزهای پیش از پریود</Body>
          </View>
          {ovulationDate && fertileWindow ? (
            <>
              {showOvulation && <Body>{`تخمک‌گذاری، تخمینی: ${formatDateKey(ovulationDate)}`}</Body>}
              {showFertileWindow && (
                <Caption>{`باروری، تخمینی: ${formatDateRange(fertileWindow)}`}</Caption>
              )}
            </>
          ) : (
            <Caption>{phaseLimitation(phaseReasonCodes)}</Caption>
          )}
        </>
      )}
      {pmsWindow && <Body>{`PMS، تخمینی: ${formatDateRange(pmsWindow)}`}</Body>}
      {phaseSource === 'calendar' && (
        <Caption>این تاریخ‌های تقویمی وقوع تخمک‌گذاری یا تجربهٔ PMS را تأیید نمی‌کنند.</Caption>
      )}
    </>
  );
}

type LineProps = { children: ReactNode; bold?: boolean; polite?: boolean };

export function Body({ children, bold, polite }: LineProps) {
  const styles = useThemedStyles(sheet);
  return (
    <AppText
      weight={bold ? 'bold' : 'regular'}
      aria-live={polite ? 'polite' : undefined}
      style={styles.body}
    >
      {children}
    </AppText>
  );
}

export function Caption({ children, polite }: Omit<LineProps, 'bold'>) {
  const styles = useThemedStyles(sheet);
  return (
    <AppText aria-live={polite ? 'polite' : undefined} style={styles.caption}>
      {children}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    body: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });

/** Another subject begins. */
const layout = StyleSheet.create({ apart: { marginTop: spacing.md } });
