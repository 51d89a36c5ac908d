import { StyleSheet } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { customBox } from '@/state/orders/customBox';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { useBox } from './box';
import { useTrackBoxShared } from './tracking';

/** No further: the follow button stands close by. */
const HIT_SLOP = getHitSlop(7);

const ShareIcon = () => <Icon name="shareArrow" size={16} color={COLORS.white} />;

export function BoxShareButton() {
  const message = useBox(customBox.selectors.selectShareLink);
  const shareWithDialog = useShareWithDialog();
  const trackShare = useTrackBoxShared();
  if (!message) {
    return null;
  }
  const share = () => {
    trackShare();
    void shareWithDialog({ message, onSuccess: trackShare });
  };
  return (
    <IconButton
      Icon={ShareIcon}
      accessibilityLabel={t('shareModal.share')}
      hitSlop={HIT_SLOP}
      testID={ACCESSIBILITY.ShareButton}
      onPress={share}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
    borderColor: COLORS.grey12,
  },
});
