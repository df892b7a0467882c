import { later } from '@/shell/later';

export default later(({ today }) => today.StoryScreen);
