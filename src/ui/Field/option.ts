/** One of the values that a field offers. */
export type FormOption<Value> = {
  value: Value;
  label: string;
  /** Shown behind the label in a `SegmentedControl`. */
  subLabel?: string;
  /** Shown under the label in a `Choice`. */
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
