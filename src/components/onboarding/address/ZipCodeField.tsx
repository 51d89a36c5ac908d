import { useContext, useEffect, useState } from 'react';
import { fetchCity } from '@/api/endpoints/shell';
import type { CityAnswer } from '@/api/records/shell';
import { type ApiResponse, getApiError, getIsRefused, getIsResponseOk } from '@/api/responses';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import type { Form } from '@/ui/Form/createForm';
import { FormContext } from '@/ui/Form/Form';
import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';
import { useField, useFormState } from '@/ui/Form/useForm';
import { toText } from '@/utils/fields';
import { LENGTH_ZIP_CODE, ZIP_CODE_REGEX } from '@/utils/validators';

type Props<Values extends object> = FormTextFieldProps & {
  /**
   * Its status has `isInvalid` until the ZIP code's city is known, so that no address is saved with
   * the city of another, and `zipError` when there is no such code or no answer.
   */
  form: Form<Values>;
  cityField: FormTextFieldProps['field'];
  stateField: FormTextFieldProps['field'];
  /** Focuses the next field when the lookup has filled in another city or state. */
  autoFocusNext?: boolean;
  /** With false, the code that the form starts with is not looked up. */
  checkOnMount?: boolean;
};

/** Milliseconds until a lookup without an answer is tried again. */
const RETRY_DELAY = 3000;

/** A ZIP code, which fills in its city and state. */
export function ZipCodeField<Values extends object>({
  form,
  cityField,
  stateField,
  autoFocusNext = false,
  checkOnMount = true,
  hasResetButton = false,
  RightIcon,
  ...input
}: Props<Values>) {
  const { field } = input;
  const zipCode = useField(field).value ?? '';
  const zipError = toText(useFormState(form, ({ status }) => status.zipError));
  const order = useContext(FormContext)?.order;
  const [isLoading, setIsLoading] = useState(false);

  const takeAnswer = useEvent((response: ApiResponse<CityAnswer>, isRetry: boolean) => {
    setIsLoading(false);
    if (!getIsResponseOk(response)) {
      form.setStatus({
        zipError: getIsRefused(response)
          ? t('form.inputInvalid', { inputName: 'zip code' })
          : getApiError(response).title,
      });
      return;
    }
    form.setStatus({ zipError: null, isInvalid: false });
    const city = response.data.address?.city ?? cityField.get().value;
    const state = response.data.address?.state ?? stateField.get().value;
    if (city === cityField.get().value && state === stateField.get().value) {
      return;
    }
    cityField.set(city);
    stateField.set(state);
    // Long after the code was typed, no keyboard should come up by itself.
    if (autoFocusNext && !isRetry) {
      order?.moveOn(field.name);
    }
  });

  useEffect(() => {
    const { touched, initialValue } = field.get();
    if (!checkOnMount && !touched && zipCode === (initialValue ?? '')) {
      return;
    }
    const isComplete = ZIP_CODE_REGEX.test(zipCode);
    form.setStatus({ zipError: null, isInvalid: isComplete });
    field.touch();
    setIsLoading(isComplete);
    if (!isComplete) {
      return;
    }
    // The answer for a code that has been changed since would name the wrong city.
    let isCurrent = true;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const lookUp = async (isRetry: boolean) => {
      const response = await fetchCity(zipCode);
      if (!isCurrent) {
        return;
      }
      takeAnswer(response, isRetry);
      if (!getIsResponseOk(response) && !getIsRefused(response)) {
        retry = setTimeout(lookUp, RETRY_DELAY, true);
      }
    };
    void lookUp(false);
    return () => {
      isCurrent = false;
      clearTimeout(retry);
    };
  }, [form, field, zipCode, checkOnMount]);

  return (
    <FormTextField
      keyboardType="number-pad"
      autoComplete="postal-code"
      maxLength={LENGTH_ZIP_CODE}
      subError={zipError}
      hasLoader={isLoading}
      hasResetButton={hasResetButton}
      RightIcon={zipError || isLoading ? undefined : RightIcon}
      {...input}
    />
  );
}
