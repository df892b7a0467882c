import type { Debt } from '../http/debts';
import { hashOf } from './tokens';

/** A right answer pays back so much more than was owed for it and its code. */
type CodeDebt = Debt & { bonus: number };

/** Who sends a request for a code is a network, or a device on which the number has signed in before. */
export const deviceSending = (deviceKey: string) =>
  `device ${hashOf(deviceKey).toString('base64url')}`;
const isDevice = (sender: string) => sender.startsWith('device ');

/**
 * Each code that is sent and each answer counts as one that is owed. A right answer pays for itself
 * and its code, time for the rest. Four digits are guessed once in 10,000 answers: what a day allows
 * decides who gets in. One of the terms has to have room in all its debts.
 */
export function termsFor(phone: string, sender: string): [CodeDebt[], ...CodeDebt[][]] {
  const own = { key: `number ${phone} ${sender}`, most: 10, seconds: 3600, bonus: 0 };
  // What others do to her number or her network keeps nobody out of where she was before. Each
  // sign-in makes a new key, so all her devices also have one limit for what their messages cost.
  if (isDevice(sender)) {
    const devices = { key: `devices ${phone}`, most: 60, seconds: 1800, bonus: -1 };
    return [[own, devices]];
  }
  const always = [own];
  // Whole mobile networks share an address: so many people may be waiting for their codes at once.
  // Whoever gets in also pays for somebody who gave up.
  if (sender) always.push({ key: `network ${sender}`, most: 300, seconds: 300, bonus: 1 });
  // From wherever the number is tried. The text message has cost money and stays owed.
  const usual = [{ key: `number ${phone}`, most: 20, seconds: 3600, bonus: -1 }];
  // Somebody may use that up from a few networks all day. Those that seldom ask for her number then
  // still have room for a message and some typing errors.
  const seldom = [
    { key: `seldom ${phone}`, most: 60, seconds: 1800, bonus: -1 },
    { key: `seldom ${phone} ${sender}`, most: 4, seconds: 6 * 3600, bonus: 0 },
  ];
  return [
    [...always, ...usual],
    [...always, ...seldom],
  ];
}

/** Also for a message that could not be sent: else a network might ask for them without end. */
export const isOwedAnyway = ({ key }: Debt) => key.startsWith('network ');
