import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { Text } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { aCustomer } from '../service/builders/aCustomer';
import { eventually, startApp } from './startApp';

test('a signed-in customer is still signed in after a restart, and gone after signing out', async () => {
  const app = await startApp({ signedInAs: aCustomer({ totalCredits: 3 }) });
  expect(auth.selectors.selectTotalCredits(app.store.getState())).toBe('3.00');

  const reopened = await app.restart();
  expect(auth.selectors.selectTotalCredits(reopened.getState())).toBe('3.00');
  app.service.world.accounts.expireTokens();
  reopened.dispatch(credentials.creators.revalidateExpiresTs());
  reopened.dispatch(auth.creators.fetch());
  await eventually(() =>
    expect(app.service.requestsTo('GET /api/user/me/v2')[0]?.headers.authorization).toBeDefined(),
  );
  expect(app.service.requestsTo('POST /api/auth/token')).toHaveLength(1);

  reopened.dispatch(credentials.creators.clear());
  const again = await app.restart();
  expect(auth.selectors.selectIsAuthenticated(again.getState())).toBe(false);
});

const Name = () => createElement(Text, null, useAppSelector(auth.selectors.selectUsername));

test('components get the store from the wrapper', async () => {
  const { wrapper } = await startApp({ signedInAs: aCustomer({ username: 'mona' }) });
  render(createElement(Name), { wrapper }).getByText('mona');
});
