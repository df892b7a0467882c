import { later } from '@/shell/later';

export default later(({ community }) => community.CommunityProfileRoute);
