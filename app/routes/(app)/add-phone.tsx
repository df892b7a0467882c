import { later } from '@/shell/later';

export default later(({ signin }) => signin.AddPhoneScreen);
