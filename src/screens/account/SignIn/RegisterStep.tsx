import { Keyboard } from 'react-native';
import { register } from '@/api/endpoints/account';
import { UsernameInput } from '@/components/account/UsernameInput/UsernameInput';
import { signUpInitialValues } from '@/config/formFields';
import { REGISTER_AUTH_TYPE } from '@/hooks/account/session/constants';
import { useAuthTracking } from '@/hooks/account/session/tracking';
import { useAuth } from '@/hooks/account/session/useAuth';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { reflow } from '@/i18n/reflow';
import { t } from '@/i18n/t';
import { checkUsername } from '@/state/account/checkUsername';
import { STEPS, type Step, signIn } from '@/state/account/signIn';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { useForm } from '@/ui/Form/useForm';
import { StepTitle } from '@/ui/StepTitle/StepTitle';
import { USERNAME_VALIDATOR } from '@/utils/validators';
import { useAuthReferrals } from './useAuthReferrals';

const { selectIsUsernameAllowed, selectLoading } = checkUsername.selectors;

/** A username is all that a new account still lacks. */
export function RegisterStep({ mivoStep }: { mivoStep: Step }) {
  const getState = useGetState();
  useAuthReferrals({ context: useNavigationParam('SignIn', 'context') });
  const { trackCreateTapped } = useAuthTracking({ type: REGISTER_AUTH_TYPE });
  const authenticate = useAuth({ type: REGISTER_AUTH_TYPE });

  const form = useForm({
    initialValues: signUpInitialValues,
    rules: { username: USERNAME_VALIDATOR },
    onSubmit: ({ username }) => {
      const { client_id: email, client_secret: password } = signIn.selectors.selectState(
        getState(),
      );
      return authenticate({ request: register, values: { username, email, password } });
    },
    onInvalid: (errors, values) => trackCreateTapped({ values, errors }),
  });

  const isReady = useAppSelector(state => selectIsUsernameAllowed(state) && !selectLoading(state));
  // Debounced once for the button and the return key: using both must not register twice.
  const submit = useDebounceCallback(() => {
    Keyboard.dismiss();
    form.submit();
  }, [form]);

  return (
    <>
      <StepTitle>{reflow(t('register.chooseUsername'))}</StepTitle>
      <Form>
        <DarkField label={t('register.username')}>
          <UsernameInput
            form={form}
            field={form.field('username')}
            disabled={mivoStep !== STEPS.REGISTER}
            submitBehavior="submit"
            onSubmitEditing={() => isReady && submit()}
            hasResetButton
            hasValidTick
            testID={ACCESSIBILITY.SignUpUsername}
          />
        </DarkField>
      </Form>
      <Button size="large" disabled={!isReady} onPress={submit} testID={ACCESSIBILITY.SignUpButton}>
        {t('register.submit')}
      </Button>
    </>
  );
}
