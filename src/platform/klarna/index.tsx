import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { KlarnaPaymentView } from 'react-native-klarna-inapp-sdk';
import type { KlarnaView as Door } from './types';

const RETURN_URL = 'ostivan://';

const ignore = () => {};

/** Klarna's offer. It is as wide as its parent and sets its own height. */
export const KlarnaView: Door = ({ ref, clientToken, category, ...on }) => {
  const view = useRef<KlarnaPaymentView>(null);
  const [token] = useState(clientToken);
  useEffect(() => view.current?.initialize(token, RETURN_URL), [token]);
  useImperativeHandle(ref, () => ({ authorize: () => view.current?.authorize(true) }), []);

  // The SDK counts a handler's parameters: one with a single parameter gets the raw event.
  const onAuthorized = (_approved: boolean, authToken: string | null) =>
    on.onAuthorized(authToken ?? undefined);
  return (
    <KlarnaPaymentView
      ref={view}
      style={{}}
      category={category}
      returnUrl={RETURN_URL}
      onInitialized={() => view.current?.load()}
      onLoaded={() => on.onLoaded()}
      onAuthorized={onAuthorized}
      onFinalized={onAuthorized}
      onError={() => on.onError()}
      onLoadedPaymentReview={ignore}
      onReauthorized={ignore}
    />
  );
};
