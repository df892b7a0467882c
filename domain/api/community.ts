import { z } from 'zod';
import {
  avatarGlyphs,
  type CommunityProfile,
  commentBodyLimits,
  communityProfileLimits as limits,
} from '../community';
import { fitsLength } from '../lengths';
import { refusedAs } from './refusedAs';
import { shownLine, shownText } from './shownText';

const indexBelow = (count: number) =>
  z
    .int()
    .min(0)
    .max(count - 1);

export const saveCommunityProfileRequest = z.object({
  name: refusedAs(
    'COMMUNITY_NAME_INVALID',
    z.string().overwrite(shownLine).trim().min(limits.name.min).max(limits.name.max),
  ),
  glyph: z.enum(avatarGlyphs),
  color: indexBelow(limits.colors),
  background: indexBelow(limits.backgrounds).nullable(),
  tags: z.array(z.string().overwrite(shownLine).max(limits.tag.max)).max(limits.tags),
}) satisfies z.ZodType<CommunityProfile>;

export const addCommentRequest = z.object({
  body: refusedAs(
    'COMMENT_LENGTH',
    z
      .string()
      .overwrite(shownText)
      .refine((text) => fitsLength(text, commentBodyLimits)),
  ),
  /** The comment that this one answers. */
  replyToId: z.uuid().optional(),
});
export type AddCommentRequest = z.infer<typeof addCommentRequest>;

export type ArticleCommentRecord = {
  id: string;
  body: string;
  createdAt: string;
  /** Only an approved comment is shown to others. */
  status: 'pending' | 'approved' | 'rejected';
  /** The comment that opened the thread; none for that comment itself. */
  parentId?: string | null;
  /** The comment that was answered, and the name of who wrote it. */
  replyToId?: string | null;
  replyToName?: string | null;
  author?: Pick<CommunityProfile, 'name' | 'glyph' | 'color'>;
  /** Signs a comment that comes without its author. */
  authorName?: string;
};

/** The cursor of the page before; none for the newest comments. */
export const commentListQuery = z.object({ before: z.uuid().optional() });
export type CommentList = { comments: ArticleCommentRecord[]; nextBefore: string | null };
