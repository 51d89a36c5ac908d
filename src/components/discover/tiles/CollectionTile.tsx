import { memo } from 'react';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { collection } from '@/state/discover/collection';
import { COLLECTION_ITEM_HEIGHT, COLLECTION_ITEM_SLIDE_SIZE } from '../Section/sizes';
import { CoverTile } from './CoverTile';

type Props = {
  collectionId: string;
  /** Goes on to the collection's screen, for analytics. */
  context: string;
  /** For a row that scrolls sideways. Otherwise it fills its column. */
  slide?: boolean;
};

const inRow = { ...COLLECTION_ITEM_SLIDE_SIZE, marginHorizontal: 2 };
const inGrid = { height: COLLECTION_ITEM_HEIGHT };

export const CollectionTile = memo(function CollectionTile({
  collectionId,
  context,
  slide,
}: Props) {
  const { navigate } = useNavigation();
  const source = useCartSource();
  const { label, image, blurHash } =
    useSelectorFor(collection.selectors.selectItem, collectionId) ?? {};
  const open = useDebounceCallback(() =>
    navigate('Collection', { collectionId, context, label, source }),
  );
  return (
    <CoverTile {...{ label, image, blurHash }} style={slide ? inRow : inGrid} onPress={open} />
  );
});
