/*
 * Keeps at most one row of `community_profiles` for a user. Reading before anything was saved
 * gives the default profile without storing it.
 */
import { type CommunityProfile, defaultCommunityProfile } from 'domain/community';
import type { Queryable } from '../db/pool';

export async function readProfile(db: Queryable, userId: string): Promise<CommunityProfile> {
  const { rows } = await db.query<CommunityProfile>(
    'SELECT name, glyph, color, background, tags FROM community_profiles WHERE user_id = $1',
    [userId],
  );
  return rows[0] ?? defaultCommunityProfile;
}

/**
 * Inserts or overwrites in one statement, so two first saves at the same time don't collide on
 * `user_id`. Each listed column is replaced, so the caller must pass a complete profile.
 * `read_name` under her comments stays as it was, and that is how `listWaiting` notices a new
 * name.
 */
export async function saveProfile(
  db: Queryable,
  userId: string,
  { name, glyph, color, background, tags }: CommunityProfile,
): Promise<void> {
  await db.query(
    `INSERT INTO community_profiles (user_id, name, glyph, color, background, tags)
     VALUES ($1, $2, $3, $4, $5, $6)
     ON CONFLICT (user_id) DO UPDATE
     SET name = excluded.name, glyph = excluded.glyph, color = excluded.color,
         background = excluded.background, tags = excluded.tags`,
    [userId, name, glyph, color, background, tags],
  );
}
