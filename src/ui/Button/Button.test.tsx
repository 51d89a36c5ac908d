import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';

const label = 'Save';

test.each([
  [{}, 'pressed'],
  [{ isLoading: true }, 'refused'],
  [{ disabled: true }, 'refused'],
  [{ fullyDisabled: true }, 'deaf'],
])('a press on a button with %j is %s', (props, expected) => {
  const heard: string[] = [];
  render(
    <Button
      {...props}
      onPress={() => heard.push('pressed')}
      onPressDisabled={() => heard.push('refused')}
    >
      {label}
    </Button>,
  );
  fireEvent.press(screen.getByText('Save'));
  expect(heard[0] ?? 'deaf').toBe(expected);
});
