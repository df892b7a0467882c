import type { Queryable } from '../db/pool';
import type { Settings } from '../settings';
import { type Cipher, createCipher, keyFile, lostCipher, SEALED } from './cipher';

type Sealed = { userId: string; threadId: string | null; name: string; content: Buffer };

/** Conversations and memories that the key cannot read: among the first `most` of each, or among all. */
export async function findUnreadable(
  db: Queryable,
  cipher: Cipher,
  most?: number,
): Promise<Sealed[]> {
  const { rows } = await db.query<Sealed>(
    `(SELECT user_id AS "userId", id AS "threadId", 'summary ' || id AS name, summary AS content
      FROM assistant_threads WHERE get_byte(summary, 0) = $1 ORDER BY updated_at DESC LIMIT $2)
     UNION ALL
     (SELECT user_id, NULL, 'memories', memories
      FROM assistant_records WHERE get_byte(memories, 0) = $1 LIMIT $2)`,
    [SEALED, most],
  );
  return rows.filter(({ userId, name, content }) => {
    try {
      cipher.open(userId, name, content);
      return false;
    } catch {
      return true;
    }
  });
}

/** The cipher of the settings. Without the right key only the assistant stays closed. */
export async function openCipher(
  db: Queryable,
  settings: Pick<Settings, 'ASSISTANT_KEY' | 'DATA_DIR'>,
): Promise<Cipher> {
  const cipher = createCipher(settings);
  if ((await findUnreadable(db, cipher, 1)).length === 0) return cipher;
  console.error(
    `The assistant is closed, since its conversations were encrypted with another key: put that back as ${keyFile(settings.DATA_DIR)}, where this user can read it, or set ASSISTANT_KEY to it. If it is lost, "npm run forget-conversations -w backend" lets go of what cannot be read.`,
  );
  return lostCipher;
}
