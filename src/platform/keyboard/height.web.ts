/** A browser's keyboard covers nothing that the app would have to move. */
export const useKeyboardHeight = () => 0;
