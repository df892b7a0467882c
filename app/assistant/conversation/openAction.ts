import type { AssistantAction, AssistantSource } from 'domain/api/assistant';
import { router } from 'expo-router';
import { call } from '@/core/navigation/callForHelp';
import { openHelpArticle } from '@/guide/openHelp';

const screens = {
  symptoms: '/(app)/symptoms',
  period: '/(app)/log-period',
  calendar: '/(app)/calendar',
  partner: '/(app)/partner',
  settings: '/(app)/assistant-settings',
} as const;

const openArticle = (id: string) => router.push({ pathname: '/(app)/article', params: { id } });

/** Goes where an answer leads; an action of a later release leads nowhere yet. */
export function openAction({ kind, phone, articleId, helpId, recordRange }: AssistantAction) {
  if (kind === 'call' && phone) call(phone);
  else if (kind === 'article' && articleId) openArticle(articleId);
  else if (kind === 'help' && helpId) openHelpArticle(helpId);
  else if (kind === 'records')
    router.push({ pathname: '/(app)/assistant-records', params: { range: recordRange ?? '30' } });
  else if (kind in screens) router.push(screens[kind as keyof typeof screens]);
}

export function openSource({ articleId, helpId }: AssistantSource) {
  if (helpId) openHelpArticle(helpId);
  else if (articleId) openArticle(articleId);
}
