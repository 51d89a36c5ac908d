import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { confirmEmail } from '@/api/endpoints/account';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { navigate, navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { aCustomer } from '~/service/builders/aCustomer';
import { Blank } from '~/test/navigation';
import { eventually, startApp } from '~/test/startApp';
import NewVerifyEmail from '.';

const Stack = createNativeStackNavigator();
const getOpenRoutes = () => navigator.getRootState()?.routes.map(({ name }) => name);

test.each([
  [TRACKING_CONTEXT.MY_PROFILE, ['Feed']],
  [TRACKING_CONTEXT.ORDERS_PAGE, ['Feed', 'Wizard']],
])('opened from "%s", it closes once the e-mail is verified', async (context, routes) => {
  const ada = aCustomer({ email: 'ada@shop.test', emailVerified: false });
  const { store, service, wrapper } = await startApp({ signedInAs: ada });
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Feed" component={Blank} />
        <Stack.Screen name="Wizard" component={Blank} />
        <Stack.Screen name="NewVerifyEmail" component={NewVerifyEmail} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper },
  );
  await act(async () => navigate('NewVerifyEmail', { context }));
  await eventually(() => expect(auth.selectors.selectLoading(store.getState())).toBeFalsy());
  expect(getOpenRoutes()).toEqual(['Feed', 'NewVerifyEmail']);

  service.world.outbox.send({ to: ada.email, text: '', code: 'code' });
  await confirmEmail('code');
  // As when the socket tells of it, or the customer comes back from the mail app.
  act(() => store.dispatch(auth.creators.fetch()));
  await eventually(() => expect(getOpenRoutes()).toEqual(routes));
});
