import { act, fireEvent } from '@testing-library/react-native';
import { RefreshContext } from '@/hooks/shell/refresh';
import { feed } from '@/state/feed/feed';
import { referral } from '@/state/shell/referral';
import { openScreen } from '~/test/openScreen';
import { FeedNotices } from './FeedNotices';

const refresh = jest.fn();

const openNotices = async () => {
  const app = await openScreen(
    <RefreshContext value={refresh}>
      <FeedNotices />
    </RefreshContext>,
  );
  act(() => app.store.dispatch(referral.creators.setIsLoading(false)));
  const fetch = () =>
    act(() => app.store.dispatch(feed.creators.fetch({ data: { access: 'public' } })));
  return { ...app, fetch };
};

test('without a connection the customer can try again', async () => {
  const { store, findByText, getByTestId, queryByTestId } = await openNotices();
  expect(queryByTestId('feedError')).toBeNull();
  const fail = (data: unknown) =>
    act(() =>
      store.dispatch({ type: feed.types.SET_ERROR, payload: { data, groupKey: 'public' } }),
    );
  fail('NETWORK_ERROR');
  await findByText('No internet connection');
  fireEvent.press(getByTestId('feedErrorButton'));
  expect(refresh).toHaveBeenCalledTimes(1);
  fail({ code: 'F500' });
  await findByText('Something went wrong');
});

test('a feed without looks leads to people', async () => {
  const { service, fetch, opened, findByText, getByTestId } = await openNotices();
  service.answer('POST /api/v5/feed', { data: [] });
  fetch();
  await findByText('Looks by people you follow');
  fireEvent.press(getByTestId('feedNoContentButton'));
  expect(opened).toMatchObject([{ name: 'NewDiscover' }]);
});
