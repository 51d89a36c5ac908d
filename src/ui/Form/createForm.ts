import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { isEquals } from '@/utils/equality';

/** What is wrong with a value, or nothing. */
type Complaint = string | undefined;
type Rule<Value, Values> = (value: Value, values: Values) => Complaint | Promise<Complaint>;

type FormErrors<Values> = { readonly [Name in keyof Values]?: string };
type FormFlags<Values> = { readonly [Name in keyof Values]?: boolean };

export type FormOptions<Values extends object> = {
  readonly initialValues: Values;
  /**
   * What each field must hold. The rules run after each change, when a field is left and on submit.
   * One that takes time (it answers with a promise) is spared while other fields change.
   */
  readonly rules?: { readonly [Name in keyof Values]?: Rule<Values[Name], Values> };
  /** Gets values that pass every rule. The form counts as submitting until it is done. */
  readonly onSubmit: (values: Values, form: Form<Values>) => unknown;
  /** A submit was stopped by these errors. */
  readonly onInvalid?: (errors: FormErrors<Values>, values: Values) => void;
  /** Run the rules when the form opens, too. Until they have run, a form counts as valid. */
  readonly validateOnMount?: boolean;
  /** Fields that show their errors from the start. */
  readonly initialTouched?: FormFlags<Values>;
};

export type FormState<Values> = {
  readonly values: Values;
  readonly initialValues: Values;
  readonly errors: FormErrors<Values>;
  /** The fields that the customer has left, or tried to submit. Only these show their errors. */
  readonly touched: FormFlags<Values>;
  /** The fields whose rule is still at work. */
  readonly validating: FormFlags<Values>;
  /** What a screen wants to know about its form and is no value of it. */
  readonly status: { readonly [name: string]: string | boolean | null | undefined };
  readonly isSubmitting: boolean;
  readonly isValid: boolean;
  /** Some value differs from its first one. */
  readonly isDirty: boolean;
};

export type FieldState<Value> = {
  readonly value: Value;
  readonly initialValue: Value;
  readonly error: string | undefined;
  readonly touched: boolean;
  readonly isValidating: boolean;
};

/** One field, whatever else its form holds. */
export type FormField<Value> = {
  readonly name: string;
  get(): FieldState<Value>;
  set(value: Value): void;
  touch(): void;
  subscribe(listener: () => void): () => void;
};

export type Form<Values extends object> = {
  getState(): FormState<Values>;
  subscribe(listener: () => void): () => void;
  /** The same object each time, for what draws the field. */
  field<Name extends keyof Values & string>(name: Name): FormField<Values[Name]>;
  /** Changes these fields and leaves the others as they are. */
  setValues(changes: Partial<Values>): void;
  /** Shows an error that the rules can't find, such as a server's, until the field changes. */
  setError(name: keyof Values & string, message: string | undefined): void;
  /** The field shows its error from now on, as if the customer had left it. */
  touch(name: keyof Values & string): void;
  setStatus(changes: FormState<Values>['status']): void;
  /** Shows every error there is, or hands the values to `onSubmit`. */
  submit(): Promise<void>;
  /** Starts afresh, with other first values if they are given. */
  reset(initialValues?: Values): void;
  /** From now on these rules and handlers hold. */
  configure(options: FormOptions<Values>): void;
};

/** A form's values and errors, apart from what draws them. */
export function createForm<Values extends object>(firstOptions: FormOptions<Values>): Form<Values> {
  type Name = keyof Values & string;
  type Changes = Partial<FormState<Values>>;

  let options = firstOptions;
  let submits = 0;
  const listeners = new Set<() => void>();
  const fields = new Map<string, unknown>();
  /** The number of each field's newest validation. The outcome of an older one is ignored. */
  const checks = new Map<Name, number>();
  const slowRules = new Set<Name>();
  const foreignErrors = new Map<Name, string>();

  const makeState = (initialValues: Values): FormState<Values> => ({
    values: initialValues,
    initialValues,
    errors: {},
    touched: options.initialTouched ?? {},
    validating: {},
    status: {},
    isSubmitting: submits > 0,
    isValid: true,
    isDirty: false,
  });
  let state = makeState(options.initialValues);

  function update(changes: Changes) {
    const next = { ...state, ...changes };
    const names = Object.keys({ ...next.initialValues, ...next.values }) as Name[];
    state = {
      ...next,
      isValid: Object.values(next.errors).every(error => !error),
      isDirty: names.some(name => !isEquals(next.values[name], next.initialValues[name])),
    };
    for (const listener of [...listeners]) {
      listener();
    }
  }

  const allRules = () => Object.keys(options.rules ?? {}) as Name[];
  const quickRules = () => allRules().filter(name => !slowRules.has(name));

  /**
   * Runs these fields' rules on the values as the changes leave them. What is known at once comes
   * in the same render as the changes. Answers whether these very values pass.
   */
  async function check(names: readonly Name[], changes: Changes): Promise<boolean> {
    const { values } = { ...state, ...changes };
    let { errors, validating } = { ...state, ...changes };
    const complaints = names.map(name => {
      const number = (checks.get(name) ?? 0) + 1;
      checks.set(name, number);
      const complaint = options.rules?.[name]?.(values[name], values);
      validating = { ...validating, [name]: complaint instanceof Promise };
      if (!(complaint instanceof Promise)) {
        errors = { ...errors, [name]: foreignErrors.get(name) ?? complaint };
        return complaint;
      }
      slowRules.add(name);
      return complaint.catch(reportBrokenRule).then(answer => {
        if (checks.get(name) === number) {
          update({
            errors: { ...state.errors, [name]: foreignErrors.get(name) ?? answer },
            validating: { ...state.validating, [name]: false },
          });
        }
        return answer;
      });
    });
    update({ ...changes, errors, validating });
    return (await Promise.all(complaints)).every(complaint => !complaint);
  }

  const form: Form<Values> = {
    getState: () => state,

    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    field<FieldName extends Name>(name: FieldName) {
      type Value = Values[FieldName];
      const known = fields.get(name) as FormField<Value> | undefined;
      if (known) {
        return known;
      }
      let last: FieldState<Value> | undefined;
      const field: FormField<Value> = {
        name,
        subscribe: form.subscribe,
        get() {
          const next: FieldState<Value> = {
            value: state.values[name],
            initialValue: state.initialValues[name],
            error: state.errors[name],
            touched: state.touched[name] ?? false,
            isValidating: state.validating[name] ?? false,
          };
          last = last && isShallowEqual(last, next) ? last : next;
          return last;
        },
        set: value => form.setValues({ [name]: value } as unknown as Partial<Values>),
        touch: () => form.touch(name),
      };
      fields.set(name, field);
      return field;
    },

    setValues(changes) {
      const changed = (Object.keys(changes) as Name[]).filter(
        name => !Object.is(changes[name], state.values[name]),
      );
      if (changed.length === 0) {
        return;
      }
      let { errors } = state;
      for (const name of changed) {
        foreignErrors.delete(name);
        errors = { ...errors, [name]: undefined };
      }
      check(
        allRules().filter(name => changed.includes(name) || !slowRules.has(name)),
        { values: { ...state.values, ...changes }, errors },
      );
    },

    setError(name, message) {
      if (message) {
        foreignErrors.set(name, message);
      } else {
        foreignErrors.delete(name);
      }
      update({ errors: { ...state.errors, [name]: message } });
    },

    touch(name) {
      check(quickRules(), { touched: { ...state.touched, [name]: true } });
    },

    setStatus(changes) {
      update({ status: { ...state.status, ...changes } });
    },

    async submit() {
      const { values } = state;
      const names = [...Object.keys(values), ...allRules()];
      const touched = Object.fromEntries(names.map(name => [name, true])) as FormFlags<Values>;
      foreignErrors.clear();
      submits += 1;
      try {
        const isValid = await check(allRules(), { touched, errors: {}, isSubmitting: true });
        if (isValid) {
          await options.onSubmit(values, form);
        } else {
          options.onInvalid?.(state.errors, values);
        }
      } finally {
        submits -= 1;
        update({ isSubmitting: submits > 0 });
      }
    },

    reset(initialValues = state.initialValues) {
      // Outdates the validations that still run on the old values.
      for (const [name, number] of checks) {
        checks.set(name, number + 1);
      }
      foreignErrors.clear();
      if (options.validateOnMount) {
        check(allRules(), makeState(initialValues));
      } else {
        update(makeState(initialValues));
      }
    },

    configure(next) {
      options = next;
    },
  };

  if (options.validateOnMount) {
    check(allRules(), {});
  }
  return form;
}

/** A validation that threw does not count as passed. */
function reportBrokenRule(error: unknown): Complaint {
  captureException(error);
  return t('defaultError');
}

function isShallowEqual<Fields extends object>(a: Fields, b: Fields) {
  return (Object.keys(a) as (keyof Fields)[]).every(key => Object.is(a[key], b[key]));
}
