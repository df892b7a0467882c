import { later } from '@/shell/later';

export default later(({ library }) => library.InsightsScreen);
