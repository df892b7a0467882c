export { HealthProfileScreen as default } from '@/settings/screens';
