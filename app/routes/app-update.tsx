import { later } from '@/shell/later';

export default later(({ releases }) => releases.AppUpdateScreen);
