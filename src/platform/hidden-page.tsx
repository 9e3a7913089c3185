import { Asset } from 'expo-asset';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { files } from './files';
import { useLatestCallback } from './use-latest-callback';

export type HiddenPageHandle = {
  /** Reaches the page once it has told its first message. */
  post(message: object): void;
};

export type HiddenPageProps = {
  /** One of the app's own pages, as its import gives it. */
  page: number;
  onMessage(message: unknown): void;
  /** The page couldn't be loaded, or the system has ended it. */
  onGone(): void;
  ref?: Ref<HiddenPageHandle>;
};

const HIDDEN_DOM = {
  containerStyle: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 1,
    height: 1,
    flex: 0,
    opacity: 0,
  },
  style: { width: 1, height: 1, flex: 0 },
  pointerEvents: 'none',
  scrollEnabled: false,
} as const;

const ANY_ADDRESS = ['*'];

async function readPage(page: number): Promise<string> {
  const { localUri } = await Asset.fromModule(page).downloadAsync();
  if (!localUri) throw new Error('The page is not on the phone.');
  return files.readTextAsync(localUri);
}

/** Works out of sight. It can't be touched, and never leaves for another page. */
export function HiddenPage({ page, onMessage, onGone, ref }: HiddenPageProps) {
  const webView = useRef<WebView>(null);
  const [html, setHtml] = useState<string>();
  const gone = useLatestCallback(onGone);
  useEffect(() => {
    readPage(page).then(setHtml, () => gone());
  }, [page]);
  useImperativeHandle(ref, () => ({
    post: (message) => webView.current?.postMessage(JSON.stringify(message)),
  }));
  if (html === undefined) return null;
  return (
    <WebView
      ref={webView}
      {...HIDDEN_DOM}
      source={{ html, baseUrl: 'about:blank' }}
      originWhitelist={ANY_ADDRESS}
      onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
      onMessage={({ nativeEvent }) => onMessage(JSON.parse(nativeEvent.data))}
      onContentProcessDidTerminate={onGone}
      onRenderProcessGone={onGone}
    />
  );
}
