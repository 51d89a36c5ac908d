/*
 * Shows a sheet that asks for a store review and closes itself whichever button is used. Pressing
 * review starts the request, and its outcome, good or bad, runs one shared ending that records the
 * question in the store and goes back. Putting it off goes back at once and leaves that record
 * unset.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { askForReview } from '@/platform/storeReview';
import { appReview } from '@/state/shell/appReview';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, RegularText } from '@/ui/Text/Text';

/** Asks for a review in the store. */
export default function RateApp() {
  const { goBack } = useNavigation();
  const setAsked = useAction(appReview.creators.setNativeReviewComponentOpened);
  useEffect(() => track(ACTION_NAMES.RATE_PROMPT_LOADED), []);

  const isInFront = useIsFocused();
  // The app store may take long to report back: by then the customer may have closed the prompt.
  const end = useEvent(() => {
    // The question is recorded even when the sheet is no longer in front; only the navigation
    // depends on focus, because going back then would close whatever screen has taken its place.
    setAsked();
    if (isInFront) {
      goBack();
    }
  });
  const review = useCallbackOnce(() => {
    track(ACTION_NAMES.RATE_PROMPT_TAPPED, { context: 'okay' });
    // Passing the same function for success and failure means that a rejected request still closes
    // the sheet and leaves no unhandled rejection.
    askForReview().then(end, end);
  });
  const leave = useCallbackOnce(() => {
    goBack();
    track(ACTION_NAMES.RATE_PROMPT_TAPPED, { context: 'later' });
  });
  return (
    <BottomSheetModal>
      <BoldText role="heading" fontSize={16} style={styles.title}>
        {t('appReview.title')}
      </BoldText>
      <Button uppercase onPress={review} style={styles.button}>
        {t('appReview.review')}
      </Button>
      <Button type="transparent" onPress={leave} style={styles.button}>
        <RegularText>{t('appReview.later')}</RegularText>
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 48, lineHeight: 20, textAlign: 'center' },
  button: { width: 256, height: 48 },
});
