import type { ViewProps } from 'react-native';
import type { Adjustable } from './adjustable';

const forward = new Set(['ArrowUp', 'ArrowRight']);
const back = new Set(['ArrowDown', 'ArrowLeft']);

/** Arrow keys move it, as they move every slider of a page. */
export const adjustableProps = ({ next, previous }: Adjustable): ViewProps =>
  ({
    role: 'slider',
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      if (!forward.has(event.key) && !back.has(event.key)) return;
      event.preventDefault();
      if (forward.has(event.key)) next.run();
      else previous.run();
    },
  }) as ViewProps;
