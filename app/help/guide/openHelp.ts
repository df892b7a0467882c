import { router } from 'expo-router';

export const openHelpArticle = (id: string) =>
  router.push({ pathname: '/(app)/help-article', params: { id } });
