import { StyleSheet } from 'react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { SemiBoldText, Title } from '@/ui/Text/Text';

/** Explains something in the words of the screen that opens it. */
export default function InfoText() {
  return (
    <BottomSheetModal withCloseButton>
      <Title role="heading" style={styles.title}>
        {useNavigationParam('InfoText', 'title') ?? ''}
      </Title>
      <SemiBoldText style={styles.text}>{useNavigationParam('InfoText', 'text', '')}</SemiBoldText>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 24, fontSize: 22, lineHeight: 27 },
  text: { marginVertical: 16, marginHorizontal: 8, lineHeight: 24, textAlign: 'center' },
});
