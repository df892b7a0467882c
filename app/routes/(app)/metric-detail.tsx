export { MetricDetailScreen as default } from '@/logging/screens';
