/** The pictures that an avatar can have, in the order in which they are offered. */
export const avatarGlyphs = [
  'ghost',
  'smile',
  'heart',
  'lovely',
  'moon',
  'star',
  'cloud',
  'crown',
  'music',
  'coffee',
  'cake',
  'magic',
] as const;
type AvatarGlyph = (typeof avatarGlyphs)[number];

export const isAvatarGlyph = (text: string): text is AvatarGlyph =>
  avatarGlyphs.some((glyph) => glyph === text);

/** The tints that a profile can have. */
export const profileBackgrounds = ['lilac', 'apricot', 'mint', 'sky', 'blush'] as const;

/** Lengths in characters; the rest are counts. */
export const communityProfileLimits = {
  name: { min: 1, max: 40 },
  tag: { max: 24 },
  tags: 5,
  colors: 7,
  backgrounds: profileBackgrounds.length,
};

/** The name and picture under which she speaks to other users. */
export type CommunityProfile = {
  name: string;
  glyph: string;
  /** Indexes of the avatar palette and of the profile backgrounds. */
  color: number;
  background: number | null;
  tags: string[];
};

/** The persona of everybody who has made none. */
export const defaultCommunityProfile: CommunityProfile = {
  name: 'ناشناسِ مهربان',
  glyph: 'ghost',
  color: 0,
  background: null,
  tags: [],
};

/** Characters of a comment, without the blanks around it. */
export const commentBodyLimits = { min: 2, max: 1000 };
