import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEditName } from '@/components/live/Wizard/tracking';
import {
  ScheduledDate,
  WizardOutlineButton,
  WizardStepFrame,
  WizardStepTitle,
} from '@/components/live/Wizard/WizardStep';
import { useNavigation } from '@/hooks/core/navigation';
import { useVisit } from '@/hooks/core/send';
import { useAction, useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { liveCreate, liveSchedule, liveUpdate } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';
import { NAME_STEP_INDEX } from '@/state/live/wizardSteps';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { PencilIcon } from '@/ui/Icon/PencilIcon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Info } from '@/ui/Text/Text';
import { ThumbnailPreview } from './WizardThumbnailStep';

const { creators, selectors } = streamWizard;

const useCreatedId = () => useAppSelector(liveCreate.selectors.selectData) ?? '';

const useChooseItems = (liveId: string) => {
  const { navigate } = useNavigation();
  const setExtraPadding = useAction(creators.setExtraPadding);
  return () => {
    setExtraPadding(false);
    navigate('ChooseItemsForStream', { liveId });
  };
};

const EditNameButton = () => {
  const setStep = useAction(creators.setStep);
  const edit = () => {
    trackEditName();
    setStep(NAME_STEP_INDEX);
  };
  return (
    <IconButton
      Icon={PencilIcon}
      fill={useTheme(COLORS.grey20, COLORS.grey5)}
      accessibilityLabel={t('liveControls.editName')}
      onPress={edit}
    />
  );
};

const Summary = ({ children }: { children: ReactNode }) => (
  <WizardStepFrame>
    <WizardStepTitle RightComponent={EditNameButton}>
      {useAppSelector(selectors.selectLiveroomName)}
    </WizardStepTitle>
    <ThumbnailPreview thumbnail={useAppSelector(selectors.selectThumbnail)} />
    {children}
  </WizardStepFrame>
);

const ShareIcon = () => (
  <Icon name="shareArrow" size={16} color={useTheme(COLORS.black, COLORS.white)} />
);

export function WizardSummaryStep() {
  const liveId = useCreatedId();
  const chooseItems = useChooseItems(liveId);
  const share = useShareShow(liveId, { context: TRACKING_CONTEXT.LIVE_WIZARD_SUMMARY });
  return (
    <Summary>
      <Info>{t('stream.summaryPrompt')}</Info>
      <View style={styles.row}>
        <WizardOutlineButton
          borderColor={COLORS.lightGreen}
          LeftIcon={ShareIcon}
          onPress={share}
          style={styles.half}
          contentContainerStyle={styles.narrow}
        >
          {t('stream.shareLink')}
        </WizardOutlineButton>
        <Button onPress={chooseItems} style={styles.half} contentContainerStyle={styles.narrow}>
          {t('stream.chooseItems')}
        </Button>
      </View>
    </Summary>
  );
}

export function WizardScheduleSummaryStep() {
  const liveId = useCreatedId();
  const chooseItems = useChooseItems(liveId);
  const title = useAppSelector(selectors.selectLiveroomName) ?? undefined;
  const date = useAppSelector(selectors.selectDateTime);
  const products = useSelectorFor(selectors.selectProductsToStream, liveId);
  const isUpdating = useAppSelector(liveUpdate.selectors.selectLoading);
  const isBusy = !!(useAppSelector(liveSchedule.selectors.selectLoading) || isUpdating);
  const [update, announce] = useActions([liveUpdate.creators.fetch, liveSchedule.creators.fetch]);

  const { navigate } = useNavigation();
  const beginVisit = useVisit();
  const schedule = () => {
    const getIsHere = beginVisit();
    const confirm = () => getIsHere() && navigate('StreamScheduled', { liveId });
    update({
      data: { liveId, products, title, scheduledOn: date?.getTime() },
      showErrorNotification: true,
      onSuccess: () =>
        announce({ data: { liveId }, showErrorNotification: true, onSuccess: confirm }),
    });
  };
  return (
    <Summary>
      <ScheduledDate date={date} />
      <WizardOutlineButton onPress={chooseItems}>{t('stream.chooseItems')}</WizardOutlineButton>
      <Button disabled={isBusy} isLoading={isBusy} onPress={schedule} style={styles.second}>
        {t('stream.scheduleLive')}
      </Button>
    </Summary>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: 25 },
  half: { flex: 1 },
  narrow: { paddingLeft: 4, paddingRight: 4 },
  second: { marginTop: 15 },
});
