/**
 * Describes the pregnancy as a list of stages, each with its first week, its texts, the source
 * behind them and, from week 4 on, its place on a sheet of pictures. The scene takes atlas to
 * choose which image to load, in the order early, mid, late, and puts the whole list into its page
 * as JSON, so a stage has to stay plain data. The kind also reaches the styling: the scene's CSS
 * stops the floating for 'early'. Two further constants hold a description for the weeks without a
 * picture and the trimester names.
 */
export type PregnancyStage = {
  /** The first week; the stage lasts until the next one begins. */
  from: number;
  /** The first two have no picture; only a `fetal` one moves. */
  kind: 'dating' | 'cells' | 'early' | 'fetal';
  /** Which sheet of pictures holds this one, and where: cells count in rows of two. */
  atlas?: 0 | 1 | 2;
  /**
   * Counted from 0, so on a sheet of two rows cell 2 is the first of the second row. A sheet with
   * one row has room for cells 0 and 1 alone. Set it together with atlas; the stages without a
   * picture leave out both.
   */
  cell?: 0 | 1 | 2 | 3;
  /** Rows of the sheet, two unless it says otherwise. */
  rows?: 1;
  /** How most lie before they are born; the pictures have the head above. */
  headDown?: true;
  /**
   * Title, body and alt are shown to the reader as they stand, so they are written in Persian
   * here.
   */
  title: string;
  body: string;
  /** The picture in words. */
  alt: string;
  /**
   * The full address of the page that backs the text. The stages that take it from the common
   * guide below leave sourceName out; the two that cite another publisher name it.
   */
  source: string;
  sourceName?: string;
};

/**
 * Common start of the guide's addresses, without a slash at the end; the entries add their own,
 * beginning with one.
 */
const guide = 'https://www.nhs.uk/start-for-life/pregnancy/week-by-week-guide-to-pregnancy';

/**
 * Keep the entries in ascending order of from: a stage has no end of its own, and the next entry
 * sets it. Week 10 thus belongs to the stage from 8, since the next begins at 12, and the last
 * entry covers everything from 36 on. Positions matter too, because the scene's page receives the
 * whole list in this order. On sheet 2 both entries carry rows: 1; a new one there needs it as
 * well, or it would be read as a sheet of two rows.
 */
export const pregnancyStages: PregnancyStage[] = [
  {
    from: 1,
    kind: 'dating',
    title: 'شروع شمارش بارداری',
    body: 'هفته‌های بارداری از اولین روز آخرین پریود شمرده می‌شوند. لقاح معمولاً حدود دو هفته بعد از آن رخ می‌دهد، پس در این روزها هنوز رویانی در کار نیست.',
    alt: 'نمودار نمادین مبنای شمارش بارداری؛ بدون تصویر جنین',
    source: `${guide}/1st-trimester/`,
  },
  {
    from: 3,
    kind: 'cells',
    title: 'لقاح و تقسیم سلولی',
    body: 'اسپرم و تخمک یکی می‌شوند و سلول تازه در راه رحم چند بار تقسیم می‌شود. این تودهٔ کوچک چند روز بعد در دیوارهٔ رحم جای می‌گیرد.',
    alt: 'طرح نمادین تقسیم سلولی؛ بدون چهره یا اندام انسانی',
    source: 'https://medlineplus.gov/ency/article/002398.htm',
    sourceName: 'MedlinePlus',
  },
  {
    from: 4,
    kind: 'early',
    atlas: 0,
    cell: 0,
    title: 'آغاز رشد رویان',
    body: 'رویان هنوز چند لایه سلول است، به کوچکی یک دانهٔ خشخاش. تا وقتی جفت آماده شود، کیسهٔ زرده به آن غذا می‌رساند.',
    alt: 'طرح بزرگ‌نمایی‌شدهٔ مرحلهٔ ابتدایی رویان و کیسهٔ زرده، بدون دست‌وپا یا چهره',
    source: `${guide}/1st-trimester/week-4/`,
  },
  {
    from: 6,
    kind: 'early',
    atlas: 0,
    cell: 1,
    title: 'جوانه‌های اندام‌ها',
    body: 'سر و بدنی خمیده شکل گرفته و برجستگی‌های کوچکی پیدا شده که دست و پا خواهند شد. گاهی تپش قلب در سونوگرافی همین روزها دیده می‌شود.',
    alt: 'رویان خمیده با برجستگی سر و جوانه‌های کوچک اندام‌ها',
    source: `${guide}/1st-trimester/week-6/`,
  },
  {
    from: 8,
    kind: 'early',
    atlas: 0,
    cell: 2,
    title: 'اندام‌ها در حال شکل‌گیری‌اند',
    body: 'دست‌ها و پاها بلندتر می‌شوند و دست‌ها کمی جلوترند، چون نیمهٔ بالای بدن زودتر رشد می‌کند. جای انگشت‌ها هم کم‌کم پیدا می‌شود.',
    alt: 'رویان با سر بزرگ، دست‌های ابتدایی و پاهای هنوز در حال رشد',
    source: `${guide}/1st-trimester/week-8/`,
  },
  {
    from: 12,
    kind: 'early',
    atlas: 0,
    cell: 3,
    title: 'سر هنوز نسبتاً بزرگ است',
    body: 'بدن شکل خود را پیدا کرده، اندام‌های اصلی سر جایشان هستند و از این پس رشد می‌کنند. استخوان‌ها هم کم‌کم سفت می‌شوند.',
    alt: 'جنین کوچک و باریک با سر نسبتاً بزرگ و اندام‌های مشخص‌تر',
    source: `${guide}/1st-trimester/week-12/`,
  },
  {
    from: 16,
    kind: 'fetal',
    atlas: 1,
    cell: 0,
    title: 'رشد دستگاه عصبی',
    body: 'دستگاه عصبی پیوند بیشتری با ماهیچه‌ها پیدا می‌کند و جنین دست و پایش را خم و باز می‌کند. بیشتر مادرها این حرکت‌ها را هنوز حس نمی‌کنند.',
    alt: 'جنین باریک با گردن مشخص و دست‌وپای بلندتر؛ تصویر مرجع هفته 16',
    source: `${guide}/2nd-trimester/week-16/`,
  },
  {
    from: 20,
    kind: 'fetal',
    atlas: 1,
    cell: 1,
    title: 'پوشش محافظ پوست',
    body: 'لایه‌ای سفید و چرب به نام ورنیکس از پوست محافظت می‌کند. بیشتر مادرها میان هفتهٔ 16 تا 24 اولین حرکت‌ها را حس می‌کنند؛ اگر تا هفتهٔ 24 خبری نبود، به ماما یا پزشکت بگو.',
    alt: 'جنین با اندام‌های باریک و پوشش ملایم ورنیکس؛ تصویر مرجع هفته 20',
    source: `${guide}/2nd-trimester/week-20/`,
  },
  {
    from: 24,
    kind: 'fetal',
    atlas: 1,
    cell: 2,
    title: 'تناسب بیشتر بدن',
    body: 'سر و بدن متناسب‌تر شده‌اند، ولی جنین هنوز لاغر است. از این پس چربی زیر پوستش کم‌کم بیشتر می‌شود.',
    alt: 'جنین با تناسب بیشتر بدن و اندام‌های هنوز باریک؛ تصویر مرجع هفته 24',
    source: `${guide}/2nd-trimester/week-24/`,
  },
  {
    from: 28,
    kind: 'fetal',
    atlas: 1,
    cell: 3,
    title: 'آغاز سه‌ماههٔ سوم',
    body: 'جنین وزن می‌گیرد و مغز و ریه‌هایش رسیده‌تر می‌شوند. حالا می‌تواند چشم‌هایش را باز و بسته کند.',
    alt: 'جنین در شروع سه‌ماهه سوم، با اندام‌های پرتر از مرحلهٔ پیش',
    source: 'https://www.acog.org/womens-health/faqs/how-your-fetus-grows-during-pregnancy',
    sourceName: 'ACOG',
  },
  {
    from: 32,
    kind: 'fetal',
    atlas: 2,
    cell: 0,
    rows: 1,
    headDown: true,
    title: 'ادامهٔ وزن‌گیری',
    body: 'چربی زیر پوست بیشتر می‌شود و بدن گردتر به نظر می‌رسد. خیلی از جنین‌ها در همین هفته‌ها سر به پایین می‌چرخند؛ اگر هنوز نچرخیده، وقت دارد.',
    alt: 'تصویر نمایشی جنین در سه‌ماهه سوم؛ مرجع هفته 32',
    source: `${guide}/3rd-trimester/week-32/`,
  },
  {
    from: 36,
    kind: 'fetal',
    atlas: 2,
    cell: 1,
    rows: 1,
    headDown: true,
    title: 'نزدیک به پایان بارداری',
    body: 'مکیدن و بلعیدن هماهنگ‌تر می‌شود تا برای شیر خوردن آماده باشد. زمان تولد در هر بارداری فرق دارد و بیشتر زایمان‌ها میان هفتهٔ 37 تا 42 است. اگر موعدت گذشت، پیش از هفتهٔ 41 ویزیت شو؛ از هفتهٔ 41 به بعد، همان روز به زایشگاه برو.',
    alt: 'تصویر نمایشی جنین در اواخر بارداری؛ مرجع هفته 36',
    source: `${guide}/3rd-trimester/week-36/`,
  },
];

/** For the weeks before there is anything to see. */
export const firstWeeksAlt = 'تصویر نمادین مرحلهٔ ابتدایی رشد؛ نشان‌دهندهٔ اندازهٔ واقعی نیست';

/** Spelled as the pictures are described. */
export const trimesterNames = ['سه‌ماهه اول', 'سه‌ماهه دوم', 'سه‌ماهه سوم'] as const;
