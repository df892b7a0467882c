/**
 * What a phone's animation library gives the app, for a browser's one thread. The library itself runs
 * here, too, but together with the one for gestures it makes the first script 2.3 MB instead of 1.6.
 */
export * from './motion.web/Animated';
export * from './motion.web/curves';
export * from './motion.web/hooks';
export * from './motion.web/interpolateColor';
export * from './motion.web/motions';
export * from './motion.web/sharedValue';
