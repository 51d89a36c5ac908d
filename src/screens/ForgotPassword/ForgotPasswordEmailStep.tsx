import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { forgotPassword as requestEmail } from '@/api/endpoints/auth';
import { getIsResponseOk } from '@/api/responses';
import { EmailField } from '@/components/EmailField/EmailField';
import { DarkField } from '@/components/Field/Field';
import { Form } from '@/components/Form/Form';
import { SubmitButton } from '@/components/Form/SubmitButton';
import { IconSection } from '@/components/IconSection/IconSection';
import { Info } from '@/components/Text/Text';
import { EMAIL_INVALID_ERROR } from '@/config/formFields';
import { useForm, useFormState } from '@/hooks/forms/useForm';
import { useNotification } from '@/hooks/notices';
import { EMAIL_VALIDATOR } from '@/hooks/signIn/validators';
import { useAction, useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { VALIDATION_ERRORS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { forgotPassword } from '@/state/account/forgotPassword';
import { signIn } from '@/state/account/signIn';
import { getErrorMessage } from '@/utils/errors';

const trackTapped = (validationError: string) =>
  track(ACTION_NAMES.SEND_FORGOT_EMAIL_TAPPED, { validationError });

/** Takes the address that was typed at the sign-in. */
export function ForgotPasswordEmailStep({ goNext }: { goNext: () => void }) {
  useEffect(() => {
    track(ACTION_NAMES.FORGOT_PASSWORD_LOADED);
  }, []);
  const { show } = useNotification();
  const setValues = useAction(forgotPassword.creators.setValues);
  const typedBefore = useAppSelector(signIn.selectors.selectEmail);

  const form = useForm({
    initialValues: { email: typedBefore },
    rules: { email: EMAIL_VALIDATOR },
    validateOnMount: typedBefore !== '',
    onSubmit: async values => {
      const body = { email: values.email.toLowerCase() };
      const response = await requestEmail(body);
      if (getIsResponseOk(response)) {
        trackTapped(VALIDATION_ERRORS.NONE);
        track(ACTION_NAMES.FORGOT_PASSWORD_EMAIL_SENT);
        setValues(body);
        goNext();
      } else {
        trackTapped(VALIDATION_ERRORS.DOESNT_EXIST);
        show({ title: getErrorMessage(response, t('forgotPassword.error')) });
      }
    },
    onInvalid: ({ email }) =>
      trackTapped(
        email === EMAIL_INVALID_ERROR ? VALIDATION_ERRORS.INVALID : VALIDATION_ERRORS.NOT_FILLED,
      ),
  });
  const isValid = useFormState(form, state => state.isValid);

  return (
    <>
      <IconSection title={t('forgotPassword.title')} />
      <Form>
        <DarkField label={t('forgotPassword.email')}>
          <EmailField field={form.field('email')} />
        </DarkField>
      </Form>
      <Info style={styles.note}>{t('forgotPassword.note')}</Info>
      <SubmitButton
        form={form}
        type={isValid ? 'primary' : 'dimmedDarkDisabled'}
        fullyDisabled={!isValid}
      >
        {t('forgotPassword.submit')}
      </SubmitButton>
    </>
  );
}

const styles = StyleSheet.create({ note: { marginBottom: 24 } });
