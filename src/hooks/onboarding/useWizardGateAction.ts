import { useDispatch } from 'react-redux';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import type { WizardStep } from '@/state/account/wizardSteps';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { modal } from '@/state/shell/modal';

const { selectIsCompleted, selectWizardSteps } = wizardCompletion;

/**
 * For what needs a verified e-mail and these steps of the wizard (all, when none are named). Who
 * lacks either is asked for it instead, under this title.
 */
export const useWizardGateAction = <Args extends unknown[]>(
  run: (...args: Args) => void,
  steps?: readonly WizardStep[],
  title?: string,
) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  return useEvent((...args: Args) => {
    const state = getState();
    if (!auth.selectors.selectIsEmailVerified(state)) {
      navigate('NewVerifyEmail', { context: TRACKING_CONTEXT.MY_PROFILE });
    } else if (selectIsCompleted(state, steps ?? selectWizardSteps(state))) {
      run(...args);
    } else {
      dispatch(modal.creators.open({ routeName: 'WizardPrompt', params: { title } }));
    }
  });
};
