import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldSaveVerticalSpace } from '@/config/screen';

type Props = { header?: ReactNode; children: ReactNode };

/** Both steps begin at the same height, with a button in the corner or without one. */
export function VerifyPhoneStepLayout({ header, children }: Props) {
  return (
    <View>
      <View style={styles.header}>{header}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 50, marginBottom: shouldSaveVerticalSpace ? 0 : 16, alignItems: 'flex-end' },
});
