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
