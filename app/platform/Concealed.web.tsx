import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

type Props = {
  when: boolean;
  role?: ViewProps['role'];
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
  children: ReactNode;
};

export function Concealed({ when, ...rest }: Props) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).inert = when;
  }, [when]);
  return <View ref={view} {...rest} />;
}
