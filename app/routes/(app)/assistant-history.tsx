import { later } from '@/shell/later';

export default later(({ assistant }) => assistant.AssistantHistoryScreenRoute);
