import { StyleSheet } from 'react-native';
import { useProductCard } from '@/hooks/catalogue/useProductCard';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import { _liveType, _postsType } from '@/state/discover/constants';
import { live } from '@/state/live/live';
import { post } from '@/state/posts/post';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { format } from '@/utils/dateTexts';
import { getRoundNumber } from '@/utils/roundNumber';
import { type ResultProps, useFact, useOpenResult } from './result';
import { MainText, SearchResultRow, SecondaryText } from './SearchResultRow';

// Looks and shows share a table, and open in the same deck.

const { selectors } = post;

export function PostResultRow({ id }: ResultProps) {
  const open = useOpenResult(useFact(selectors.selectSearchInsights, id));
  const isVideo = useFact(selectors.selectIsVideo, id);
  const preview = useFact(selectors.selectGifPreview, id);
  const image = useFact(selectors.selectImage, id);
  const moving = isVideo ? preview : undefined;
  const productId = useFact(selectors.selectProduct, id) ?? '';
  const views = getRoundNumber(useFact(selectors.selectSeenCount, id));
  return (
    <SearchResultRow
      onPress={() => open('SearchBoxPreview', { postId: id, type: _postsType })}
      picture={
        <RemoteImage
          url={moving || image}
          withoutExtension={!!moving}
          blurHash={useFact(selectors.selectBlurHash, id)}
          style={styles.picture}
        />
      }
    >
      <SecondaryText>{useFact(selectors.selectDescription, id)}</SecondaryText>
      <MainText>{useProductCard(productId).brandName}</MainText>
      <MainText>{useFact(productSize.selectors.selectInitialPriceShort, productId)}</MainText>
      <SecondaryText>{t('shopSearch.views', { count: views })}</SecondaryText>
    </SearchResultRow>
  );
}

export function LiveResultRow({ id }: ResultProps) {
  const open = useOpenResult(useFact(selectors.selectSearchInsights, id));
  const date = useFact(
    state =>
      live.selectors.selectPublishedAt(state, id) ||
      live.selectors.selectScheduledOn(state, id) ||
      selectors.selectCreatedAt(state, id),
    id,
  );
  const views = useFact(live.selectors.selectTotalViews, id) ?? '';
  return (
    <SearchResultRow
      onPress={() => open('SearchBoxPreview', { postId: id, type: _liveType })}
      picture={
        <RemoteImage
          url={useFact(live.selectors.selectImageUrl, id)}
          blurHash={useFact(selectors.selectBlurHash, id)}
          style={styles.picture}
        />
      }
    >
      <SecondaryText>{date ? format(date, 'MMM d, yyyy') : ''}</SecondaryText>
      <MainText numberOfLines={2}>{useFact(live.selectors.selectTitle, id)}</MainText>
      <SecondaryText>{t('shopSearch.views', { count: views })}</SecondaryText>
    </SearchResultRow>
  );
}

const styles = StyleSheet.create({ picture: { width: 45, height: 58, borderRadius: 8 } });
