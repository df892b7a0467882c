import { earliestBirthYear, latestBirthYear } from 'domain/answers';
import { validPartnerInvite } from 'domain/partner';
import { Redirect } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { accountError } from '@/core/account/accountError';
import { useAppStore } from '@/core/account/appStore';
import { useThemedStyles } from '@/core/design/theme';
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import { useAction } from '@/core/loading/useAction';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { startFresh } from '@/core/navigation/startFresh';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { useOnceWheelsRest } from '@/onboarding/kit/turningWheels';
import { WheelPicker } from '@/onboarding/kit/WheelPicker';
import { announce } from '@/platform/announce';
import { useHardwareBack } from '@/platform/hardwareBack';
import { dismissKeyboard } from '@/platform/keyboard';
import { CodeField } from './CodeField';
import { partnerError } from './partnerError';
import { partnerRepository } from './partnerRepository';
import { partnerStyles } from './partnerStyles';

/** How a companion begins: with the code that was sent, and nothing about a body. */
export function CompanionOnboarding() {
  const phase = useAppStore((app) => app.phase);
  if (phase === 'unauthenticated') return <Redirect href="/(auth)/login" />;
  if (phase === 'authenticated') return <Redirect href="/(app)/partner-home" />;
  return <Joining />;
}

function Joining() {
  const text = useThemedStyles(partnerStyles);
  const { step, code, year, busy, error, submit, back, type, setYear } = useJoining();
  const confirm = useOnceWheelsRest(submit);
  const isCodeStep = step === 'code';
  const title = isCodeStep ? 'کد همراه را وارد کن' : 'با حساب خودت همراه شو';
  useEffect(() => announce(title), [title]);
  return (
    <JournalPage title="همراه شدن در کلوا" onClose={back}>
      <JournalIntro
        title={title}
        subtitle={
          isCodeStep
            ? 'کد دعوت را از کسی بگیر که می‌خواهی همراهش باشی.'
            : 'کد تأیید شد. برای تکمیل حساب، سال تولدت را انتخاب کن.'
        }
      />
      <JournalCard>
        <View style={text.column}>
          {isCodeStep ? (
            <CodeField
              label="کد همراه"
              placeholder="کد 10 رقمی"
              value={code}
              disabled={busy}
              onChange={type}
            />
          ) : (
            <>
              <AppText weight="semibold" style={text.body}>
                سال تولد شمسی خودت
              </AppText>
              <WheelPicker
                min={earliestBirthYear}
                max={latestBirthYear()}
                value={year}
                label="سال تولد شمسی خودت"
                onChange={setYear}
              />
            </>
          )}
          <JournalButton
            label={isCodeStep ? 'بررسی کد و ادامه' : 'اتصال و دیدن خانهٔ همراه'}
            busy={busy}
            disabled={isCodeStep && !validPartnerInvite(code)}
            onPress={confirm}
          />
        </View>
      </JournalCard>
      <JournalNotice>
        اطلاعات مشترک فقط برای مشاهده است. هر کدام از شما می‌توانید اتصال را قطع کنید.
      </JournalNotice>
      {error && (
        <JournalCard>
          <AppText aria-live="polite" style={text.body}>
            {error}
          </AppText>
        </JournalCard>
      )}
    </JournalPage>
  );
}

function useJoining() {
  const [step, setStep] = useState<'code' | 'year'>('code');
  const [code, setCode] = useState('');
  const [year, setYear] = useState(1380);
  const [error, setError] = useState<string>();
  const { busy, run, running } = useAction();

  const submit = () => {
    // What is wrong with a code is told below, where the keyboard would hide it.
    dismissKeyboard();
    run(async () => {
      setError(undefined);
      try {
        if (step === 'code') {
          await partnerRepository.validateInvite(code);
          setStep('year');
        } else {
          await partnerRepository.acceptInvite(code);
          await useAppStore.getState().finishPartnerOnboarding(year);
          startFresh('/(app)/partner-home');
        }
      } catch (failure) {
        report(failure);
        const refusal = failureCode(failure);
        const isAboutCode = refusal.startsWith('PARTNER_');
        if (isAboutCode) setStep('code');
        const byPartner = isAboutCode || step === 'code' || refusal === 'RATE_LIMITED';
        setError(byPartner ? partnerError(failure) : accountError(failure));
      }
    });
  };

  const back = () => {
    if (running.current) return;
    if (step === 'code') return leaveScreen('/(onboarding)');
    setStep('code');
    setError(undefined);
  };
  useHardwareBack(back);

  return {
    ...{ step, code, year, busy, error, submit, back, setYear },
    type: (typed: string) => {
      setCode(typed);
      setError(undefined);
    },
  };
}
