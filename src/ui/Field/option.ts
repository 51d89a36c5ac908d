/** One of the values that a field offers. */
export type FormOption<Value> = {
  value: Value;
  label: string;
  /** A segment shows it behind the label. */
  subLabel?: string;
  /** A tile shows it under the label. */
  subtitle?: string;
};

/** One value, or with `multiple` a list of them in the order in which they were chosen. */
export type Selection<Value> =
  | { multiple?: false; value: Value | null | undefined; onChange: (value: Value) => void }
  | {
      multiple: true;
      value: readonly Value[] | null | undefined;
      onChange: (values: readonly Value[]) => void;
    };
