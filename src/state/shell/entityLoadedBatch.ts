import { weakMapMemoize } from 'reselect';
import { isEquals } from '@/utils/equality';
import { actionType, createLocalSlice, type ResultAction } from '../kit';

/** The id field of a record, by what was seen. */
const TYPE_TO_KEY = {
  brand: 'brandId',
  collection: 'collectionId',
  product: 'productId',
} as const;
/** The field of the request under which the records go out. */
export const TYPE_TO_FIELD_NAME = {
  brand: 'brandsSeen',
  collection: 'collectionsSeen',
  product: 'seenProducts',
} as const;

export type SeenEntityType = keyof typeof TYPE_TO_KEY;
/** When the customer saw it, its id, and what the screen adds. */
export type SeenEntityRecord = Readonly<{ timestamp: string; [field: string]: unknown }>;

type State = Readonly<Record<SeenEntityType, readonly SeenEntityRecord[]>>;
type Seen = { type: SeenEntityType; entityId?: string | null; data?: object };

const BATCH_SIZE = 20;
const NO_RECORDS: readonly SeenEntityRecord[] = [];

/** Takes out each sent record once: the same thing may have been seen twice. */
const dropSent = (records: readonly SeenEntityRecord[], sent: readonly SeenEntityRecord[]) => {
  const left = [...sent];
  return records.filter(record => {
    const index = left.findIndex(one => isEquals(one, record));
    if (index >= 0) {
      left.splice(index, 1);
    }
    return index < 0;
  });
};

const onSent =
  (type: SeenEntityType) =>
  (state: State, { request }: ResultAction<unknown, Record<string, SeenEntityRecord[]>>) => ({
    [type]: dropSent(state[type], request.payload[TYPE_TO_FIELD_NAME[type]] ?? []),
  });

const getRecords = (state: State, type: SeenEntityType) => state[type] ?? NO_RECORDS;
const getBatch = weakMapMemoize((records: readonly SeenEntityRecord[]) =>
  records.slice(0, BATCH_SIZE),
);

/** What the customer has seen and the server has not been told of, oldest first. */
export const entityLoadedBatch = createLocalSlice('entityLoadedBatch', {
  initialState: { brand: NO_RECORDS, collection: NO_RECORDS, product: NO_RECORDS } as State,
  persisted: {},
  actions: {
    addRecord: (state, { type, entityId, data }: Seen) =>
      entityId && Object.hasOwn(TYPE_TO_KEY, type)
        ? {
            [type]: [
              ...state[type],
              { [TYPE_TO_KEY[type]]: entityId, timestamp: new Date().toISOString(), ...data },
            ],
          }
        : undefined,
  },
  reactions: {
    [actionType('brandLoadedStatistics', 'setData')]: onSent('brand'),
    [actionType('collectionLoadedStatistics', 'setData')]: onSent('collection'),
    [actionType('itemLoadedStatistics', 'setData')]: onSent('product'),
  },
  selectors: {
    /** What one request carries. */
    selectBatch: (state, type: SeenEntityType) => getBatch(getRecords(state, type)),
    selectHasItems: (state, type: SeenEntityType) => getRecords(state, type).length > 0,
    selectIsBatchReady: (state, type: SeenEntityType) =>
      getRecords(state, type).length >= BATCH_SIZE,
  },
});
