import { act, renderHook } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import { aCustomer } from '../../../service/builders/aCustomer';
import { hold } from '../../../test/hold';
import { eventually, startApp } from '../../../test/startApp';
import { useOnUpdateMeEffect, useUpdateMe } from './updateMe';

test('only a change that the server has taken is told', async () => {
  const { store, service, wrapper } = await startApp({ signedInAs: aCustomer() });
  const onUpdate = jest.fn();
  const { result } = renderHook(
    () => {
      useOnUpdateMeEffect(onUpdate);
      return useUpdateMe();
    },
    { wrapper },
  );
  const change = async () => {
    act(() => result.current({ surname: 'Lane' }));
    await eventually(() => expect(updateMe.selectors.selectLoading(store.getState())).toBe(false));
  };

  service.answer('PUT /api/user/me/v2', { status: 400, body: { code: 'X' }, times: 1 });
  await change();
  expect(onUpdate).not.toHaveBeenCalled();
  await change();
  expect(onUpdate).toHaveBeenCalledTimes(1);
});

test('a change that the server took shows, though the one that overtook it was refused', async () => {
  const { store, service, wrapper } = await startApp({ signedInAs: aCustomer({ name: 'Ada' }) });
  const { result } = renderHook(useUpdateMe, { wrapper });
  const route = 'PUT /api/user/me/v2';
  const takeFirst = hold({ service }, route);
  act(() => result.current({ name: 'Eva' }));
  await eventually(() => expect(service.requestsTo(route)).toHaveLength(1));
  const answerSecond = hold({ service }, route);
  act(() => result.current({ surname: 'Lane' }));
  takeFirst();
  answerSecond({ status: 400, body: { code: 'X' } });
  await eventually(() => expect(auth.selectors.selectName(store.getState())).toBe('Eva'));
});
