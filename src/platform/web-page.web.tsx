import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';

import type { WebPageProps } from './web-page';

export type { WebPageHandle } from './web-page';

/** Gives the page what it has on a phone: a way to tell the app of things, and one to be told what to run. */
const BRIDGE = `<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
  addEventListener('message', ({ source, data }) => {
    if (source !== parent) return;
    const script = document.createElement('script');
    script.textContent = data;
    document.head.append(script);
    script.remove();
  });
</script>`;

/** Without an origin, so that its scripts reach neither the page around it nor what the app stores. */
export function WebPage({ html, label, onMessage, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(
    ref,
    () => ({ run: (script) => frame.current?.contentWindow?.postMessage(script, '*') }),
    [],
  );

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  // Before the page can have said anything.
  useLayoutEffect(() => {
    const end = new AbortController();
    window.addEventListener('message', (event) => hear(event), end);
    return () => end.abort();
  }, []);

  return (
    <iframe
      ref={frame}
      title={label}
      sandbox="allow-scripts allow-popups"
      srcDoc={html.replace('<head>', `<head>${BRIDGE}`)}
      style={{ flex: 1, border: 0 }}
    />
  );
}
