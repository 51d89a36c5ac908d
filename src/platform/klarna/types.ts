import type { ComponentType, Ref } from 'react';

export type KlarnaHandle = { authorize(): void };

type KlarnaViewProps = {
  ref: Ref<KlarnaHandle>;
  /** Read once, when the view appears. */
  clientToken: string;
  category: string;
  /** The offer shows, and can be authorised. */
  onLoaded: () => void;
  /** Without a token when Klarna or the customer said no. The same token may come twice. */
  onAuthorized: (token: string | undefined) => void;
  onError: () => void;
};

export type KlarnaView = ComponentType<KlarnaViewProps>;
