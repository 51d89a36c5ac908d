import { act, renderHook } from '@testing-library/react-native';
import { updateMe } from '@/state/account/updateMe';
import { aCustomer } from '../../../service/builders/aCustomer';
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
