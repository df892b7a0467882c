import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

type Props = {
  when: boolean;
  role?: ViewProps['role'];
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
  children: ReactNode;
};

/** Puts a subtree out of reach of touch and of the screen reader while it stays drawn. */
export function Concealed({ when, ...rest }: Props) {
  return (
    <View
      {...rest}
      // A phone leaves out views that only group others. This one would come and go with what it does,
      // and each time all screens within would be taken off the window and put back.
      collapsable={false}
      pointerEvents={when ? 'none' : 'auto'}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
      accessibilityElementsHidden={when}
    />
  );
}
