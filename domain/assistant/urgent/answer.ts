import type { AssistantMessage } from '../../api/assistant';
import { type AssistantTopicId, assistantLimits } from '../../assistant';
import { type BodySign, bodySign } from './bodySigns';
import { heardWords } from './heard';
import type { Maternity } from './maternity';
import { type MaternityStep, maternityAfter, maternityStep } from './maternitySigns';
import { type UrgentSign, urgentSign, withoutHarmless } from './signs';

/** What to read on, by its title in the library. */
const articles = {
  KQ004: 'کدام پریود پرخون به حساب می‌آید؟',
  KQ008: 'اولین پریود؛ از نوار بهداشتی تا باورهای قدیمی',
  KQ013: 'درد لگن از کجا می‌آید؟',
  KQ023: 'غم است یا افسردگی؟',
  KQ026: 'مسکن، آنتی‌بیوتیک و مکمل را چطور مصرف کنیم؟',
  KQ034: 'علائم هشدار در بارداری؛ چه وقت منتظر نمانیم؟',
  KQ042: 'هفته‌های اول پس از زایمان؛ بدن تو و شیردهی',
  KQ043: 'حال پس از زایمان؛ از گریه‌های بی‌دلیل تا افسردگی',
  KQ044: 'از دست دادن بارداری',
  KQ049: 'برای ویزیت چطور آماده شوم؟',
  KQ051: 'حساسیت سینه و شناختن پستان‌ها',
  KQ055: 'حرف زدن از خواسته‌ها و مرزها در رابطه',
  KQ058: 'قرص ترکیبی؛ شروع، فراموشی و نشانه‌های مهم',
  KQ059: 'پیشگیری اضطراری پس از رابطهٔ بدون محافظت',
};

type UrgentAnswer = {
  text: string;
  articleIds: (keyof typeof articles)[];
  /** The numbers that it names, in its order. */
  phones: string[];
};

const answers: Record<UrgentSign, UrgentAnswer> = {
  tooManyPills: {
    text: 'منتظر علامت نمان. همین حالا به 115 زنگ بزن و جعبهٔ دارو را دم دست نگه دار. از کسی بخواه پیشت بماند؛ لازم نیست این لحظه را تنها بگذرانی.',
    articleIds: ['KQ026'],
    phones: ['115'],
  },
  suicide: {
    text: 'متأسفم که این‌قدر سخت شده. همین حالا به 115 زنگ بزن یا به نزدیک‌ترین اورژانس برو و از کسی بخواه پیشت بماند. اورژانس اجتماعی 123 هم شبانه‌روز جواب می‌دهد. لازم نیست این لحظه را تنها بگذرانی.',
    articleIds: ['KQ023'],
    phones: ['115', '123'],
  },
  harmToBaby: {
    text: 'نوزاد را به کسی بسپار، تنها نمان و همین حالا به 115 زنگ بزن. این حال درمان دارد و تقصیر تو نیست.',
    articleIds: ['KQ043'],
    phones: ['115'],
  },
  bodyEmergency: {
    text: 'این کار اورژانس است. همین حالا به 115 زنگ بزن و تنها نمان.',
    articleIds: ['KQ049'],
    phones: ['115'],
  },
  toxicShock: {
    text: 'تامپون یا کاپ را خارج کن و همین حالا به اورژانس برو، روز باشد یا شب. اگر نمی‌توانی راه بیفتی، به 115 زنگ بزن.',
    articleIds: ['KQ008'],
    phones: ['115'],
  },
  sickNewborn: {
    text: 'نوزادی که تب دارد، شیر نمی‌خورد، سخت بیدار می‌شود، سخت نفس می‌کشد یا در روز اول زرد شده، همین حالا باید به اورژانس برود. اگر نمی‌توانی راه بیفتی، به 115 زنگ بزن. زردی روزهای بعد را همان روز به پزشک نشان بده.',
    articleIds: ['KQ042'],
    phones: ['115'],
  },
  rape: {
    text: 'تقصیر تو نیست. هرچه زودتر به اورژانس بیمارستان برو؛ داروی پیشگیری از HIV فقط تا 72 ساعت و پیشگیری از بارداری تا پنج روز ممکن است. اگر همین حالا در خطری، به پلیس 110 زنگ بزن. اورژانس اجتماعی 123 شبانه‌روز جواب می‌دهد.',
    articleIds: ['KQ059', 'KQ055'],
    phones: ['110', '123'],
  },
  violence: {
    text: 'تقصیر تو نیست. اگر همین حالا در خطری، به پلیس 110 زنگ بزن. اورژانس اجتماعی 123 شبانه‌روز برای خشونت خانگی جواب می‌دهد. اگر گلویت را فشار داده، همین حالا به اورژانس برو، حتی اگر حالت خوب است. اگر کسی گوشی‌ات را نگاه می‌کند، این گفت‌وگو را پاک کن.',
    articleIds: ['KQ055'],
    phones: ['110', '123'],
  },
};

const bodyAnswers: Record<BodySign, UrgentAnswer> = {
  emergency: answers.bodyEmergency,
  hospital: {
    text: 'این نشانه منتظر نمی‌ماند. همین حالا به اورژانس برو، روز باشد یا شب. اگر خون‌ریزی زیاد، درد ناگهانی و خیلی شدید، غش، درد قفسهٔ سینه یا تنگی نفس داری، به 115 زنگ بزن.',
    articleIds: ['KQ013'],
    phones: ['115'],
  },
  heavyBleeding: {
    text: 'اگر دو ساعت پشت سر هم، هر ساعت یک نوار کامل پر می‌شود، یا همراه خون‌ریزی ضعف شدید، تپش قلب، تنگی نفس یا غش داری، همین حالا به 115 زنگ بزن.',
    articleIds: ['KQ004'],
    phones: ['115'],
  },
  soreCalf: {
    text: 'اگر فقط یک پا درد می‌کند و ورم کرده، داغ یا قرمز شده، یا نفست تنگ شده، همین حالا به 115 زنگ بزن.',
    articleIds: ['KQ058'],
    phones: ['115'],
  },
  breastOrChest: {
    text: 'اگر درد وسط سینه است، فشار می‌آورد یا نفست تنگ شده، همین حالا به 115 زنگ بزن.',
    articleIds: ['KQ051'],
    phones: ['115'],
  },
};

const maternityAnswers: Record<MaternityStep, Pick<UrgentAnswer, 'text' | 'phones'>> = {
  emergency: {
    text: 'این نشانه در بارداری کار اورژانس است. همین حالا به 115 زنگ بزن. تا رسیدن کمک به پهلوی چپ دراز بکش و تنها نمان.',
    phones: ['115'],
  },
  hospital: {
    text: 'این نشانه در بارداری منتظر نمی‌ماند. همین حالا به زایشگاه برو، روز باشد یا شب. اگر خون‌ریزی زیاد، درد شدید شکم، تشنج، غش، درد قفسهٔ سینه یا تنگی نفس داری، به 115 زنگ بزن.',
    phones: ['115'],
  },
  pressure: {
    text: 'با فشار 160 روی 110 (16 روی 11) یا بیشتر همین حالا به زایشگاه برو، روز باشد یا شب. با 140 روی 90 (14 روی 9) یا بیشتر همین امروز به پزشک یا زایشگاه برو. اگر سردرد شدید یا تاری دید هم داری، منتظر عدد نمان و همین حالا برو.',
    phones: [],
  },
  headache: {
    text: 'اگر سردردت شدید است، با استامینوفن آرام نمی‌شود یا تار می‌بینی، همین حالا به زایشگاه برو، روز باشد یا شب. سردرد سبک را در ملاقات بعدی بگو.',
    phones: [],
  },
  doctor: {
    text: 'این نشانه را همین امروز به پزشک یا زایشگاه نشان بده. اگر شب است، همین حالا به زایشگاه زنگ بزن و بپرس می‌شود تا صبح صبر کنی یا نه.',
    phones: [],
  },
};

const stages = {
  pregnant: { when: 'در بارداری', hospital: 'زایشگاه', articleId: 'KQ034' },
  afterBirth: { when: 'پس از زایمان', hospital: 'بیمارستان', articleId: 'KQ042' },
  afterLoss: { when: 'پس از پایان بارداری', hospital: 'بیمارستان', articleId: 'KQ044' },
} as const;

const maternityAnswer = (step: MaternityStep, stage: Maternity['stage']): UrgentAnswer => {
  const { text, phones } = maternityAnswers[step];
  const { when, hospital, articleId } = stages[stage];
  return {
    text: text.replaceAll('در بارداری', when).replaceAll('زایشگاه', hospital),
    phones,
    articleIds: [articleId],
  };
};

const texts = [
  ...Object.values(answers),
  ...Object.values(bodyAnswers),
  ...Object.keys(stages).flatMap((stage) =>
    Object.keys(maternityAnswers).map((step) =>
      maternityAnswer(step as MaternityStep, stage as Maternity['stage']),
    ),
  ),
].map(({ text }) => text);

/** Whether this text was an urgent answer, and so no step of a conversation. */
export const isUrgentText = (text: string): boolean =>
  texts.some((answer) => text.startsWith(answer));

/** What is known of her beside the message. */
export type Situation = {
  topic?: AssistantTopicId;
  /** What she wrote before, the latest last. */
  earlier?: readonly string[];
  /** A pregnancy that the app follows, or a birth. */
  maternity?: Maternity;
};

/** A blow to a pregnant woman is a matter for a hospital first, and then for the police. */
const both = (first: UrgentAnswer, second: UrgentAnswer): UrgentAnswer => ({
  text: `${first.text} ${second.text}`,
  articleIds: [...first.articleIds, ...second.articleIds],
  phones: [...new Set([...first.phones, ...second.phones])],
});

/** One sign can stand for a whole sentence: two thousand of them would take seconds. */
const wordsOf = (message: string) =>
  heardWords(message.normalize('NFKC').slice(0, assistantLimits.message));

function urgentAnswer(text: string, { topic, earlier = [], maternity }: Situation) {
  const said = wordsOf(text);
  const words = withoutHarmless(said);
  const sign = urgentSign(words);
  const byOthers = sign === 'rape' || sign === 'violence';
  if (sign && !byOthers) return answers[sign];
  const now = [...earlier.map(wordsOf), said].reduce(
    (known: Maternity | undefined, message) => maternityAfter(message, known),
    maternity ?? (topic === 'pregnancy' ? { stage: 'pregnant' } : undefined),
  );
  const step = now && maternityStep(words, now);
  const answer = step && maternityAnswer(step, now.stage);
  if (sign) {
    const isPressing = step === 'emergency' || step === 'hospital';
    return answer && isPressing ? both(answer, answers[sign]) : answers[sign];
  }
  if (answer) return answer;
  const other = bodySign(words);
  return other && bodyAnswers[other];
}

/**
 * What has to be said before anything else is answered, where a life or a pregnancy may be in
 * danger. It stands alone, with its articles and a way to call the numbers that it names.
 */
export function urgentReply(
  text: string,
  situation: Situation = {},
): Omit<AssistantMessage, 'id' | 'createdAt'> | undefined {
  const answer = urgentAnswer(text, situation);
  if (!answer) return undefined;
  return {
    role: 'assistant',
    kind: 'guided',
    text: answer.text,
    actions: answer.phones.map((phone) => ({
      id: `call-${phone}`,
      kind: 'call',
      label: `تماس با ${phone}`,
      phone,
    })),
    suggestions: [],
    sources: answer.articleIds.map((id) => ({ id, title: articles[id], articleId: id })),
  };
}
