/** Answers true when the press is dealt with. The listener that was added last is asked first. */
export type OnBackPress = () => boolean;

/** Listens to the back button until the returned function is called. */
export type ListenToBackPress = (onPress: OnBackPress) => () => void;
