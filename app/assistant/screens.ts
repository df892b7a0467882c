/*
 * Wraps the assistant's screens with `featureScreen` under one shared feature name and path, and
 * exports them for the routes. The invitation for today is passed on unwrapped.
 */
import type { ComponentType } from 'react';
import { featureScreen } from '@/core/navigation/featureScreen';
import { ConversationScreen } from './conversation/ConversationScreen';
import { AssistantHistoryScreen } from './history/AssistantHistoryScreen';
import { MessagesScreen } from './home/MessagesScreen';
import { NewChatScreen } from './newChat/NewChatScreen';
import { AssistantRecordsScreen } from './records/AssistantRecordsScreen';
import { AssistantSettingsScreen } from './settings/AssistantSettingsScreen';

export { AssistantTodayInvitation } from './offers/AssistantTodayInvitation';

/**
 * Call this at module level, as below: a component created anew during a render would have a new
 * identity and lose its state.
 */
const assistantScreen = (screen: ComponentType) =>
  featureScreen('assistant', screen, '/(app)/(tabs)/today');

export const MessagesScreenRoute = assistantScreen(MessagesScreen);
export const ConversationScreenRoute = assistantScreen(ConversationScreen);
export const NewChatScreenRoute = assistantScreen(NewChatScreen);
export const AssistantHistoryScreenRoute = assistantScreen(AssistantHistoryScreen);
export const AssistantRecordsScreenRoute = assistantScreen(AssistantRecordsScreen);
export const AssistantSettingsScreenRoute = assistantScreen(AssistantSettingsScreen);
