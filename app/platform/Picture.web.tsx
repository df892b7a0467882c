import { StyleSheet, View } from 'react-native';
import type { PictureProps } from './Picture';

/** The browser keeps pictures by itself. */
export function Picture(props: PictureProps) {
  const { source, label = '', fit = 'cover', position = 'center', onError, style } = props;
  return (
    <View style={[styles.frame, style]}>
      <img
        src={String(source)}
        alt={label}
        draggable={false}
        onError={onError}
        style={{ width: '100%', height: '100%', objectFit: fit, objectPosition: position }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
