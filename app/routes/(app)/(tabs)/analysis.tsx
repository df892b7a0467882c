export { AnalysisTab as default } from '@/reports/screens';
