import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export type TouchGateHandle = { setOpen(isOpen: boolean): void };

type Props = { ref: Ref<TouchGateHandle>; children: ReactNode };

/** Keeps all touches from a deck while one of its cards flies. Its children do not re-render. */
export function TouchGate({ ref, children }: Props) {
  const [isOpen, setOpen] = useState(true);
  useImperativeHandle(ref, () => ({ setOpen }), []);
  return (
    <View style={styles.gate} pointerEvents={isOpen ? 'auto' : 'none'}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ gate: { flex: 1 } });
