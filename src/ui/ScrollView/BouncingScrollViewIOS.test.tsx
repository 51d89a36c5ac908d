import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { screenHeight } from '@/config/screen';
import { BouncingScrollViewIOS } from './BouncingScrollViewIOS';

const at = (y: number) => ({ nativeEvent: { contentOffset: { y } } });

test.each([
  ['down, to far below the top', 0, screenHeight, true],
  ['down, but not far', 0, 10, false],
  ['up, however far below the top', 2 * screenHeight, screenHeight, false],
])('whether it bounces after a drag %s', async (_name, from, to, bounces) => {
  const onEnd = jest.fn();
  render(<BouncingScrollViewIOS testID="content" onScrollEndDrag={onEnd} />);
  const content = () => screen.getByTestId('content');
  expect(content()).toHaveProp('bounces', false);

  fireEvent(content(), 'scrollBeginDrag', at(from));
  fireEvent(content(), 'scrollEndDrag', at(to));
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(content()).toHaveProp('bounces', bounces));
});
