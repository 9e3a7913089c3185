/*
 * Runs one of the app's pages in a sandboxed, invisible frame and exchanges JSON text with it. The
 * page's HTML is fetched first, and nothing is rendered until it has come; a failed fetch ends in
 * `onGone`.
 */
import { Asset } from 'expo-asset';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type * as phone from './hidden-page';
import { SANDBOX_SCRIPTS } from './sandboxed-frames.web';
import { useLatestCallback } from './use-latest-callback';

async function readPage(page: number): Promise<string> {
  const answer = await fetch(Asset.fromModule(page).uri);
  // `fetch` also succeeds for an error answer such as 404, whose text would otherwise run as the
  // page.
  if (!answer.ok) throw new Error(`The page was not sent (${answer.status}).`);
  return answer.text();
}

export function HiddenPage({ page, onMessage, onGone, ref }: phone.HiddenPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [html, setHtml] = useState<string>();
  const gone = useLatestCallback(onGone);
  // The listener below is added once, so it mustn't hold on to the first render's `onMessage`.
  const tell = useLatestCallback(onMessage);
  useEffect(() => {
    readPage(page).then(setHtml, () => gone());
  }, [page]);
  useEffect(() => {
    const take = ({ source, data }: MessageEvent) => {
      // Other windows and frames can post to this window too. Without the null check, a message
      // with no source would match a frame whose window is gone.
      const isOwn = source !== null && source === frame.current?.contentWindow;
      if (isOwn) tell(JSON.parse(data));
    };
    window.addEventListener('message', take);
    return () => window.removeEventListener('message', take);
  }, []);
  useImperativeHandle(ref, () => ({
    // The page has no origin that could be named.
    post: (message) => frame.current?.contentWindow?.postMessage(JSON.stringify(message), '*'),
  }));
  if (html === undefined) return null;
  return (
    <iframe
      ref={frame}
      title="Hidden page"
      aria-hidden
      tabIndex={-1}
      sandbox={SANDBOX_SCRIPTS}
      srcDoc={html}
      style={{
        position: 'absolute',
        top: 0,
        left: 0,
        width: 1,
        height: 1,
        border: 0,
        opacity: 0,
        pointerEvents: 'none',
      }}
    />
  );
}
