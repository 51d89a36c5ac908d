type ActionSheet = {
  options: readonly string[];
  /** The option that leaves; closing the sheet chooses it too. */
  cancelButtonIndex: number;
  /** The option that can't be undone. */
  destructiveButtonIndex?: number;
};

/** Asks the customer to choose. `onSelect` gets the index of the choice. */
export type ShowActionSheet = (sheet: ActionSheet, onSelect: (index: number) => void) => void;
