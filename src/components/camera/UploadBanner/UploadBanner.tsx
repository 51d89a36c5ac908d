/*
 * Shows the progress of a review's upload in a floating pill with a close button. The outer
 * component reads the store and decides whether there is anything to show; the inner one does the
 * layout. Closing does not stop the upload by itself: it opens the dialog that asks first.
 */
import { StyleSheet, View } from 'react-native';
import { CONFIRM_CARD } from '@/hooks/camera/confirmCard';
import { selectIsOnItsWay } from '@/hooks/camera/publishing';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { AnimatedProgressBar } from '@/ui/AnimatedProgressBar/AnimatedProgressBar';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { BoldText } from '@/ui/Text/Text';

/** Floats over every screen from the tap on Publish until the review is out, or refused. */
export function UploadBanner() {
  // The progress is read only while a review is on its way. At other times the selector yields
  // undefined, and changes in progress cause no render.
  const progress = useAppSelector(state =>
    selectIsOnItsWay(state) ? reviewUpload.selectors.selectTotalProgress(state) : undefined,
  );
  const open = useAction(modal.creators.open);
  // Compared with undefined on purpose: a progress of 0 must show the banner too.
  if (progress === undefined) {
    return null;
  }
  const askToCancel = () => open({ routeName: 'CancelUpload', params: CONFIRM_CARD });
  return <UploadingInfo progress={progress} onClose={askToCancel} />;
}

function UploadingInfo({ progress, onClose }: { progress: number; onClose: () => void }) {
  // Some phones cover more of the top than the banner's usual distance.
  const top = Math.max(50, useLayout().topInset);
  // With a top inset of 59 the pill stands at 59, with one of 24 it stays at 50.
  return (
    <View style={[styles.pill, { top }]}>
      <BoldText fontSize={9} color={COLORS.white}>
        {t('recording.uploading')}
      </BoldText>
      <IconButton
        Icon={CloseIcon}
        iconSize={12}
        fill={COLORS.white}
        accessibilityLabel={t('recording.cancelUpload')}
        onPress={onClose}
        style={styles.close}
      />
      <AnimatedProgressBar progress={progress} color={COLORS.light} style={styles.bar} />
    </View>
  );
}

/**
 * The 12-point close icon placed 10 from the top is centred in the height of 32. The bar is drawn
 * after the button, so it lets touches through and cannot take the button's.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    width: 140,
    height: 32,
    paddingHorizontal: 24,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.floatingMenu,
  },
  close: { position: 'absolute', right: 8, top: 10 },
  bar: { width: 98, marginTop: 4, pointerEvents: 'none' },
});
