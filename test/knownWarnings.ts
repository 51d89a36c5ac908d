/** Routes take callbacks by design, and the navigation's state is never stored. */
export const CALLBACK_IN_PARAMS = 'Non-serializable values were found in the navigation state';
