/*
 * Offers the buttons that take a prepared show live, for use in the header of the
 * `ChooseItemsForStream` route. The show's id comes from the route and its title from the wizard's
 * state; both go into `useGoLive`, which hands back the action with its loading and disabled
 * flags. A config flag decides between one button for the default channel and a pair for RTMP and
 * ZIXI.
 */
import { StyleSheet, View } from 'react-native';
import { isScreenSmall } from '@/config/screen';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { RTMP, useDefaultChannel, useGoLive, ZIXI } from '@/hooks/live/useGoLive';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { config } from '@/state/shell/config';
import { Button, type ButtonProps } from '@/ui/Button/Button';

const Nothing = () => null;

/** An icon's place is where `Button` puts its loader. */
const SmallHeaderButton = (button: ButtonProps) => (
  <Button
    size="small"
    fontSize={12}
    RightIcon={button.isLoading ? Nothing : undefined}
    {...button}
    style={styles.button}
  />
);

/**
 * Each of the three states hides the buttons by itself, so they show only while none of them
 * holds.
 */
const useShowGoLiveButton = (liveId: string) =>
  useAppSelector(
    state =>
      !streamWizard.selectors.selectScheduled(state) &&
      !live.selectors.selectIsPublished(state, liveId) &&
      !live.selectors.selectIsScheduled(state, liveId),
  );

/** Mounted also while it shows nothing: the record may say "published" before the answer does. */
export function GoLiveHeaderControl() {
  const liveId = useNavigationParam('ChooseItemsForStream', 'liveId') ?? '';
  const title = useSelectorFor(streamWizard.selectors.selectNameOf, liveId);
  const [goLive, isLoading, disabled] = useGoLive(liveId, title);
  const canChoose = useAppSelector(config.selectors.selectLiveStreamingProtocolSelectionEnabled);
  const defaultChannel = useDefaultChannel();
  // The hook sits on the left of `&&`, so it runs on every render; behind a condition it would
  // break React's order of hooks. Both buttons share one `isLoading`, so a press on either makes
  // the two show it.
  return (
    useShowGoLiveButton(liveId) && (
      <View style={canChoose && styles.choice}>
        {(canChoose ? [RTMP, ZIXI] : [defaultChannel]).map(channel => (
          <SmallHeaderButton
            key={channel}
            isLoading={isLoading}
            disabled={disabled}
            onPress={() => goLive(channel)}
          >
            {t('stream.goLive') + (canChoose ? channel.toUpperCase() : '')}
          </SmallHeaderButton>
        ))}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  button: { minWidth: isScreenSmall ? 80 : 96, height: 28 },
  choice: { gap: 4, marginTop: 8 },
});
