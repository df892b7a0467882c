import { View } from 'react-native';
import { symbolInWordmark, trailingLetters, wordmarkView } from '@/assets/branding/outlines.json';
import { useTheme } from '@/core/design/theme';
import { brandArtwork } from '@/core/design/tokens';
import { G, Path, Svg } from '@/platform/drawing';
import { SymbolShape } from './SymbolShape';

const { x, y, scale } = symbolInWordmark;

type Props = {
  size?: keyof typeof brandArtwork.wordmark;
  /** For a background that does not follow the theme. */
  ink?: string | null;
};

export function BrandLogo({ size = 'compact', ink }: Props) {
  const { logo } = useTheme().colors;
  const lettering = ink ?? logo.ink;
  return (
    <View accessible role="img" aria-label="کلوا" style={brandArtwork.wordmark[size]}>
      <Svg width="100%" height="100%" viewBox={wordmarkView}>
        <Path d={trailingLetters} fill={lettering} />
        <G transform={`translate(${x} ${y}) scale(${scale})`}>
          <SymbolShape ink={lettering} accent={logo.accent} />
        </G>
      </Svg>
    </View>
  );
}
