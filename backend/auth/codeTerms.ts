import type { Debt } from '../http/debts';
import { hashOf } from './tokens';

/** Who sends a request for a code is a network, or a device on which the number has signed in before. */
export const deviceSending = (deviceKey: string) =>
  `device ${hashOf(deviceKey).toString('base64url')}`;
const isDevice = (sender: string) => sender.startsWith('device ');

type Terms = {
  /** One of them has to have room in all its debts. */
  choice: Debt[][];
  /** What a right answer pays back, with so much of what others owe. The other debts take their time. */
  repaid: (Debt & { bonus: number })[];
};

/**
 * Each message counts as one that is owed, and each answer to its code but the first. Four digits are
 * guessed once in 10,000 answers: what a day allows decides who gets in.
 */
export function termsFor(phone: string, sender: string, isAnswer = false): Terms {
  const repaid: Terms['repaid'] = [
    { key: `number ${phone} ${sender}`, most: 10, seconds: 3600, bonus: 0 },
  ];
  // What others do to her number or her network keeps nobody out of where she was before. Each
  // sign-in makes a new key, so all her devices also have one limit for what their messages cost.
  if (isDevice(sender)) {
    const devices = { key: `devices ${phone}`, most: 60, seconds: 1800 };
    return { choice: [[...repaid, devices]], repaid };
  }
  // Whole mobile networks share an address: so many people may be waiting for their codes at once.
  // Two who get in also pay for one who gave up, and may make room sooner than time does. Wrong
  // answers are refused first: whoever guesses in a crowd then keeps nobody from her code.
  if (sender)
    repaid.push({
      key: `network ${sender}`,
      most: isAnswer ? 300 : 450,
      seconds: 300,
      longestWait: 60,
      bonus: 1 / 2,
    });
  // From wherever the number is tried.
  const usual = [{ key: `number ${phone}`, most: 20, seconds: 3600 }];
  // Somebody may use that up from a few networks all day. Those that seldom ask for her number then
  // still have room for a message and some typing errors.
  const seldom = [
    { key: `seldom ${phone}`, most: 60, seconds: 1800 },
    { key: `seldom ${phone} ${sender}`, most: 4, seconds: 24 * 3600 },
  ];
  return {
    choice: [
      [...repaid, ...usual],
      [...repaid, ...seldom],
    ],
    repaid,
  };
}
