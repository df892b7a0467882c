import type { GcraLimit } from '../http/gcraLimit';
import { hashOf } from './tokens';

/** Who sends a request for a code is a network, or a device on which the number has signed in before. */
export const deviceSending = (deviceKey: string) =>
  `device ${hashOf(deviceKey).toString('base64url')}`;
const isDevice = (sender: string) => sender.startsWith('device ');

type CodeLimits = {
  /** One of them has to have room in all its limits. */
  choice: GcraLimit[][];
  /**
   * What a right answer gives back: all that she used up for its code, and so much of what others
   * did. The other limits refill with time alone.
   */
  givenBack: (GcraLimit & { bonus: number })[];
};

const HOUR = 3600;
const DAY = 24 * HOUR;

/**
 * Each message counts, and each answer to its code but her first. Four digits are guessed once in
 * 10,000 answers: how many a day and a month allow decides who gets in.
 */
export function codeLimits(phone: string, sender: string, isAnswer = false): CodeLimits {
  const own = { key: `number ${phone} ${sender}`, burst: 10, refillSeconds: HOUR, bonus: 0 };
  // Only who goes on for days gets as far as these. She is then kept off new devices, too, until she
  // signs in on one where she was before, which ends the siege.
  const siege = { key: `siege ${phone}`, burst: 150, refillSeconds: 6 * HOUR, bonus: 150 };
  const siegeFromHere = {
    key: `siege ${phone} ${sender}`,
    burst: 50,
    refillSeconds: DAY,
    bonus: 50,
  };
  // What others do to her number or her network keeps nobody out of where she was before. Each
  // sign-in makes a new key, so all her devices also have one limit for what their messages cost.
  if (isDevice(sender)) {
    const devices = { key: `devices ${phone}`, burst: 60, refillSeconds: HOUR / 2 };
    return { choice: [[own, devices, siegeFromHere]], givenBack: [own, siege, siegeFromHere] };
  }
  // Whole mobile networks share an address: so many people may be waiting for their codes at once.
  // A right code also makes up for half a message that nobody answered, and so may make room sooner
  // than time does. Wrong answers are refused first: whoever guesses in a crowd then keeps nobody
  // from her code.
  const network = {
    key: `network ${sender}`,
    burst: isAnswer ? 300 : 450,
    refillSeconds: 300,
    longestWait: 60,
    bonus: 1 / 2,
  };
  const always = [own, network, siege, siegeFromHere];
  // From wherever the number is tried.
  const usual = { key: `number ${phone}`, burst: 20, refillSeconds: HOUR };
  // Somebody may use that up from a few networks all day. Those that seldom ask for her number then
  // still have room for a message and some typing errors.
  const seldom = [
    { key: `seldom ${phone}`, burst: 60, refillSeconds: HOUR / 2 },
    { key: `seldom ${phone} ${sender}`, burst: 4, refillSeconds: DAY },
  ];
  return {
    choice: [
      [...always, usual],
      [...always, ...seldom],
    ],
    givenBack: always,
  };
}
