import { later } from '@/shell/later';

export default later('community', 'EditProfileRoute');
