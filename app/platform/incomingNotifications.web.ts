/** No notification reaches a browser. */
export const showWhileOpen = () => {};
