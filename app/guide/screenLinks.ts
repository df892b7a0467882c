/** The help articles that screens lead to at their end, with the words of the link. */
export const screenLinks = {
  'app-lock': 'قفل برنامه چطور کار می‌کند؟',
  'confirm-cycle': 'چرخه‌ای که با بقیه فرق دارد یعنی چه؟',
  'past-cycles': 'ثبت چرخه‌های قبلی چطور است؟',
  'cycle-settings': 'این تنظیم‌ها چه اثری دارند؟',
  'doctor-report': 'گزارش کجا فرستاده می‌شود؟',
  'partner-sharing': 'همراه چه چیزهایی را می‌بیند؟',
} as const;

export type ScreenLink = keyof typeof screenLinks;
