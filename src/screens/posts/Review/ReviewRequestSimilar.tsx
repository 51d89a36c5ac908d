import { StyleSheet } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { usePreviewPostId } from '@/hooks/posts/previewPost';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { ITEM_SIZE, PROGRESS_WIDTH } from './sizes';
import { useReviewItem } from './useReviewItem';

const Plus = () => <Icon name="plus" size={10} color={COLORS.primary} />;

/** Opens the size picker for the item of the shown post. */
export function ReviewRequestSimilar() {
  const { bottomInset } = useLayout();
  const { navigate } = useNavigation();
  const { productId, ...family } = useReviewItem(usePreviewPostId());
  if (!productId) {
    return null;
  }
  return (
    <Button
      testID={TEST_IDS.requestButton}
      type="redText"
      size="tiny"
      borderColor={COLORS.primary}
      LeftIcon={Plus}
      hitSlop={8}
      onPress={() => navigate('ProductSizeSelect', family)}
      style={[styles.button, { bottom: bottomInset + 24 + ITEM_SIZE + PROGRESS_WIDTH }]}
    >
      <SemiBoldText fontSize={10} color={COLORS.primary} style={styles.label}>
        {t('feed.requestSimilar')}
      </SemiBoldText>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', alignSelf: 'center', width: 64, backgroundColor: COLORS.dark },
  label: { textTransform: 'uppercase' },
});
