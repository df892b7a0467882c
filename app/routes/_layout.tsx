export { FailedApp as ErrorBoundary } from '@/shell/FailedPage';
export { PendingScreen as SuspenseFallback } from '@/shell/PendingScreen';
export { RootLayout as default } from '@/shell/RootLayout';
