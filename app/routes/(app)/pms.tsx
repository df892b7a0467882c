import { later } from '@/shell/later';

export default later(({ cycle }) => cycle.PmsScreen);
