import type { AppRelease, AppReleaseQuery, UpdateStatus } from './api/releases';
import { parseBuild, releaseChannels, validReleaseUrl } from './releaseChannels';

const isWholeBetween = (least: number, value: number, most: number) =>
  Number.isInteger(value) && value >= least && value <= most;

const isText = (text: unknown, longest: number) =>
  typeof text === 'string' && text.trim() !== '' && text.length <= longest;

/** What is wrong with a release, in words for whoever publishes it; nothing when it is sound. */
export function releaseValidation(release: AppRelease): string[] {
  const { build, minimumBuild, rolloutPercent, mandatoryAfter } = release;
  const checks: [boolean, string][] = [
    [releaseChannels.includes(release.channel), 'مسیر انتشار معتبر نیست.'],
    [/^\d{1,4}(\.\d{1,4}){2}$/.test(release.version), 'نسخه را مانند 1.2.0 بنویس.'],
    [parseBuild(String(build)) !== null, 'شماره ساخت باید عدد صحیح مثبت باشد.'],
    [isWholeBetween(0, minimumBuild, build), 'حداقل ساخت باید بین 0 و شماره ساخت نسخه باشد.'],
    [isWholeBetween(0, rolloutPercent, 100), 'درصد انتشار باید بین 0 و 100 باشد.'],
    [
      !(minimumBuild > 0) || rolloutPercent === 100,
      'به‌روزرسانی اجباری به انتشار 100 درصدی نیاز دارد.',
    ],
    [isText(release.title, 120), 'عنوان باید بین 1 و 120 نویسه باشد.'],
    [isText(release.notes, 6000), 'تغییرات نسخه باید بین 1 و 6000 نویسه باشد.'],
    [
      validReleaseUrl(release.url, release.channel),
      'لینک HTTPS معتبرِ همین اپ در فروشگاه انتخاب‌شده را وارد کن. برای نصب مستقیم از دامنه کلوا استفاده کن.',
    ],
    [
      !mandatoryAfter || (minimumBuild !== 0 && !Number.isNaN(Date.parse(mandatoryAfter))),
      'مهلت به‌روزرسانی فقط برای نسخه اجباری و با تاریخ معتبر قابل ثبت است.',
    ],
  ];
  return checks.filter(([sound]) => !sound).map(([, message]) => message);
}

/** What a release means for one install. Back end and app must come to the same answer. */
export function releaseStatus(
  release: AppRelease | null | undefined,
  query: AppReleaseQuery,
  now = Date.now(),
): UpdateStatus {
  if (query.platform !== 'android' || query.build === null) return 'unavailable';
  if (!release || release.channel !== query.channel || query.build >= release.build)
    return 'current';
  const { mandatoryAfter, rolloutPercent } = release;
  const enforced = !mandatoryAfter || now >= Date.parse(mandatoryAfter);
  if (release.minimumBuild > query.build && rolloutPercent === 100 && enforced) return 'required';
  return query.cohort < rolloutPercent * 100 ? 'optional' : 'current';
}
