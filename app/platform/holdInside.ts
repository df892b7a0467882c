/** A phone keeps what lies beneath a see-through screen out of reach by itself. */
export { focusInside as holdInside } from './focusInside';
