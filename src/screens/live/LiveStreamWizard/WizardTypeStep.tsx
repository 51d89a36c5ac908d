import { StyleSheet } from 'react-native';
import { WizardOutlineButton } from '@/components/live/Wizard/WizardOutlineButton';
import { WizardStepFrame, WizardStepTitle } from '@/components/live/Wizard/WizardStepFrame';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { liveCreate } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { WizardNextButton } from './WizardNextButton';

/** Either choice begins a new run of the wizard. */
export function WizardTypeStep() {
  const getState = useGetState();
  const isCreating = !!useAppSelector(liveCreate.selectors.selectLoading);
  const [reset, setItems, setScheduled] = useActions([
    streamWizard.creators.reset,
    streamWizard.creators.setItemsToStream,
    streamWizard.creators.setScheduled,
  ]);
  const streamNow = () => {
    const state = getState();
    const atHome = order.selectors.selectAllItemsWithMe(state);
    reset();
    setItems([...new Set(closetItem.selectors.selectItemsToStream(state, atHome))]);
    setScheduled(false);
  };
  const schedule = () => {
    reset();
    setScheduled(true);
  };
  return (
    <WizardStepFrame>
      <WizardStepTitle />
      <WizardNextButton disabled={isCreating} onPress={streamNow}>
        {t('stream.streamNow')}
      </WizardNextButton>
      <WizardOutlineButton disabled={isCreating} onPress={schedule} style={styles.second}>
        {t('stream.scheduleStream')}
      </WizardOutlineButton>
    </WizardStepFrame>
  );
}

const styles = StyleSheet.create({ second: { marginTop: 16 } });
