import { useRef, useState } from 'react';
import type * as phone from './document-web-view';
import { SANDBOX_LINKS, SANDBOX_SCRIPTS } from './sandboxed-frames.web';

/** The document with links that open outside, and anchors that stay in it. */
function withSafeLinks(html: string): string {
  const page = new DOMParser().parseFromString(html, 'text/html');
  const base = page.createElement('base');
  // Without it, an anchor would lead to the app's own address.
  base.href = 'about:srcdoc';
  base.target = '_blank';
  page.head.prepend(base);
  for (const link of page.querySelectorAll('a[href], area[href]')) {
    const isAnchor = link.getAttribute('href')?.startsWith('#');
    link.setAttribute('target', isAnchor ? '_self' : '_blank');
  }
  const doctype = page.compatMode === 'CSS1Compat' ? '<!doctype html>' : '';
  return doctype + page.documentElement.outerHTML;
}

export function DocumentWebView({
  html,
  title,
  background,
  scripts = false,
}: phone.DocumentWebViewProps) {
  const loaded = useRef<string>(undefined);
  const [left, setLeft] = useState<string>();
  const hasScripts = scripts && left !== html;
  return (
    <iframe
      // A frame keeps the rights with which its document began.
      key={String(hasScripts)}
      title={title}
      sandbox={hasScripts ? `${SANDBOX_LINKS} ${SANDBOX_SCRIPTS}` : SANDBOX_LINKS}
      srcDoc={withSafeLinks(html)}
      onLoad={() => {
        // A page that has gone elsewhere has found nothing there. It comes back without its scripts.
        if (loaded.current === html) setLeft(html);
        loaded.current = html;
      }}
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: background }}
    />
  );
}
