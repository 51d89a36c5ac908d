/*
 * Shows the host the show's title and viewer count, and beside them either a way back or the
 * button that asks to end the stream. Both parts take the id from `useLiveId` and read the rest
 * from the store, so they keep no state and change with its selectors. Ending is not carried out
 * here: the button raises a flag in `streamRecorder`, which `RecorderOverlays` answers with a
 * question.
 */
import { StyleSheet, View } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { isScreenSmall } from '@/config/screen';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { CloseIcon } from '@/ui/Icon/Icon';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { useLiveId } from './hostedShow';

const { selectors } = live;

const HIT_SLOP = getHitSlop(10);

export function RecorderTitle() {
  const liveId = useLiveId();
  // The title is tested with `!!` below because an empty string would otherwise be rendered
  // outside a text component, which React Native does not allow.
  const title = useSelectorFor(selectors.selectTitle, liveId);
  const viewers = useSelectorFor(selectors.selectViewers, liveId);
  const isHidden = useSelectorFor(selectors.selectShouldHideStreamerInterface, liveId);
  return (
    !isHidden && (
      <View style={styles.titles}>
        {!!title && (
          <BoldText role="heading" numberOfLines={3} style={styles.title}>
            {title}
          </BoldText>
        )}
        <RegularText style={styles.viewers}>{t('stream.viewers', { viewers })}</RegularText>
      </View>
    )
  );
}

const EndStreamButton = () => {
  // A tap leaves the broadcast running. It goes on until the host confirms in the overlay.
  const setWantEnd = useAction(streamRecorder.creators.setWantEndOverlay);
  return (
    <Button
      size="small"
      disableGradient
      hitSlop={HIT_SLOP}
      onPress={() => setWantEnd(true)}
      contentContainerStyle={styles.end}
    >
      <CloseIcon size={8} fill={COLORS.white} />
      <BoldText fontSize={10}>
        {t(isScreenSmall ? 'stream.endStreamShort' : 'stream.endStream')}
      </BoldText>
    </Button>
  );
};

export function RecorderHeaderLeft() {
  const liveId = useLiveId();
  // Either flag alone brings the arrow: while a start is offered, or while the interface is
  // hidden, there is no need to ask before leaving.
  const isStartOffered = useSelectorFor(selectors.selectStartStreaming, liveId);
  const isHidden = useSelectorFor(selectors.selectShouldHideStreamerInterface, liveId);
  // Debounced so that a quick double tap does not go back two screens.
  const leave = useDebounceCallback(useNavigation().goBack);
  // Not `BackButton`, which would also answer the phone's back button.
  return isStartOffered || isHidden ? <BackArrowButton onPress={leave} /> : <EndStreamButton />;
}

const styles = StyleSheet.create({
  titles: { alignItems: 'center', alignSelf: 'flex-start', marginTop: 15 },
  title: { maxWidth: 128, lineHeight: 18, textAlign: 'center' },
  viewers: { fontSize: 12, lineHeight: 18 },
  end: { gap: 6, paddingLeft: 10, paddingRight: 10 },
});
