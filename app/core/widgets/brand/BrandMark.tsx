import { View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { Svg } from '@/platform/drawing';
import { SYMBOL_VIEW, SymbolShape } from './SymbolShape';

/** The symbol alone, in the light ink of the dark sign-in page where it stands. */
export function BrandMark({ size }: { size: number }) {
  const { loginHero, logo } = useTheme().colors;
  return (
    <View accessible role="img" aria-label="کلوا" style={{ width: size, height: size }}>
      <Svg width="100%" height="100%" viewBox={SYMBOL_VIEW}>
        <SymbolShape ink={loginHero.ink} accent={logo.accent} />
      </Svg>
    </View>
  );
}
