import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { onBackPress } from './backPress';
import { focusInside } from './focusInside';

type Layer = {
  id: string;
  content: ReactNode;
  onRequestClose?: () => void;
  leaveMs: number;
  /** Closed already, and only still seen. */
  leaving?: boolean;
};

const useLayers = create<{ layers: Layer[] }>(() => ({ layers: [] }));

function put(layer: Layer) {
  useLayers.setState(({ layers }) => ({
    layers: layers.some(({ id }) => id === layer.id)
      ? layers.map((old) => (old.id === layer.id ? layer : old))
      : [...layers, layer],
  }));
}

const drop = (layer: Layer) =>
  useLayers.setState(({ layers }) => ({ layers: layers.filter((other) => other !== layer) }));

function remove(id: string) {
  const layer = useLayers.getState().layers.find((other) => other.id === id);
  if (!layer) return;
  if (!layer.leaveMs) return drop(layer);
  const leaving = { ...layer, leaving: true };
  put(leaving);
  // Opened again meanwhile, the layer is another object and stays.
  setTimeout(() => drop(leaving), layer.leaveMs);
}

/** Whether anything lies over the screens, which are then out of reach. */
export const useOverlayOpen = () =>
  useLayers(({ layers }) => layers.some((layer) => !layer.leaving));

const LeavingContext = createContext(false);
/** Whether the layer around is on its way out, for the time of its `leaveMs`. */
export const useLeaving = () => useContext(LeavingContext);

type OverlayProps = {
  visible?: boolean;
  onRequestClose?: () => void;
  /** How long the closed layer stays in sight, out of reach, to move away. */
  leaveMs?: number;
  children: ReactNode;
};

/**
 * Draws its children over the whole app, in the app's own tree: a system window would lie above
 * the app lock. What is drawn sees the providers of the root, not those of the screen.
 */
export function Overlay({ visible = true, onRequestClose, leaveMs = 0, children }: OverlayProps) {
  const id = useId();
  useLayoutEffect(() => {
    if (visible) put({ id, content: children, onRequestClose, leaveMs });
  });
  useLayoutEffect(() => (visible ? () => remove(id) : undefined), [visible, id]);
  return null;
}

export function OverlayHost() {
  const layers = useLayers((state) => state.layers);
  const top = layers.findLast((layer) => !layer.leaving);
  return layers.map((layer) => <LayerView key={layer.id} layer={layer} top={layer === top} />);
}

function LayerView({ layer, top }: { layer: Layer; top: boolean }) {
  const close = useRef(layer.onRequestClose);
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    close.current = layer.onRequestClose;
  });
  const leaving = layer.leaving ?? false;
  useEffect(() => {
    if (leaving) return;
    return onBackPress(() => {
      close.current?.();
      return true;
    });
  }, [leaving]);
  useEffect(() => (leaving ? undefined : focusInside(view.current)), [leaving]);
  return (
    <View
      ref={view}
      style={StyleSheet.absoluteFill}
      accessibilityViewIsModal={top}
      importantForAccessibility={top ? 'yes' : 'no-hide-descendants'}
      aria-hidden={!top}
      pointerEvents={leaving ? 'none' : 'auto'}
    >
      <LeavingContext value={leaving}>{layer.content}</LeavingContext>
    </View>
  );
}
