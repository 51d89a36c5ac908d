import { StyleSheet } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { useProductCard } from '@/hooks/catalogue/useProductCard';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import { _liveType, _postsType } from '@/state/discover/constants';
import { live } from '@/state/live/live';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { format } from '@/utils/dateTexts';
import { getRoundNumber } from '@/utils/roundNumber';
import { type ResultProps, useOpenResult } from './result';
import {
  MainText,
  PICTURE_SIZE,
  SearchResultRow,
  SecondaryText,
  WIDE_PICTURE_SIZE,
} from './SearchResultRow';

// Shows are posts too: they lie in the same table, and open in the same deck.
const { selectors } = post;

export function PostResultRow({ id }: ResultProps) {
  const open = useOpenResult(useSelectorFor(selectors.selectSearchInsights, id));
  const isVideo = useSelectorFor(selectors.selectIsVideo, id);
  const preview = useSelectorFor(selectors.selectGifPreview, id);
  const image = useSelectorFor(selectors.selectImage, id);
  const moving = isVideo ? preview : undefined;
  const productId = useSelectorFor(selectors.selectProduct, id) ?? '';
  const views = getRoundNumber(useSelectorFor(selectors.selectSeenCount, id));
  return (
    <SearchResultRow
      onPress={() => open('SearchBoxPreview', { postId: id, type: _postsType })}
      picture={
        <RemoteImage
          url={moving || image}
          withoutExtension={!!moving}
          blurHash={useSelectorFor(selectors.selectBlurHash, id)}
          style={styles.picture}
        />
      }
    >
      <SecondaryText>{useSelectorFor(selectors.selectDescription, id)}</SecondaryText>
      <MainText>{useProductCard(productId).brandName}</MainText>
      <MainText>
        {useSelectorFor(productSize.selectors.selectInitialPriceShort, productId)}
      </MainText>
      <SecondaryText>{t('shopSearch.views', { count: views })}</SecondaryText>
    </SearchResultRow>
  );
}

export function LiveResultRow({ id }: ResultProps) {
  const open = useOpenResult(useSelectorFor(selectors.selectSearchInsights, id));
  const date = useSelectorFor(
    state =>
      live.selectors.selectPublishedAt(state, id) ||
      live.selectors.selectScheduledOn(state, id) ||
      selectors.selectCreatedAt(state, id),
    id,
  );
  const views = useSelectorFor(live.selectors.selectTotalViews, id) ?? '';
  return (
    <SearchResultRow
      onPress={() => open('SearchBoxPreview', { postId: id, type: _liveType })}
      picture={
        <RemoteImage
          url={useSelectorFor(live.selectors.selectImageUrl, id)}
          blurHash={useSelectorFor(selectors.selectBlurHash, id)}
          style={styles.picture}
        />
      }
    >
      <SecondaryText>{date ? format(date, 'MMM d, yyyy') : ''}</SecondaryText>
      <MainText numberOfLines={2}>{useSelectorFor(live.selectors.selectTitle, id)}</MainText>
      <SecondaryText>{t('shopSearch.views', { count: views })}</SecondaryText>
    </SearchResultRow>
  );
}

export function UserResultRow({ id, wide }: ResultProps) {
  const open = useOpenResult(useSelectorFor(user.selectors.selectSearchInsights, id));
  const followers = getRoundNumber(useSelectorFor(user.selectors.selectFollowersCount, id));
  return (
    <SearchResultRow
      wide={wide}
      onPress={() => open('UserProfile', { userId: id })}
      picture={
        <UserAvatar userId={id} size={wide ? WIDE_PICTURE_SIZE : PICTURE_SIZE} tiny={!wide} />
      }
    >
      <MainText wide={wide}>{useSelectorFor(user.selectors.selectFullName, id)}</MainText>
      <SecondaryText wide={wide}>{useSelectorFor(user.selectors.selectUsername, id)}</SecondaryText>
      <SecondaryText wide={wide}>{t('shopSearch.followers', { count: followers })}</SecondaryText>
    </SearchResultRow>
  );
}

const styles = StyleSheet.create({
  picture: { width: 45, height: 58, borderRadius: 8 },
});
