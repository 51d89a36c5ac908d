import { StyleSheet, View } from 'react-native';
import { ShowItemsEditor } from '@/components/live/ShowItemsEditor/ShowItemsEditor';
import { ProfileHeaderTitle } from '@/components/social/ProfileHeader/ProfileHeaderTitle';
import { isScreenSmall } from '@/config/screen';
import { useNavigateAfterGoBack, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { RTMP, useDefaultChannel, useGoLive, ZIXI } from '@/hooks/live/useGoLive';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { config } from '@/state/shell/config';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

const Nothing = () => null;

/** The empty icon makes `Button` draw its loader beside the text. By itself it would cover it here. */
const SmallHeaderButton = (button: ButtonProps) => (
  <Button
    size="small"
    fontSize={12}
    RightIcon={button.isLoading ? Nothing : undefined}
    {...button}
    style={styles.button}
  />
);

const useShowGoLiveButton = (liveId: string) =>
  useAppSelector(
    state =>
      !streamWizard.selectors.selectScheduled(state) &&
      !live.selectors.selectIsPublished(state, liveId) &&
      !live.selectors.selectIsScheduled(state, liveId),
  );

/**
 * Stays mounted without its buttons. The socket may tell that the show is published before the request
 * is answered, and `useGoLive` opens the recorder only from a component that is still there.
 */
function GoLiveHeaderControl() {
  const liveId = useNavigationParam('ChooseItemsForStream', 'liveId') ?? '';
  const title = useSelectorFor(streamWizard.selectors.selectNameOf, liveId);
  const [goLive, isLoading, disabled] = useGoLive(liveId, title);
  const canChoose = useAppSelector(config.selectors.selectLiveStreamingProtocolSelectionEnabled);
  const defaultChannel = useDefaultChannel();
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

/** Leads back to the modal that had to close for this screen. */
const ChooseItemsBackButton = () => {
  const liveId = useNavigationParam('ChooseItemsForStream', 'liveId');
  const isScheduled = useNavigationParam('ChooseItemsForStream', 'editWithoutPublish');
  const goBackTo = useNavigateAfterGoBack();
  const goBack = () =>
    isScheduled ? goBackTo('StartScheduledLive', { liveId }) : goBackTo('LiveStreamWizard');
  return <BackButton onPress={goBack} />;
};

/** The items of a show that is being prepared. From here it goes live. */
export default function ChooseItemsForStream() {
  return (
    <ScreenHeader
      noBorder
      title={<ProfileHeaderTitle title={t('stream.chooseItems')} />}
      headerLeft={ChooseItemsBackButton}
      headerRight={GoLiveHeaderControl}
    >
      <ShowItemsEditor liveId={useNavigationParam('ChooseItemsForStream', 'liveId') ?? ''} />
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: isScreenSmall ? 80 : 96, height: 28 },
  choice: { gap: 4, marginTop: 8 },
});
