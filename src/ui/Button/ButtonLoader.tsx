import { ActivityIndicator, StyleSheet } from 'react-native';

/** The spinner of a loading button. */
export function ButtonLoader({ color }: { color: string }) {
  return <ActivityIndicator size="small" color={color} style={styles.wheel} />;
}

const styles = StyleSheet.create({ wheel: { width: 24 } });
