import { useEffect } from 'react';
import { login, resetPassword } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { LOGIN_AUTH_TYPE } from '@/hooks/account/session/constants';
import { useAuth } from '@/hooks/account/session/useAuth';
import { NEW_PASSWORD_VALIDATOR } from '@/hooks/account/signIn/validators';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useVisit } from '@/hooks/core/send';
import { useAppSelector } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { forgotPassword } from '@/state/account/forgotPassword';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useForm, useFormState } from '@/ui/Form/useForm';
import { IconSection } from '@/ui/IconSection/IconSection';
import { PasswordInput } from '@/ui/TextInput/PasswordInput';
import { getErrorMessage } from '@/utils/errors';

/** Takes the new password, and signs in with it if the app still knows the e-mail address. */
export function ResetPasswordStep() {
  const { goBack, navigate } = useNavigation();
  const { show } = useNotification();
  const beginVisit = useVisit();
  const token = useNavigationParam('ForgotPassword', 'token') ?? '';
  const { email } = useAppSelector(forgotPassword.selectors.selectValues);
  const authenticate = useAuth({ type: LOGIN_AUTH_TYPE });

  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  useEffect(() => {
    if (isAuthenticated) {
      goBack();
    }
  }, [isAuthenticated]);

  const form = useForm({
    initialValues: { password: '' },
    rules: { password: NEW_PASSWORD_VALIDATOR },
    onSubmit: async ({ password }) => {
      const getIsHere = beginVisit();
      const response = await resetPassword({ password, token });
      if (!getIsHere()) {
        return;
      }
      if (!getIsResponseOk(response)) {
        show({ title: getErrorMessage(response, t('resetPassword.error')) });
      } else if (email) {
        await authenticate({
          request: login,
          values: { client_id: email, client_secret: password },
        });
      } else {
        navigate('SignIn');
      }
    },
  });
  const isReady = useFormState(form, ({ isDirty, isValid }) => isDirty && isValid);

  return (
    <>
      <IconSection title={t('resetPassword.title')} />
      <Form>
        <DarkField label={t('resetPassword.password')}>
          <FormTextField
            field={form.field('password')}
            Component={PasswordInput}
            autoComplete="new-password"
          />
        </DarkField>
      </Form>
      <SubmitButton
        form={form}
        type={isReady ? 'primary' : 'dimmedDarkDisabled'}
        fullyDisabled={!isReady}
      >
        {t('resetPassword.submit')}
      </SubmitButton>
    </>
  );
}
