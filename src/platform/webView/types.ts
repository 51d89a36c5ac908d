import type { StyleProp, ViewStyle } from 'react-native';

export type WebViewProps = {
  uri: string;
  /** The first page has loaded, or failed to. */
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
};
