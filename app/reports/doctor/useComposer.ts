/*
 * Holds what she chooses and types for a report, and sends it as a PDF, a print or plain text.
 * Sections, range, name and details are state seeded from the data; `send` gathers them into one
 * input and passes it to the matching function in `ways`. useAction runs that and supplies the
 * busy and failure state, from which the message is made. Texts are marked as kept once a send
 * succeeds.
 */
import { useState } from 'react';
import { failureCode } from '@/core/loading/failureCode';
import { useAction } from '@/core/loading/useAction';
import { PRINTING_UNAVAILABLE, printPage, sharePdf } from '@/platform/printing';
import { shareText } from '@/platform/shareText';
import { firstRange, type ReportRange, rangesOf } from '../ranges';
import type { ReportData } from '../useReportData';
import { buildDoctorReport, doctorReportText } from './buildDoctorReport';
import { detailFields, knownDetails } from './detailFields';
import type { DoctorDetails, DoctorReportInput } from './doctorReport';
import { doctorSections, type SectionKey } from './doctorSections';
import { doctorReportHtml } from './page/doctorReportHtml';
import { reportFontCss } from './page/fontCss';

export type SendKind = 'pdf' | 'print' | 'text';

/** What she has put together so far; it lives as long as the screen. */
export function useComposer(data: ReportData, askedRange: string | undefined) {
  const { mode } = data;
  // The initialisers run on the first render alone, so later changes of `data` or `askedRange`
  // don't overwrite her choices.
  const [sections, setSections] = useState<ReadonlySet<SectionKey>>(
    () => new Set(doctorSections[mode].filter(({ on }) => on).map(({ key }) => key)),
  );
  // The asked range is text, so values are compared as strings; a missing or unknown one falls
  // back to the mode's first range.
  const [range, setRange] = useState<ReportRange>(
    () =>
      rangesOf(data).find(({ value }) => String(value) === askedRange)?.value ?? firstRange(mode),
  );
  const [name, setName] = useState('');
  const [details, setDetails] = useState<DoctorDetails>(() => knownDetails(data));
  const [kind, setKind] = useState<SendKind>('pdf');
  // What is in a report already, or in her profile, is not lost with the screen.
  const [keptTexts, setKeptTexts] = useState(() => textsOf(name, details));
  const { busy, failure, failed, run } = useAction();

  const send = (chosen: SendKind) => {
    const { life } = data;
    // Without a section or a `life` nothing is sent and no failure is shown.
    if (sections.size === 0 || !life) return;
    const input = { ...data, life, pregnancyDating: data.dating, sections, range, details };
    // The kind is set first, so the busy state and a failure message refer to this send. Texts are
    // kept only after the await: a rejected send leaves them unsent. `name` and `details` are
    // those of the render that called `send`, so words typed meanwhile still count as unsent.
    run(async () => {
      setKind(chosen);
      await ways[chosen](input, name);
      setKeptTexts(textsOf(name, details));
    });
  };

  return {
    sections,
    // Builds a new Set from the held one, since React would ignore the same Set changed in place.
    toggle: (key: SectionKey, on: boolean) =>
      setSections((held) => new Set(on ? [...held, key] : [...held].filter((own) => own !== key))),
    range,
    setRange,
    name,
    setName,
    details,
    change: (part: Partial<DoctorDetails>) => setDetails((held) => ({ ...held, ...part })),
    /** She typed something that is in no report yet, and that nothing else keeps. */
    hasUnsentText: textsOf(name, details).some((text, index) => text && text !== keptTexts[index]),
    busy: busy ? kind : undefined,
    message: failed ? sentenceFor(failure, kind) : undefined,
    send,
  };
}

/**
 * The order is fixed, name first and then detailFields, because kept and current texts are
 * compared by index. Trimming keeps an added space from counting as unsent text.
 */
const textsOf = (name: string, details: DoctorDetails) =>
  [name, ...detailFields.map(({ key }) => details[key])].map((text) => text?.trim());

export type Composer = ReturnType<typeof useComposer>;

const pageOf = async (input: DoctorReportInput, name: string) =>
  doctorReportHtml(buildDoctorReport(input), { name, fontCss: await reportFontCss() });

/**
 * The Record type makes a new SendKind without a function here a compile error.
 */
const ways: Record<SendKind, (input: DoctorReportInput, name: string) => Promise<void>> = {
  pdf: async (input, name) =>
    sharePdf(await pageOf(input, name), `kelva-report-${input.today}.pdf`),
  print: async (input, name) => printPage(await pageOf(input, name)),
  text: (input) => shareText(doctorReportText(input)),
};

function sentenceFor(failure: unknown, kind: SendKind): string {
  // Checked before the kind, as the advice here is to update or send text, not to try again.
  if (failureCode(failure) === PRINTING_UNAVAILABLE)
    return 'برای ساخت PDF یا چاپ، نسخهٔ نصب‌شدهٔ کلوا را به‌روزرسانی کن. فعلاً می‌توانی گزارش متنی را بفرستی.';
  return kind === 'text'
    ? 'ارسال گزارش انجام نشد. دوباره تلاش کن.'
    : 'ساخت گزارش انجام نشد. دوباره تلاش کن.';
}
