/** A browser tells no page. */
export const useScreenReader = () => false;
