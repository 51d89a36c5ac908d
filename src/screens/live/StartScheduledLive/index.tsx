import { StyleSheet } from 'react-native';
import {
  ScheduledDate,
  WizardOutlineButton,
  WizardStepFrame,
  WizardStepTitle,
} from '@/components/live/Wizard/WizardStep';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDefaultChannel, useGoLive } from '@/hooks/live/useGoLive';
import { TYPES, useTrackLiveModeAction } from '@/hooks/live/useTrackLiveModeAction';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { live } from '@/state/live/live';
import { Button } from '@/ui/Button/Button';

/** Takes the host's scheduled show on air, once its items have been looked over. */
export default function StartScheduledLive() {
  const { navigate } = useNavigation();
  const liveId = useAppSelector(auth.selectors.selectStreamToContinue) ?? '';
  const title = useSelectorFor(live.selectors.selectTitle, liveId);
  const scheduledOn = useSelectorFor(live.selectors.selectScheduledOn, liveId);
  const channel = useDefaultChannel();
  const [goLive, isLoading, disabled] = useGoLive(liveId);
  const trackStart = useTrackLiveModeAction(TYPES.START_SCHEDULED);
  const editItems = () => navigate('ChooseItemsForStream', { liveId, editWithoutPublish: true });
  const start = () => {
    trackStart();
    goLive(channel);
  };
  return (
    <WizardStepFrame>
      <WizardStepTitle>{title}</WizardStepTitle>
      <ScheduledDate date={scheduledOn} />
      <WizardOutlineButton onPress={editItems}>{t('stream.editChosenItems')}</WizardOutlineButton>
      <Button isLoading={isLoading} disabled={disabled} onPress={start} style={styles.start}>
        {t('stream.startStreaming')}
      </Button>
    </WizardStepFrame>
  );
}

const styles = StyleSheet.create({ start: { marginTop: 15 } });
