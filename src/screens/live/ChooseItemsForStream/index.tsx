import { ShowItemsEditor } from '@/components/live/ShowItemsEditor/ShowItemsEditor';
import { ProfileHeaderTitle } from '@/components/social/ProfileHeader/ProfileHeaderTitle';
import { useNavigateAfterGoBack, useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { GoLiveHeaderControl } from './GoLiveHeaderControl';

/** Opens again the modal that this screen closed. */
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
