/*
 * Turns the steps of signing in, registering and signing out into analytics events. The hook binds
 * the route's `context`, the provider and the attempt's `type` into a set of functions, which its
 * caller runs as the attempt goes on. Success takes the long way: it resets the analytics
 * identity, identifies the customer and then sends the events, while a failure sends its events
 * straight away. Referral data is read from the store at the moment of sending, so a link opened
 * after the render still counts.
 */
import { useMemo } from 'react';
import type { AuthUserRecord, TokenAnswer } from '@/api/records/account';
import type { ApiResponse } from '@/api/responses';
import { useRouteParams } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { USER_STATUS } from '@/platform/analytics/eventValues';
import { identify, reset, track } from '@/platform/analytics/track';
import { trackHelpers } from '@/platform/analytics/trackHelpers';
import {
  type AuthType,
  DEFAULT_PROVIDER,
  LOGIN_AUTH_TYPE,
  type Provider,
  REGISTER_AUTH_TYPE,
} from './constants';
import { getReferralProperties } from './referral';

const platform = 'app';

/** What the customer typed, or the provider told of them. */
export type SignInValues = {
  email?: string;
  /** The e-mail, under the name that the token request gives it. */
  client_id?: string;
  username?: string;
};

type Attempt = { network?: Provider; type: AuthType };

export const useAuthTracking = ({ network = DEFAULT_PROVIDER, type }: Attempt) => {
  const { context } = useRouteParams() ?? {};
  const getState = useGetState();

  // The functions stay the same until `context`, `getState`, `network` or `type` changes, so a
  // callback that depends on them, as the one in `useAuth`, is not made anew at each render.
  return useMemo(() => {
    const trackCreateTapped = ({
      values = {},
      error,
      errors,
    }: {
      values?: SignInValues;
      error?: string;
      /** The form's message for each field that has one. */
      errors?: Readonly<Record<string, string | undefined>>;
    }) =>
      track(ACTION_NAMES.CREATE_ACCOUNT_TAPPED, {
        ...trackHelpers.formatRegisterData(values as Required<SignInValues>),
        context,
        network,
        ...getReferralProperties(getState()),
        platform,
        ...(error && trackHelpers.formatRegisterError(error)),
        ...(errors && trackHelpers.formatRegisterErrors(errors)),
      });

    const trackSignInTapped = () => track(ACTION_NAMES.SIGN_IN_TAPPED, { context, network });

    /** A provider's button serves both: the server tells whether it made an account. */
    const getKind = ({ data }: ApiResponse<TokenAnswer>): AuthType => {
      // With the default provider the form decides. With another the answer does: `type` 'login'
      // and `is_new_user` true give a registration, and an answer without the flag gives a login.
      if (network === DEFAULT_PROVIDER) {
        return type;
      }
      return data?.is_new_user ? REGISTER_AUTH_TYPE : LOGIN_AUTH_TYPE;
    };

    return {
      trackCreateTapped,
      trackSignInLoaded: () => track(ACTION_NAMES.SIGN_IN_LOADED, { context, platform }),

      /** `prevTrackId`: who used the app before this sign-in. */
      trackSuccess: async ({
        response,
        values,
        user,
        prevTrackId,
      }: {
        response: ApiResponse<TokenAnswer>;
        values: SignInValues;
        user: AuthUserRecord;
        prevTrackId: string;
      }) => {
        const email = values.email || values.client_id;
        // Awaited, as is the identify call below, so that the events go out under the new customer
        // and not under whoever used the app before.
        await reset();
        if (getKind(response) === LOGIN_AUTH_TYPE) {
          await identify(user.trackId, email, { network });
          // The tap is told only now because with a provider it takes the server's answer to know
          // which of the two taps it was.
          trackSignInTapped();
          track(ACTION_NAMES.LOGIN_SUCCESS, { network, prevTrackId, platform });
          return;
        }
        const referral = getReferralProperties(getState());
        await identify(user.trackId, email, {
          network,
          postSharedItemId: referral.itemId,
          postSharedPosterId: referral.posterId,
          userStatus: USER_STATUS.SIGNED_UP,
        });
        // A form that filled in `client_id` alone gets its address under `email` here as well.
        trackCreateTapped({ values: { ...values, email } });
        const properties = { ...referral, context, network, prevTrackId, platform };
        track(ACTION_NAMES.REGISTER_SUCCESS, properties);
        track(ACTION_NAMES_SINGULAR.REGISTER_SUCCESS, properties);
      },

      trackFailure: ({ error, values }: { error: string; values: SignInValues }) => {
        // No account came of it, so there is no `is_new_user` to go by and `type` decides, for a
        // provider too.
        if (type === LOGIN_AUTH_TYPE) {
          trackSignInTapped();
          track(ACTION_NAMES.LOGIN_FAILED, { network });
        } else {
          trackCreateTapped({ values, error });
          track(ACTION_NAMES.REGISTER_FAILED, { network });
        }
      },
    };
  }, [context, getState, network, type]);
};

export const trackSignOut = () => track(ACTION_NAMES.SIGN_OUT_TAPPED);

/** A provider's own sign-in failed or was given up, before our server was asked. */
export const trackFailedEvents = ({
  network,
  type,
  error,
}: Required<Attempt> & { error: unknown }) =>
  track(type === LOGIN_AUTH_TYPE ? ACTION_NAMES.LOGIN_FAILED : ACTION_NAMES.REGISTER_FAILED, {
    network,
    error,
  });

export const trackRegisterLoaded = ({
  context,
  referralType,
  source,
  itemId,
  posterId,
}: Readonly<Record<'context' | 'referralType' | 'source' | 'itemId' | 'posterId', unknown>>) =>
  track(ACTION_NAMES.REGISTRATION_FORM_LOADED, {
    source,
    itemId,
    context,
    posterId,
    referralType,
    platform,
  });
