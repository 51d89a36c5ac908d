import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { IS_ANDROID } from '@/config/build';
import { MODAL_ANIMATION_DURATION } from '@/config/layout';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { updateEmail } from '@/state/account/updateEmail';
import { useForm } from '@/ui/Form/useForm';
import { getErrorMessage } from '@/utils/errors';
import { EMAIL_BASE_VALIDATOR } from '@/utils/validators';
import { ChangeEmailForm } from './ChangeEmailForm';

const { selectData, selectError, selectLoading } = updateEmail.selectors;

/** Gives the account another address, which has to be confirmed then. */
export default function ChangeEmail() {
  const { goBack, navigate } = useNavigation();
  const [fetch, reset, fetchUser] = useActions([
    updateEmail.creators.fetch,
    updateEmail.creators.reset,
    auth.creators.fetch,
  ]);
  useUnmountEffect(reset);

  const email = useAppSelector(auth.selectors.selectEmail) ?? '';
  const form = useForm({
    initialValues: { email },
    rules: { email: EMAIL_BASE_VALIDATOR },
    onSubmit: values => {
      // A failure like the last one must show anew.
      reset();
      fetch({ data: values.email });
    },
  });

  const showFailure = useEvent((failure: unknown) =>
    form.setError('email', getErrorMessage(failure)),
  );
  const error = useAppSelector(selectError);
  useEffect(() => {
    if (error) {
      showFailure(error);
    }
  }, [error]);

  const answer = useAppSelector(selectData);
  useEffect(() => {
    if (!answer) {
      return;
    }
    if (answer.success) {
      goBack();
      navigate('NewVerifyEmail', { context: TRACKING_CONTEXT.MY_PROFILE });
      fetchUser();
    } else {
      showFailure(answer);
    }
    reset();
  }, [answer]);

  const input = useRef<TextInputInstance>(null);
  useEffect(() => {
    if (!IS_ANDROID) {
      return;
    }
    // The keyboard would stop the modal on its way in.
    const timer = setTimeout(() => input.current?.focus(), MODAL_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, []);

  return (
    <ChangeEmailForm
      form={form}
      inputRef={input}
      isLoading={useAppSelector(selectLoading) ?? false}
    />
  );
}
