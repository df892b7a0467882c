/** Nothing is pushed to a browser. */
export const pushToken = async (): Promise<unknown> => null;
export const onPushToken = () => () => {};
