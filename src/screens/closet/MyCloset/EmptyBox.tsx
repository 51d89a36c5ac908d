import { StyleSheet, View } from 'react-native';
import { useFrameStyle } from '@/components/closet/CartTopSection/useFrameStyle';
import { reflow } from '@/i18n/reflow';
import { Info, Title } from '@/ui/Text/Text';

type Props = { title: string; text: string; marginTop: number };

export function EmptyBox({ title, text, marginTop }: Props) {
  return (
    <View style={[useFrameStyle(), styles.box, { marginTop }]}>
      <Title role="heading">{title}</Title>
      <Info>{reflow(text)}</Info>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12, paddingHorizontal: 8, paddingVertical: 32 },
});
