import { SourceContextProvider, useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigationParam } from '@/hooks/core/navigation';
import {
  BoxPostsPreviewDeck,
  BrandPostsPreviewDeck,
  CustomPostsPreviewDeck,
  RelatedPostsPreviewDeck,
} from './decks';

function ChosenDeck() {
  const brandId = useNavigationParam('RelatedPostPreview', 'brandId');
  const boxId = useNavigationParam('RelatedPostPreview', 'boxId');
  const isCustom = useNavigationParam('RelatedPostPreview', 'customPreview');
  if (brandId) {
    return <BrandPostsPreviewDeck brandId={brandId} />;
  }
  if (boxId) {
    return <BoxPostsPreviewDeck boxId={boxId} />;
  }
  return isCustom ? <CustomPostsPreviewDeck /> : <RelatedPostsPreviewDeck />;
}

/** The posts of a product, a brand or a box, or those that the opener names. */
export default function RelatedPostPreview() {
  return (
    <SourceContextProvider value={useCartSource()}>
      <ChosenDeck />
    </SourceContextProvider>
  );
}
