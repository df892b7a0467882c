export { AssessmentScreen } from './AssessmentScreen';
export { CheckInScreen } from './checkIn/CheckInScreen';
export { MetricDetailScreen } from './MetricDetailScreen';
export { SexLogScreen } from './SexLogScreen';
export { SymptomsScreen } from './symptoms/SymptomsScreen';
