import { StyleSheet } from 'react-native';
import { useNextTapped } from '@/components/live/Wizard/tracking';
import { WizardOutlineButton } from '@/components/live/Wizard/WizardOutlineButton';
import { WizardStepFrame, WizardStepTitle } from '@/components/live/Wizard/WizardStepFrame';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { liveCreate } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';
import { STEPS } from '@/state/live/wizardSteps';
import { ThumbnailPreview } from './ThumbnailPreview';
import { useIsCurrentStep } from './useIsCurrentStep';
import { usePoster } from './usePoster';
import { WizardNextButton } from './WizardNextButton';

export function WizardThumbnailStep() {
  const { thumbnail, openCamera, openGallery } = usePoster();
  const isCreating = !!useAppSelector(liveCreate.selectors.selectLoading);
  const isCurrent = useIsCurrentStep(STEPS.THUMBNAIL);
  const setNextStep = useAction(streamWizard.creators.setNextStep);
  const trackNext = useNextTapped(STEPS.THUMBNAIL);
  const next = () => {
    setNextStep();
    trackNext();
  };
  return (
    <WizardStepFrame>
      <WizardStepTitle>{t('stream.addThumbnailTitle')}</WizardStepTitle>
      <ThumbnailPreview loading={isCreating} thumbnail={thumbnail} />
      <WizardOutlineButton disabled={isCreating} onPress={openCamera}>
        {t('stream.openCamera')}
      </WizardOutlineButton>
      <WizardOutlineButton disabled={isCreating} onPress={openGallery} style={styles.gallery}>
        {t('stream.uploadFromGallery')}
      </WizardOutlineButton>
      <WizardNextButton
        disabled={!thumbnail || isCreating}
        onPress={isCurrent ? next : undefined}
        style={styles.next}
      />
    </WizardStepFrame>
  );
}

const styles = StyleSheet.create({ gallery: { marginTop: 16 }, next: { marginTop: 30 } });
