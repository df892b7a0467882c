/** What a finger does beyond pressing; on phones it is followed on the display thread. */
export { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
