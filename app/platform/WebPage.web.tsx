import { useEffect, useRef, useState } from 'react';
import type { WebPageProps } from './WebPage';

/**
 * A frame without scripts. It reports neither a failed load nor an error status, so the page is
 * fetched first; the page's own origin lets its links be seen before they are followed.
 */
export function WebPage({
  address,
  label,
  background,
  visible,
  mayOpen,
  onEnd,
  onError,
}: WebPageProps) {
  const [found, setFound] = useState(false);
  const latest = useRef({ mayOpen, onError });
  useEffect(() => {
    latest.current = { mayOpen, onError };
  });
  useEffect(() => {
    const leaving = new AbortController();
    fetch(address, { signal: leaving.signal }).then(
      ({ ok }) => (ok ? setFound(true) : latest.current.onError()),
      () => leaving.signal.aborted || latest.current.onError(),
    );
    return () => leaving.abort();
  }, [address]);
  if (!found) return null;
  return (
    <iframe
      src={address}
      title={label}
      sandbox="allow-same-origin"
      style={{ flex: 1, border: 0, background, opacity: visible ? 1 : 0 }}
      onLoad={({ currentTarget: { contentDocument: page } }) => {
        page?.addEventListener('click', (event) => {
          const link = (event.target as Element).closest?.('a');
          if (link && !latest.current.mayOpen(link.href)) event.preventDefault();
        });
        // By itself, it would follow the system also where she has chosen otherwise.
        const { colorScheme } = document.documentElement.style;
        if (page) page.documentElement.style.colorScheme = colorScheme;
        onEnd();
      }}
    />
  );
}
