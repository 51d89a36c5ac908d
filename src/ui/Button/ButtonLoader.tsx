import { ActivityIndicator, StyleSheet } from 'react-native';

/** The wheel of a button that waits. */
export function ButtonLoader({ color }: { color: string }) {
  return <ActivityIndicator size="small" color={color} style={styles.wheel} />;
}

const styles = StyleSheet.create({ wheel: { width: 24 } });
