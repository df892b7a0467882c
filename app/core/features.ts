/** Feature flags, fixed when the app is built: a comma list of the names below. */
const switchedOn = (process.env.EXPO_PUBLIC_FEATURES ?? 'partner').split(',');

export const features = {
  articleComments: switchedOn.includes('articleComments'),
  assistant: switchedOn.includes('assistant'),
  community: switchedOn.includes('community'),
  communityProfile: switchedOn.includes('communityProfile'),
  partner: switchedOn.includes('partner'),
  perimenopause: switchedOn.includes('perimenopause'),
};
