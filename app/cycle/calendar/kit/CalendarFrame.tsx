import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/core/design/theme';

type Props = {
  children: ReactNode;
  /** The ground on which the cards of settings stand out. */
  settings?: boolean;
};

export function CalendarFrame({ children, settings }: Props) {
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={{
        flex: 1,
        paddingTop: top,
        paddingBottom: bottom,
        backgroundColor: settings ? colors.pageAlt : colors.surface,
      }}
    >
      {children}
    </View>
  );
}
