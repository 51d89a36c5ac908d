import { ActivityIndicator, StyleSheet } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { COLORS } from '@/theme/colors';
import type { WebViewProps } from './types';

/** Other kinds of link on a page (telephone numbers, mail) go to the phone. */
const SHOWN_HERE = ['http://*', 'https://*'];

/** A page of the web inside the app. */
export function WebView({ uri, onLoadEnd, style }: WebViewProps) {
  return (
    <NativeWebView
      source={{ uri }}
      originWhitelist={SHOWN_HERE}
      // Without it, Android's sheet takes every pull downwards for its own and closes.
      nestedScrollEnabled
      startInLoadingState
      renderLoading={() => (
        <ActivityIndicator color={COLORS.grey5} style={[StyleSheet.absoluteFill, style]} />
      )}
      onLoadEnd={onLoadEnd}
      style={style}
    />
  );
}
