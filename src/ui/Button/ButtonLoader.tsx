import { StyleSheet } from 'react-native';
import { Spinner } from '@/platform/spinner';

/** The spinner of a loading button. */
export function ButtonLoader({ color }: { color: string }) {
  return <Spinner size="small" color={color} style={styles.wheel} />;
}

const styles = StyleSheet.create({ wheel: { width: 24 } });
