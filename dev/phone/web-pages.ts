import vm from 'node:vm';

type Page = { post(message: string): void };

const SCRIPT = /<script>([\s\S]*)<\/script>/;

/**
 * Runs the script of one of the app's own pages as its web view does. Nothing is laid out or drawn, and
 * what the page asks of a browser beyond its messages fails.
 */
export function startWebPage(html: string, tellApp: (message: string) => void): Page {
  const listeners: ((event: { data: string }) => void)[] = [];
  const window: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: tellApp },
    addEventListener: () => {},
    document: {
      addEventListener: (_: string, listener: (event: { data: string }) => void) => {
        listeners.push(listener);
      },
    },
    ...{ TextDecoder, TextEncoder, URL, atob, btoa, clearTimeout, performance, setTimeout },
  };
  window.window = window;
  vm.runInNewContext(SCRIPT.exec(html)?.[1] ?? '', window);
  return {
    post(data) {
      for (const listener of listeners) listener({ data });
    },
  };
}
