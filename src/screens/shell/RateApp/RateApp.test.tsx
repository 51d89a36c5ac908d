import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { askForReview } from '@/platform/storeReview';
import { appReview } from '@/state/shell/appReview';
import { createAppStore } from '@/state/store';
import RateApp from '.';

const mockGoBack = jest.fn();

jest.mock('@/platform/storeReview', () => ({ askForReview: jest.fn() }));
jest.mock('@/hooks/core/navigation', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ goBack: mockGoBack }),
}));

test('the store is asked once, and its failure counts as asked too', async () => {
  jest.mocked(askForReview).mockRejectedValue(new Error('no store'));
  const store = createAppStore({ slices: [appReview] });
  render(
    <Provider store={store}>
      <RateApp />
    </Provider>,
  );
  await act(async () => {
    fireEvent.press(screen.getByText('Review now'));
    fireEvent.press(screen.getByText('Review now'));
  });
  expect(askForReview).toHaveBeenCalledTimes(1);
  expect(appReview.selectors.selectState(store.getState()).isNativeReviewOpened).toBe(true);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
