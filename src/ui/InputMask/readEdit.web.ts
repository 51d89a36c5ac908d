import type { TextInputChangeEvent } from 'react-native';
import type { Edit } from './readEdit';

/** Only browsers tell which way was deleted. */
export const readEdit = ({ nativeEvent, target }: TextInputChangeEvent): Edit => {
  const { selectionEnd, value } = target as unknown as HTMLInputElement;
  const { inputType } = nativeEvent as unknown as InputEvent;
  return {
    caret: selectionEnd ?? value.length,
    isForward: inputType === 'deleteContentForward',
  };
};
