import { router } from 'expo-router';

export const openPeriodEditor = () => router.push('/(app)/log-period');
