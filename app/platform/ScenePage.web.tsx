import { useEffect, useImperativeHandle, useRef } from 'react';
import type { ScenePageProps } from './ScenePage';

/** A frame without an origin: it runs its own script and can touch nothing else. */
export function ScenePage({ ref, document, label, onLoadStart, onMessage }: ScenePageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef({ onLoadStart, onMessage });
  useEffect(() => {
    latest.current = { onLoadStart, onMessage };
  });
  useImperativeHandle(ref, () => ({
    show: (scene) => frame.current?.contentWindow?.postMessage(scene, '*'),
  }));
  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) latest.current.onMessage(String(data));
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another document is loaded in place
  useEffect(() => latest.current.onLoadStart(), [document]);
  return (
    <iframe
      ref={frame}
      title={label}
      sandbox="allow-scripts"
      srcDoc={document}
      tabIndex={-1}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
