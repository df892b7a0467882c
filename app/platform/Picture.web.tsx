import { StyleSheet, View } from 'react-native';
import type { PictureProps } from './Picture';

/** The browser keeps pictures by itself. */
export function Picture(props: PictureProps) {
  const { source, label = '', fit = 'cover', position = 'center', onError, style } = props;
  return (
    <View style={[styles.frame, style]}>
      <img
        key={source}
        src={String(source)}
        alt={label}
        draggable={false}
        onError={({ currentTarget }) => {
          // Without a connection, the browser would draw a torn picture in its place.
          currentTarget.style.opacity = '0';
          onError?.();
        }}
        style={{ width: '100%', height: '100%', objectFit: fit, objectPosition: position }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
