/** What a phone's animation library gives the app, for a browser's one thread. */
export * from './motion.web/Animated';
export * from './motion.web/curves';
export * from './motion.web/hooks';
export * from './motion.web/interpolateColor';
export * from './motion.web/motions';
export * from './motion.web/sharedValue';
