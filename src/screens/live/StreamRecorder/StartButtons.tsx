/*
 * Offers the host the start of the broadcast and the editor of its items. The start has two
 * routes: a show that has been on air sets `isStreaming` at once, while a first broadcast is
 * announced to the server, and the stream starts after the answer. In both cases the publisher
 * reacts to the flag in the store, not to this button.
 */
import { StyleSheet, View } from 'react-native';
import { middleLayerStyle } from '@/components/live/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { willBroadcast } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { Button } from '@/ui/Button/Button';
import { useEditItems, useLiveId } from './hostedShow';
import { useStartTapped } from './tracking';

const StartStreamButton = ({ liveId }: { liveId: string }) => {
  const isFirstStart = useNavigationParam('StreamRecorder', 'liveFirstStart');
  // This decides the label and nothing else. A screen opened with `liveFirstStart` says "start"
  // even if the user has a show to continue.
  const isContinuing = !!useAppSelector(auth.selectors.selectStreamToContinue) && !isFirstStart;
  // The route depends on this date, so a start after an interruption is not announced again.
  const hasBroadcast = !!useSelectorFor(live.selectors.selectStreamerStartedBroadcastAt, liveId);
  const isLoading = !!useAppSelector(willBroadcast.selectors.selectLoading);
  const [setCameraEnabled, setIsStreaming, announce] = useActions([
    streamRecorder.creators.setMivoCameraEnabled,
    streamRecorder.creators.setIsStreaming,
    willBroadcast.creators.fetch,
  ]);
  const trackStart = useStartTapped();
  const start = () => {
    setCameraEnabled(false);
    if (hasBroadcast) {
      setIsStreaming(true);
    } else {
      trackStart();
      // The stream flag is not set here, because the announcement can fail. The button stays busy
      // meanwhile, and after an error the host can tap again.
      announce({ data: liveId, showErrorNotification: true });
    }
  };
  return (
    <Button type="green" isLoading={isLoading} onPress={start} style={styles.button}>
      {t(isContinuing ? 'stream.continueShow' : 'stream.startStreaming')}
    </Button>
  );
};

/** What a host can do with a published show while nothing is being sent. */
export function StartButtons() {
  const liveId = useLiveId();
  const isOffered = useSelectorFor(live.selectors.selectStartStreaming, liveId);
  // A keyboard or a screen reader would reach them under the overlay of a show that has ended.
  const isCovered = useSelectorFor(live.selectors.selectShouldHideStreamerInterface, liveId);
  // A show without products can be edited but not started.
  const hasProducts = useSelectorFor(live.selectors.selectHasProducts, liveId);
  const editItems = useEditItems(liveId);
  return (
    isOffered &&
    !isCovered && (
      <View style={styles.buttons}>
        {hasProducts && <StartStreamButton liveId={liveId} />}
        <Button type="white" onPress={editItems} style={styles.button}>
          {t('stream.editChosenItems')}
        </Button>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  buttons: { ...middleLayerStyle, position: 'absolute', bottom: 43, alignSelf: 'center', gap: 16 },
  button: { width: 235, height: 52 },
});
