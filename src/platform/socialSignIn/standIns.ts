import type { SocialProvider, SocialSignIn } from './types';

/**
 * Stands in for a service's own sign-in: the local service takes any proof for that of the one
 * person whom it knows there.
 */
const makeStandIn = <Proof>(name: string, proof: Proof): SocialProvider<Proof> => ({
  signIn: async onReturn => {
    // Loaded only now: few visits sign in this way.
    const { showActionSheet } = await import('../actionSheet');
    return new Promise(resolve =>
      showActionSheet(
        { options: [`Continue as ${name}@mivo.test`, 'Cancel'], cancelButtonIndex: 1 },
        choice => {
          if (choice === 0) {
            onReturn();
            resolve({ kind: 'proved', proof });
          } else {
            resolve({ kind: 'cancelled' });
          }
        },
      ),
    );
  },
  signOut: async () => {},
});

const makeTokenStandIn = (name: string) =>
  makeStandIn(name, { email: `${name}@mivo.test`, accessToken: 'local' });

export const socialSignIn: SocialSignIn = {
  apple: makeStandIn('apple', { code: 'local' }),
  google: makeTokenStandIn('google'),
  facebook: makeTokenStandIn('facebook'),
};
