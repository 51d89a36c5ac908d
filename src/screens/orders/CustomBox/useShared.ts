import { useEffect, useRef, useState } from 'react';
import { getApiErrorCode } from '@/api/responses';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useActions } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { customBoxShared } from '@/state/orders/customBoxShared';
import { getErrorMessage } from '@/utils/errors';

const { creators } = customBoxShared;

/** Turns a link's share name into the screen's `boxId`, or leaves the screen when the box is gone. */
export const useShared = () => {
  const shareName = useNavigationParam('CustomBox', 'boxShareName');
  const { setParams, goBack } = useNavigation();
  const { show } = useNotification();
  const [fetch, reset] = useActions([creators.fetch, creators.reset]);
  /** The share name that is being looked up. Answers to any other are out of date and ignored. */
  const wanted = useRef<string>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The share name whose lookup found no connection. */
  const [missed, setMissed] = useState<string>();

  const lookUp = useEvent((name: string) => {
    wanted.current = name;
    setMissed(undefined);
    setParams({ boxShareName: undefined, boxId: undefined });
    reset();
    fetch({
      data: name,
      onSuccess: ({ data }) => {
        if (wanted.current === name) {
          setParams({ boxId: data._id ?? data.id, context: TRACKING_CONTEXT.SHARE });
        }
      },
      onError: error => {
        if (wanted.current !== name) {
          return;
        }
        // A failure without a code never reached the server: the box may well exist.
        if (!getApiErrorCode({ data: error })) {
          setMissed(name);
        } else {
          show({ title: getErrorMessage(error, t('customBox.shareError')) });
          leaving.current = setTimeout(() => {
            reset();
            goBack();
          });
        }
      },
    });
  });
  useEffect(() => {
    if (shareName) {
      lookUp(shareName);
    }
  }, [shareName]);
  useTryAgain(!!missed, () => missed && lookUp(missed));
  useUnmountEffect(() => {
    wanted.current = undefined;
    clearTimeout(leaving.current);
  });
};
