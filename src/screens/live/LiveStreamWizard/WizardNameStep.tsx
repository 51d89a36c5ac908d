import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNextTapped } from '@/components/live/Wizard/tracking';
import { WizardStepFrame, WizardStepTitle } from '@/components/live/Wizard/WizardStepFrame';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { streamWizard } from '@/state/live/streamWizard';
import { STEPS } from '@/state/live/wizardSteps';
import { Input } from '@/ui/TextInput/Input';
import { useIsCurrentStep } from './useIsCurrentStep';
import { WizardNextButton } from './WizardNextButton';

const MAX_LENGTH = 40;

export function WizardNameStep() {
  const [text, setText] = useState('');
  const storedName = useAppSelector(streamWizard.selectors.selectLiveroomName);
  const isCurrent = useIsCurrentStep(STEPS.NAME);
  const setName = useAction(streamWizard.creators.setLiveroomName);
  const trackNext = useNextTapped(STEPS.NAME);
  useEffect(() => {
    if (storedName && isCurrent) {
      setText(storedName);
    }
  }, [storedName, isCurrent]);
  const next = () => {
    if (text && isCurrent) {
      trackNext();
      setName(text);
    }
  };
  return (
    <WizardStepFrame>
      <WizardStepTitle>{t('stream.nameLiveRoomTitle')}</WizardStepTitle>
      <Input
        value={text}
        onChangeText={setText}
        autoCorrect
        autoCapitalize="sentences"
        maxLength={MAX_LENGTH}
        placeholder={t('stream.nameInputPlaceholder')}
        accessibilityLabel={t('stream.nameInputPlaceholder')}
        returnKeyType="next"
        onSubmitEditing={next}
      />
      <WizardNextButton disabled={!text} onPress={next} style={styles.next} />
    </WizardStepFrame>
  );
}

const styles = StyleSheet.create({ next: { marginTop: 30 } });
