import { createContext, useContext } from 'react';

/** False while the brand splash covers the app. */
export const LaunchCompleteContext = createContext(false);
export const useLaunchComplete = () => useContext(LaunchCompleteContext);
