import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { TYPES, useTrackLiveModeAction } from '@/hooks/live/useTrackLiveModeAction';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { shareMode } from '@/state/camera/shareMode';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { STEPS, WIZARD_STEPS } from '@/state/live/wizardSteps';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

type Props = { label: string; name: string | undefined; onPress: () => void };

const ShowButton = ({ label, name, onPress }: Props) => (
  <Button type="green" onPress={onPress} style={styles.show}>
    <View style={styles.lines}>
      <SemiBoldText color={COLORS.white}>{label}</SemiBoldText>
      <RegularText color={COLORS.white} numberOfLines={1}>
        {name}
      </RegularText>
    </View>
  </Button>
);

/** For a show that was prepared in the wizard and not started. */
const GoLiveButton = () => {
  const { navigate } = useNavigation();
  const name = useAppSelector(streamWizard.selectors.selectLiveroomName);
  const thumbnail = useAppSelector(streamWizard.selectors.selectThumbnail);
  const [setExtraPadding, setStep] = useActions([
    streamWizard.creators.setExtraPadding,
    streamWizard.creators.setStep,
  ]);
  const trackTap = useTrackLiveModeAction(TYPES.GO_LIVE);
  const openSummary = () => {
    trackTap();
    setExtraPadding(false);
    setStep(WIZARD_STEPS.indexOf(STEPS.SUMMARY));
    navigate('LiveStreamWizard');
  };
  return name && thumbnail ? (
    <ShowButton label={t('stream.goLive')} name={name} onPress={openSummary} />
  ) : null;
};

/** For the host's show that is scheduled or already running. */
const OwnShowButton = ({ liveId }: { liveId: string }) => {
  const { navigate } = useNavigation();
  const title = useSelectorFor(live.selectors.selectTitle, liveId);
  const isScheduled = useSelectorFor(live.selectors.selectIsScheduled, liveId);
  const trackContinue = useTrackLiveModeAction(TYPES.CONTINUE);
  const start = () => navigate('StartScheduledLive');
  const goOn = () => {
    trackContinue();
    navigate({ routeName: 'StreamRecorder', params: { liveId }, key: `${liveId}StreamRecorder` });
  };
  return isScheduled ? (
    <ShowButton label={t('stream.startScheduled')} name={title} onPress={start} />
  ) : (
    <ShowButton label={t('stream.continueShow')} name={title} onPress={goOn} />
  );
};

const NewShowButton = () => {
  const { navigate } = useNavigation();
  const trackTap = useTrackLiveModeAction(TYPES.CREATE);
  const create = () => {
    trackTap();
    navigate('LiveStreamWizard');
  };
  return (
    <Button onPress={create} style={styles.create}>
      {t('stream.newFittingRoom')}
    </Button>
  );
};

/** Lead to the customer's own live show. Mounted in every mode, so that the show is loaded in time. */
export function LiveShowButtons() {
  const isLiveMode = useAppSelector(shareMode.selectors.selectIsLiveMode);
  const isPosterAwaited = useAppSelector(streamWizard.selectors.selectOpenCamera);
  const liveId = useAppSelector(auth.selectors.selectStreamToContinue);
  const fetchShow = useAction(live.creators.fetch);
  useEffect(() => {
    if (liveId) {
      fetchShow({ data: liveId });
    }
  }, [liveId]);
  return (
    isLiveMode &&
    !isPosterAwaited && (
      <View style={styles.buttons}>
        {liveId ? <OwnShowButton liveId={liveId} /> : <GoLiveButton />}
        <NewShowButton />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', left: 60, right: 60, bottom: 40 },
  show: { height: 55 },
  lines: { flex: 1, alignItems: 'center' },
  create: { marginTop: 15 },
});
