import { later } from '@/shell/later';

export default later(({ logging }) => logging.CheckInScreen);
