import { Directory, Paths } from 'expo-file-system';

/** Holds what was handed to the share sheet last: the app that took it may still be reading. */
export const sharedFolder = () => new Directory(Paths.cache, 'doctor-report');
