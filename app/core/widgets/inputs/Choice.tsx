import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { chosenState } from '@/platform/chosenState';
import { Press } from '../Press';

type Props = ComponentProps<typeof Press> & {
  /** One of a group, any of several, a page to turn to, or a button that stays down. */
  role?: 'radio' | 'checkbox' | 'tab' | 'button';
  /** Missing on a button that does something instead. */
  chosen: boolean | undefined;
  chosenStyle?: StyleProp<ViewStyle>;
};

/** Whatever she can press to choose it. */
export function Choice({ role = 'radio', chosen, style, chosenStyle, ...press }: Props) {
  return (
    <Press
      role={role}
      {...(role === 'button' ? chosenState(chosen) : { [stateOf[role]]: chosen })}
      style={[style, chosen && chosenStyle]}
      {...press}
    />
  );
}

const stateOf = { radio: 'aria-checked', checkbox: 'aria-checked', tab: 'aria-selected' } as const;
