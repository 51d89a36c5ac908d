import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrandList, BrandListPlaceholder } from '@/components/catalogue/BrandList/BrandList';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { brandsFollowedBy } from '@/state/discover/brandsFollowedBy';
import { filters } from '@/state/search/filters';
import { EmptyState } from '@/ui/EmptyState/EmptyState';
import { NoBrandsIcon } from '../ProfileDrawings/ProfileDrawings';

const { selectors, creators } = brandsFollowedBy;

type Props = { userId: string | null | undefined; ListHeaderComponent: ComponentType };

const EmptyBrands = ({ text }: { text: string }) => <EmptyState Icon={NoBrandsIcon} text={text} />;

function FollowedBrandsEmpty({ userId }: Pick<Props, 'userId'>) {
  const isMe = useSelectorFor(auth.selectors.selectIsMe, userId);
  const isUnknown = useAppSelector(
    state =>
      selectors.selectPositiveItemLoading(state, userId) ||
      !!selectors.selectItemError(state, userId),
  );
  return isUnknown ? (
    <BrandListPlaceholder />
  ) : (
    <EmptyBrands text={t(isMe ? 'profile.myEmptyBrands' : 'profile.emptyBrands')} />
  );
}

/** The brands that a person follows, below the head of their profile. */
export function ProfileBrandsTab({ userId, ListHeaderComponent }: Props) {
  const fetch = useAction(creators.fetch);
  const gender = useAppSelector(filters.selectors.selectFiltersGender);
  const load = () => {
    if (userId) {
      fetch({ data: { userId, gender } });
    }
  };
  useOnFocus(load, [userId, gender]);
  useTryAgain(useSelectorFor(selectors.selectItemHasFailedToLoad, userId), load);
  return (
    <BrandList
      disableTopPadding
      brands={useSelectorFor(selectors.selectItems, userId)}
      ListHeaderComponent={
        <View style={styles.header}>
          <ListHeaderComponent />
        </View>
      }
      ListEmptyComponent={<FollowedBrandsEmpty userId={userId} />}
    />
  );
}

const styles = StyleSheet.create({ header: { marginBottom: 12 } });
