import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { user } from '@/state/social/user';
import { getRoundNumber } from '@/utils/roundNumber';
import { type ResultProps, useOpenResult } from './result';
import {
  MainText,
  PICTURE_SIZE,
  SearchResultRow,
  SecondaryText,
  WIDE_PICTURE_SIZE,
} from './SearchResultRow';

const { selectors } = user;

export function UserResultRow({ id, wide }: ResultProps) {
  const open = useOpenResult(useSelectorFor(selectors.selectSearchInsights, id));
  const followers = getRoundNumber(useSelectorFor(selectors.selectFollowersCount, id));
  return (
    <SearchResultRow
      wide={wide}
      onPress={() => open('UserProfile', { userId: id })}
      picture={
        <UserAvatar userId={id} size={wide ? WIDE_PICTURE_SIZE : PICTURE_SIZE} tiny={!wide} />
      }
    >
      <MainText wide={wide}>{useSelectorFor(selectors.selectFullName, id)}</MainText>
      <SecondaryText wide={wide}>{useSelectorFor(selectors.selectUsername, id)}</SecondaryText>
      <SecondaryText wide={wide}>{t('shopSearch.followers', { count: followers })}</SecondaryText>
    </SearchResultRow>
  );
}
