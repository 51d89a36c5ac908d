import { Keyboard } from 'react-native';
import { t } from '@/i18n/t';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { diff } from '@/utils/equality';
import type { Form } from './createForm';
import { useFormState } from './useForm';

/** The profile's fields that are changed by a flow of their own. */
const CONTACT_FIELDS = ['phoneNumber', 'email'];

type Props<Values extends object> = {
  form: Form<Values>;
  title?: string;
  /** Fields whose change is no reason to save. */
  omitValues?: readonly string[];
  isDisabled?: boolean;
  isLoading?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

/** For the header of a form. It takes presses only while there is a change that may be sent. */
export function FormSaveButton<Values extends object>({
  form,
  title = t('save'),
  omitValues = CONTACT_FIELDS,
  isDisabled = false,
  isLoading = false,
  ...button
}: Props<Values>) {
  const isReady = useFormState(
    form,
    ({ values, initialValues, isValid, validating, status }) =>
      isValid &&
      !status.isInvalid &&
      !Object.values(validating).some(Boolean) &&
      Object.keys(diff(values, initialValues)).some(name => !omitValues.includes(name)),
  );
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  return (
    <HeaderTextButton
      {...button}
      disabled={isDisabled || !isReady}
      isLoading={isLoading || isSubmitting}
      onPress={() => {
        Keyboard.dismiss();
        form.submit();
      }}
    >
      {title}
    </HeaderTextButton>
  );
}
