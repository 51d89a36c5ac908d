import { useEffect, useMemo } from 'react';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';

type Place = { context: string };
type Failure = { error: unknown };

/** Tells which of the two steps is shown: that for the number, or that for the code. */
export const useTrackVerifyPhoneLoaded = ({
  isEditStep = false,
  context,
}: Place & { isEditStep?: boolean }) => {
  const trackTapped = useTappedEvent();
  const trackLoaded = useEvent(() => {
    const { VERIFY_PHONE_EDIT_LOADED, VERIFY_PHONE_LOADED } = ACTION_NAMES;
    trackTapped(isEditStep ? VERIFY_PHONE_EDIT_LOADED : VERIFY_PHONE_LOADED, { context });
  });
  useEffect(trackLoaded, [isEditStep]);
};

export const useVerifyPhoneTracking = (context: string) =>
  useMemo(
    () => ({
      trackVerifyTapped: () => track(ACTION_NAMES.VERIFY_PHONE_TAPPED, { context }),
      trackSuccess: () => track(ACTION_NAMES.VERIFY_PHONE_SUCCESS, { context }),
      trackFailure: ({ error }: Failure) =>
        track(ACTION_NAMES.VERIFY_PHONE_FAILURE, {
          context,
          validationError: error,
          validated: BOOL_MAPPING.false,
        }),
    }),
    [context],
  );

export const useCodeSentTracking = ({ context, resend = false }: Place & { resend?: boolean }) =>
  useMemo(() => {
    const properties = { context, resend: BOOL_MAPPING[`${resend}`] };
    return {
      trackCodeSentSuccess: () => track(ACTION_NAMES.VERIFY_PHONE_CODE_SENT, properties),
      trackCodeSentFailure: ({ error }: Failure) =>
        track(ACTION_NAMES.VERIFY_PHONE_CODE_SENT, { ...properties, error }),
    };
  }, [context, resend]);
