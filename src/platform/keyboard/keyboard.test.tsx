import { render, screen } from '@testing-library/react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { makeMutable } from 'react-native-reanimated';
import { getAnimatedStyle } from '~/test/animatedStyle';
import { KeyboardAvoidingView } from '.';

test.each([
  [300, {}, 300],
  [300, { bottomInset: 34 }, 266],
  [0, { bottomInset: 34 }, 0],
  [300, { enabled: false }, 0],
])('under a keyboard of %i points, a view with %j keeps %i free', (keyboard, props, height) => {
  jest
    .mocked(useReanimatedKeyboardAnimation)
    .mockReturnValue({ height: makeMutable(-keyboard), progress: makeMutable(1) });
  render(<KeyboardAvoidingView {...props} />);
  expect(getAnimatedStyle(screen.getByTestId('keyboardSpace'))).toMatchObject({ height });
});
