import { useAssistantInbox } from '../data/useAssistantInbox';
import { AssistantInvitations } from './AssistantInvitations';

/** One conversation that fits today, for the screen that she opens every morning. */
export const AssistantTodayInvitation = () => (
  <AssistantInvitations compact inbox={useAssistantInbox().data} />
);
