import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { SemiBoldText, Title } from '@/ui/Text/Text';

export function InfoTextView({ title, text }: { title: string; text: string }) {
  return (
    <BottomSheetModal withCloseButton>
      <Title role="heading" style={styles.title}>
        {title}
      </Title>
      <SemiBoldText style={styles.text}>{text}</SemiBoldText>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 24, fontSize: 22, lineHeight: 27 },
  text: { marginVertical: 16, marginHorizontal: 8, lineHeight: 24, textAlign: 'center' },
});
