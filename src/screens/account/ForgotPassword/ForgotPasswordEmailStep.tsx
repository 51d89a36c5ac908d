import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { forgotPassword as requestEmail } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { EmailField } from '@/components/account/EmailField/EmailField';
import { EMAIL_INVALID_ERROR } from '@/config/formFields';
import { EMAIL_VALIDATOR } from '@/hooks/account/signIn/validators';
import { useVisit } from '@/hooks/core/send';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { VALIDATION_ERRORS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { forgotPassword } from '@/state/account/forgotPassword';
import { signIn } from '@/state/account/signIn';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useForm, useFormState } from '@/ui/Form/useForm';
import { IconSection } from '@/ui/IconSection/IconSection';
import { Info } from '@/ui/Text/Text';
import { getErrorMessage } from '@/utils/errors';

const trackTapped = (validationError: string) =>
  track(ACTION_NAMES.SEND_FORGOT_EMAIL_TAPPED, { validationError });

/** Takes the address that was typed at the sign-in. */
export function ForgotPasswordEmailStep({ goNext }: { goNext: () => void }) {
  useEffect(() => {
    track(ACTION_NAMES.FORGOT_PASSWORD_LOADED);
  }, []);
  const { show } = useNotification();
  const beginVisit = useVisit();
  const setValues = useAction(forgotPassword.creators.setValues);
  const typedBefore = useAppSelector(signIn.selectors.selectEmail);

  const form = useForm({
    initialValues: { email: typedBefore },
    rules: { email: EMAIL_VALIDATOR },
    validateOnMount: typedBefore !== '',
    onSubmit: async values => {
      const body = { email: values.email.toLowerCase() };
      const getIsHere = beginVisit();
      const response = await requestEmail(body);
      if (!getIsHere()) {
        return;
      }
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
