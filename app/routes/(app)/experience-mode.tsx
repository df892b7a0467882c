import { later } from '@/shell/later';

export default later(({ onboarding }) => onboarding.ExperienceModeScreen);
