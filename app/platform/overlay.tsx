import { type ReactNode, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { onBackPress } from './backPress';
import { focusInside } from './focusInside';

type Layer = { id: string; content: ReactNode; onRequestClose?: () => void };

const useLayers = create<{ layers: Layer[] }>(() => ({ layers: [] }));

function put(layer: Layer) {
  useLayers.setState(({ layers }) => ({
    layers: layers.some(({ id }) => id === layer.id)
      ? layers.map((old) => (old.id === layer.id ? layer : old))
      : [...layers, layer],
  }));
}

function remove(id: string) {
  useLayers.setState(({ layers }) => ({ layers: layers.filter((layer) => layer.id !== id) }));
}

/** Whether anything lies over the screens, which are then out of reach. */
export const useOverlayOpen = () => useLayers(({ layers }) => layers.length > 0);

type OverlayProps = { visible?: boolean; onRequestClose?: () => void; children: ReactNode };

/**
 * Draws its children over the whole app, in the app's own tree: a system window would lie above
 * the app lock. What is drawn sees the providers of the root, not those of the screen.
 */
export function Overlay({ visible = true, onRequestClose, children }: OverlayProps) {
  const id = useId();
  useLayoutEffect(() => {
    if (visible) put({ id, content: children, onRequestClose });
  });
  useLayoutEffect(() => (visible ? () => remove(id) : undefined), [visible, id]);
  return null;
}

export function OverlayHost() {
  const layers = useLayers((state) => state.layers);
  return layers.map((layer, index) => (
    <LayerView key={layer.id} layer={layer} top={index === layers.length - 1} />
  ));
}

function LayerView({ layer, top }: { layer: Layer; top: boolean }) {
  const close = useRef(layer.onRequestClose);
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    close.current = layer.onRequestClose;
  });
  useEffect(
    () =>
      onBackPress(() => {
        close.current?.();
        return true;
      }),
    [],
  );
  useEffect(() => focusInside(view.current), []);
  return (
    <View
      ref={view}
      style={StyleSheet.absoluteFill}
      accessibilityViewIsModal={top}
      importantForAccessibility={top ? 'yes' : 'no-hide-descendants'}
      aria-hidden={!top}
    >
      {layer.content}
    </View>
  );
}
