import { act, renderHook } from '@testing-library/react-native';
import { navigate } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { vote } from '@/state/feed/vote';
import { appReview } from '@/state/shell/appReview';
import { aCustomer } from '~/service/builders/aCustomer';
import { startApp } from '~/test/startApp';
import { useRateAppOnVote } from './appReview';

jest.mock('@/routes/service', () => ({
  ...jest.requireActual('@/routes/service'),
  navigate: jest.fn(),
}));

test('after 50 votes a customer is asked for a review; a guest not before the sign-in', async () => {
  const { store, service, wrapper } = await startApp();
  renderHook(useRateAppOnVote, { wrapper });
  const pass = () => act(() => new Promise(resolve => setTimeout(resolve, 20)));
  const getLastOpen = () => appReview.selectors.selectState(store.getState()).lastOpen;
  act(() => {
    for (let i = 0; i < 50; i++) {
      store.dispatch(vote.creators.vote({ id: `p${i}`, direction: 'right' } as never));
    }
  });
  await pass();
  expect(getLastOpen()).toBe(0);
  expect(navigate).not.toHaveBeenCalled();

  act(() => {
    const { accounts } = service.world;
    const account = accounts.add(aCustomer());
    store.dispatch(credentials.creators.setCredentials(accounts.issue(account)));
    store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user: account.user } } });
  });
  await pass();
  expect(navigate).toHaveBeenCalledWith('RateApp');
  expect(getLastOpen()).toBeGreaterThan(0);
});
