/** What the phone itself draws over the top and the bottom of a screen. */
export { NavigationBar } from 'expo-navigation-bar';
export { StatusBar } from 'expo-status-bar';
