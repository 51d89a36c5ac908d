import { login, register, registerApple } from '@/api/endpoints/account';
import { hashOf } from '../service/builders/ids';
import { startApp } from './startApp';

const byLink = { userFollowHash: hashOf('mira') };
const newcomer = { email: 'new@shop.test', username: 'newcomer', password: 'long enough' };

test.each([
  [
    'bea@mivo.test',
    () => login({ client_id: 'bea@mivo.test', client_secret: 'welcome1', ...byLink }),
  ],
  [newcomer.email, () => register({ ...newcomer, ...byLink })],
  ['apple@mivo.test', () => registerApple({ code: 'proof', ...byLink })],
])('%s comes by a follow link, and follows its owner', async (email, enter) => {
  const { world } = (await startApp()).service;
  const followers = world.social.followersOf('mira');
  followers.clear();
  world.social.followedBy(world.accounts.find(email)?.user._id ?? '').clear();
  await enter();
  expect([...followers]).toEqual([world.accounts.find(email)?.user._id]);
});

test('a new account takes the name that Apple gives, and no username that is taken', async () => {
  const { world } = (await startApp()).service;
  await registerApple({ code: 'proof', name: 'Ada', surname: 'Lane' });
  expect(world.accounts.find('apple@mivo.test')?.user).toMatchObject({
    name: 'Ada',
    surname: 'Lane',
  });
  expect(await register({ ...newcomer, username: 'apple_friend' })).toMatchObject({ status: 409 });
});
