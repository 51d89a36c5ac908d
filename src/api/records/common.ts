/** The server names a record's id `_id` in most answers and `id` in the newer ones. */
export type Keyed = { _id: string; id?: string } | { id: string; _id?: string };

/** Fields that the server leaves out or sends as null, with one meaning. */
export type Sparse<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/** An amount of money: `amount` divided by ten to the power of `scale`, in dollars. */
export type ScaledAmount = { amount: number; scale: number };

/** Travels with a record found by search, and back to the server when the customer acts on it. */
export type SearchInsights = {
  objectID?: string;
  position?: number;
  searchSessionId?: string;
  [field: string]: unknown;
};

/** A page of a list. Without `isLast` there may be more. */
export type Page<Item> = { data: Item[]; isLast?: boolean };

/** A page of a numbered list. */
export type NumberedPage<Item> = {
  data: Item[];
  meta?: {
    hasNextPage?: boolean;
    nextPage?: number | null;
    limit?: number;
    order?: string;
    totalDocs?: number;
  };
};

/** A page of the newer searches. */
export type HalPage<Item> = {
  _embedded: { items: Item[] };
  meta?: { page?: number; limit?: number; totalPages?: number };
};

/** A page whose server also says how to ask for the next one, as a ready query text. */
export type LinkedPage<Item> = Page<Item> & { nextPageParams?: string | null };
