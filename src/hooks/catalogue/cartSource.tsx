import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { SourceFrame } from '@/api/records/posts';
import { useRouteParams } from '@/hooks/core/navigation';

/** The places that led to an item, the outermost first. The server is told with each add. */
export type CartSource = readonly SourceFrame[];

export const ITEM_SOURCE = {
  BRAND: 'brand',
  SHOP: 'shop',
  FEED: 'feed',
  PRODUCT: 'product',
  POST: 'post',
  USER_PROFILE: 'userProfile',
  CART: 'cart',
  VOD: 'vod',
  LIVE: 'live',
  SEARCH: 'search',
} as const;

/** The `kind` in a frame's `sourceMeta`. */
export const ITEM_SOURCE_KIND = { COLLECTION: 'collection' } as const;

/** The Shop tab, and the lists that it leads to. */
export const shopSource: CartSource = [{ sourceType: ITEM_SOURCE.SHOP }];

const NOWHERE: CartSource = [];

const SourceContext = createContext<CartSource | undefined>(undefined);

type Props = { value?: CartSource; children?: ReactNode };

/** Adds a screen's own places to those around it. */
export function SourceContextProvider({ value = NOWHERE, children }: Props) {
  const outer = useContext(SourceContext) ?? NOWHERE;
  const source = useMemo(() => [...outer, ...value], [outer, value]);
  return <SourceContext value={source}>{children}</SourceContext>;
}

const useSourceContext = () => useContext(SourceContext);

/** Where the customer found what this component shows: the first place of each type. */
export const useCartSource = (postId?: string | null, productId?: string | null): CartSource => {
  const around = useSourceContext() ?? NOWHERE;
  const given = (useRouteParams()?.source as CartSource | null | undefined) ?? NOWHERE;
  return useMemo(() => {
    const own: CartSource = [
      ...(postId ? [{ sourceType: ITEM_SOURCE.POST, sourceId: postId }] : []),
      ...(productId ? [{ sourceType: ITEM_SOURCE.PRODUCT, sourceId: productId }] : []),
    ];
    const byType = new Map<string, SourceFrame>();
    for (const frame of [...around, ...given, ...own]) {
      if (!byType.has(frame.sourceType)) {
        byType.set(frame.sourceType, frame);
      }
    }
    return [...byType.values()];
  }, [around, given, postId, productId]);
};
