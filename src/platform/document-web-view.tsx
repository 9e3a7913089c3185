import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { documentRequestFate, leavesDocument } from './document-requests';
import { openOutside } from './outside-address';

export type DocumentWebViewProps = {
  /** A whole document. It may come from anybody. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  /** Shows until the document is drawn, and where it draws nothing. */
  background: string;
  scripts?: boolean;
};

const ANY_ADDRESS = ['*'];

const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * Shows a page from outside. It learns nothing of the app, leads it nowhere, and opens web addresses only
 * when the user has just touched it.
 */
export function DocumentWebView({
  html,
  title,
  background,
  scripts = false,
}: DocumentWebViewProps) {
  const touchedAt = useRef(0);
  const [left, setLeft] = useState({ html: '', times: 0 });
  const hasScripts = scripts && left.html !== html;
  const decide = (address: string) => {
    const fate = documentRequestFate(address, Date.now() - touchedAt.current);
    // Without a browser on the phone, a link leads nowhere.
    if (fate === 'opened outside') openOutside(address).catch(() => {});
    return fate === 'shown';
  };
  return (
    <View
      style={styles.fill}
      onTouchStart={() => {
        touchedAt.current = Date.now();
      }}
    >
      <WebView
        // What a page has gone to goes with its view.
        key={`${left.times} ${hasScripts}`}
        accessibilityLabel={title}
        source={{ html, baseUrl: 'about:blank' }}
        style={[styles.fill, { backgroundColor: background }]}
        javaScriptEnabled={hasScripts}
        domStorageEnabled={false}
        thirdPartyCookiesEnabled={false}
        // On Android, the private mode deletes the cookies of the whole app.
        incognito={false}
        allowsLinkPreview={false}
        mediaCapturePermissionGrantType="deny"
        // What isn't listed here would be opened outside without asking.
        originWhitelist={ANY_ADDRESS}
        onShouldStartLoadWithRequest={({ url }) => decide(url)}
        onOpenWindow={({ nativeEvent }) => decide(nativeEvent.targetUrl)}
        // Android asks about no form that is sent, and goes on when the app is slow to answer.
        onLoadStart={({ nativeEvent }) => {
          if (leavesDocument(nativeEvent.url)) setLeft(({ times }) => ({ html, times: times + 1 }));
        }}
      />
    </View>
  );
}
