import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { isEquals } from '@/utils/equality';
import {
  createForm,
  type FieldState,
  type Form,
  type FormField,
  type FormOptions,
  type FormState,
} from './createForm';

/**
 * A form for as long as the screen lives. What draws a field is given the field, so only that is
 * drawn again when it changes:
 *
 *     const form = useForm({
 *       initialValues: { email: '' },
 *       rules: { email: EMAIL_BASE_VALIDATOR },
 *       onSubmit: ({ email }) => invite(email),
 *     });
 *     <Form>
 *       <FormTextField field={form.field('email')} />
 *     </Form>
 *     <SubmitButton form={form}>{t('invite.send')}</SubmitButton>
 */
export function useForm<Values extends object>(options: FormOptions<Values>): Form<Values> {
  const [form] = useState(() => createForm(options));
  form.configure(options);
  return form;
}

/** Starts the form afresh whenever its first values come out different: another step, a new record. */
export function useRefill<Values extends object>(form: Form<Values>, initialValues: Values) {
  useEffect(() => {
    if (!isEquals(form.getState().initialValues, initialValues)) {
      form.reset(initialValues);
    }
  }, [form, initialValues]);
}

export function useField<Value>(field: FormField<Value>): FieldState<Value> {
  return useSyncExternalStore(field.subscribe, field.get, field.get);
}

/** Reads one fact of a form, `state => state.isValid` for instance, and follows it. */
export function useFormState<Values extends object, Fact>(
  form: Pick<Form<Values>, 'getState' | 'subscribe'>,
  select: (state: FormState<Values>) => Fact,
): Fact {
  const read = () => select(form.getState());
  return useSyncExternalStore(form.subscribe, read, read);
}

/** Submits after every change, for forms without a button. */
export function useAutoSubmit<Values extends object>(form: Form<Values>) {
  const values = useFormState(form, state => state.values);
  const previous = useRef(values);
  useEffect(() => {
    if (values === previous.current) {
      return;
    }
    previous.current = values;
    if (form.getState().isDirty) {
      form.submit();
    }
  }, [form, values]);
}
