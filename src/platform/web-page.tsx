import { openBrowserAsync } from 'expo-web-browser';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageHandle {
  run: (script: string) => void;
}

export interface WebPageProps {
  /** Tells the app of things by `window.ReactNativeWebView.postMessage(text)`. */
  html: string;
  baseUrl: string;
  label: string;
  /** Whether an address may take the page's place. Others open in a browser of their own. */
  isAllowed: (address: string) => boolean;
  onMessage: (text: string) => void;
  onFailure: () => void;
  ref: Ref<WebPageHandle>;
}

/** A page of our own making, with scripts that others wrote. It fills what holds it, and can't reach the app. */
export function WebPage({ html, baseUrl, label, isAllowed, onMessage, onFailure, ref }: WebPageProps) {
  const webView = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ run: (script) => webView.current?.injectJavaScript(script) }), []);
  return (
    <WebView
      ref={webView}
      source={{ html, baseUrl }}
      // The page's own address is not an https one while the app is being developed.
      originWhitelist={['https://*', 'about:*', baseUrl]}
      onShouldStartLoadWithRequest={({ url }) => {
        if (isAllowed(url)) return true;
        if (url.startsWith('https:')) openBrowserAsync(url).catch(() => {});
        return false;
      }}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onError={onFailure}
      onHttpError={onFailure}
      // The system may end it to save memory.
      onContentProcessDidTerminate={onFailure}
      onRenderProcessGone={onFailure}
      javaScriptEnabled
      setSupportMultipleWindows={false}
      scrollEnabled={false}
      bounces={false}
      overScrollMode="never"
      nestedScrollEnabled
      accessibilityLabel={label}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({
  // Android's web view can bring the app down as its screen slides away, unless it is drawn by itself.
  fill: { flex: 1, opacity: 0.99 },
});
