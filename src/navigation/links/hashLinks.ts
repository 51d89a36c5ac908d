import { fetchBrandByHash } from '@/api/endpoints/catalogue';
import { fetchCategoryByHash, fetchCollectionByHash } from '@/api/endpoints/discover';
import { fetchStreamByHash } from '@/api/endpoints/live';
import { fetchUserByHash } from '@/api/endpoints/social';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { USER_LINK } from '@/routes/referralHashes';
import type { RouteRequest } from '@/routes/service';
import type { ParsedLink } from './parseLink';

/** The lengths that a link of each kind can have. */
const LENGTHS = {
  fe: [18],
  br: [10, 35],
  co: [10],
  cf: [10],
  fr: [10, 18],
  us: [10, 18],
  go: [2],
} as const;
type Kind = keyof typeof LENGTHS;

const isKind = (text: string): text is Kind => Object.hasOwn(LENGTHS, text);

export type HashLink = {
  kind: Kind;
  /** All that follows the kind. */
  rest: string;
  /** What was shared. For a person, the query can name them. */
  hash: string;
  /** A product to show on the brand's page. */
  productId?: string;
};

/** Reads a short share link: two letters that say what was shared, then its hash. */
export const parseHashLink = ({ url, params }: ParsedLink): HashLink | undefined => {
  const kind = url.slice(0, 2);
  if (!isKind(kind) || !(LENGTHS[kind] as readonly number[]).includes(url.length)) {
    return undefined;
  }
  const rest = url.slice(2);
  const hash = rest.slice(0, 8);
  const isPerson = kind === 'us' || kind === 'go';
  const { u } = params;
  return {
    kind,
    rest,
    hash: isPerson && typeof u === 'string' && u ? u : hash,
    productId: url.split('/').slice(1).at(-1),
  };
};

const context = TRACKING_CONTEXT.DEEPLINK;

type Found = { userId?: string; target: RouteRequest };

/** Takes the id out of an answer. An answer without one found nothing. */
const find = async <Answer>(
  request: Promise<ApiResponse<Answer>>,
  getId: (answer: Answer) => string | undefined,
  toFound: (id: string) => Found,
) => {
  const response = await request;
  const id = getIsResponseOk(response) ? getId(response.data as Answer) : undefined;
  return id ? toFound(id) : undefined;
};

/** Asks the server what was shared. Gives nothing when it is gone, or never was. */
export const resolveHashLink = async ({
  kind,
  rest,
  hash,
  productId,
}: HashLink): Promise<Found | undefined> => {
  if (!hash) {
    return undefined;
  }
  switch (kind) {
    case 'fe':
      return { target: { routeName: 'Feed', params: { hash: rest, context } } };
    case 'br':
      return find(
        fetchBrandByHash(hash),
        ({ data }) => data?._id,
        brandId => ({
          target: {
            routeName: 'Brand',
            params: { brandId, linkingProductId: productId, context },
            key: brandId,
          },
        }),
      );
    case 'co':
    case 'cf': {
      const isCollection = kind === 'co';
      return find(
        isCollection ? fetchCollectionByHash(hash) : fetchCategoryByHash(hash),
        ({ data }) => data?.id,
        collectionId => ({
          target: { routeName: 'Collection', params: { isCollection, collectionId, context } },
        }),
      );
    }
    case 'fr':
      return find(
        fetchStreamByHash(hash),
        ({ data }) => data?.id,
        liveId => ({
          target: {
            routeName: 'StreamViewer',
            params: { liveId, context },
            key: `${liveId}StreamViewer`,
          },
        }),
      );
    case 'us':
    case 'go':
      return find(
        fetchUserByHash(hash),
        ({ _id }) => _id,
        userId => ({
          userId,
          target: { routeName: 'UserProfile', params: { preHash: USER_LINK, hash, context } },
        }),
      );
  }
};
