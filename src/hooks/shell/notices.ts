import { useMemo } from 'react';
import { type ApiResponse, getApiError, getApiErrorCode, getIsResponseOk } from '@/api/responses';
import { useAction } from '@/hooks/core/store';
import { type Notice, showNotice } from '@/state/shell/notifications';

export const useNotification = () => {
  const show = useAction(showNotice);
  return useMemo(() => ({ show: (notice: Notice) => show(notice) }), [show]);
};

type Options = {
  /** The server's codes that the caller handles by itself. */
  skipErrorCodes?: readonly string[];
};

/** The endpoint, with a notice for a customer whose request failed. The answer passes unchanged. */
export const useApiWithErrorNotification = <Args extends unknown[], Data>(
  endpoint: (...args: Args) => Promise<ApiResponse<Data>>,
  { skipErrorCodes = [] }: Options = {},
) => {
  const { show } = useNotification();
  return async (...args: Args) => {
    const response = await endpoint(...args);
    const code = getApiErrorCode(response);
    if (!getIsResponseOk(response) && !(code && skipErrorCodes.includes(code))) {
      show(getApiError(response));
    }
    return response;
  };
};
