import { later } from '@/shell/later';

export default later(({ partner }) => partner.CompanionOnboarding);
