import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/platform/spinner';
import { COLORS } from '@/theme/colors';
import type { WebViewProps } from './types';

/** What a page may do here; it can't lead the app itself elsewhere. */
const RIGHTS = 'allow-scripts allow-same-origin allow-forms allow-popups';

/** A page of the web in a frame. Some sites refuse to be framed: the browser says so there. */
export function WebView({ uri, onLoadEnd, style }: WebViewProps) {
  const [isLoading, setIsLoading] = useState(true);
  const end = () => {
    setIsLoading(false);
    onLoadEnd?.();
  };
  return (
    <View style={style}>
      <iframe
        src={uri}
        title={uri}
        sandbox={RIGHTS}
        referrerPolicy="no-referrer"
        onLoad={end}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {isLoading && <Spinner color={COLORS.grey5} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
