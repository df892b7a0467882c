/** Only a browser has to be taught what the space bar does. */
export {};
