/*
 * Draws the white button that leads on from recording, or nothing while it is not `visible`.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ITEM_SIZE } from '@/config/capture';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';

type Props = {
  /**
   * When false the button is not rendered at all, so it leaves no gap in its row.
   */
  visible: boolean;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Comes last, so it can override the height and the margin.
   */
  style?: StyleProp<ViewStyle>;
};

export function RecordingNextButton({ visible, style, ...button }: Props) {
  return (
    visible && (
      <Button
        {...button}
        type="white"
        testID={ACCESSIBILITY.NextButton}
        style={[styles.button, style]}
      >
        {t('recording.next')}
      </Button>
    )
  );
}

const styles = StyleSheet.create({ button: { height: ITEM_SIZE, marginHorizontal: 8 } });
