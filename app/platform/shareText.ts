import { Share } from 'react-native';

/** Offers a text to the other apps; fails when it can't be offered, not when she changes her mind. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}
