import { later } from '@/shell/later';

export default later(({ modes }) => modes.PregnancyGrowthScreen);
