import { StyleSheet } from 'react-native';
import { SemiBoldText, type TextProps } from '@/ui/Text/Text';

export function TimeText({ style, ...props }: TextProps) {
  return <SemiBoldText {...props} style={[styles.time, style]} />;
}

const styles = StyleSheet.create({
  time: { alignSelf: 'flex-end', marginBottom: 4, fontSize: 10, lineHeight: 12 },
});
