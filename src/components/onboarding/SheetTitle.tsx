import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = { style?: StyleProp<TextStyle>; children: string | undefined };

/** A sheet's question. It keeps clear of the close button. */
export function SheetTitle({ style, children }: Props) {
  return children ? (
    <SemiBoldText role="heading" fontSize={16} style={[styles.title, style]}>
      {children}
    </SemiBoldText>
  ) : null;
}

const styles = StyleSheet.create({
  title: { marginBottom: 24, paddingHorizontal: 20, textAlign: 'center' },
});
