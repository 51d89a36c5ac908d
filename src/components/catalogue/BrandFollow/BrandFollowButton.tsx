import { StyleSheet } from 'react-native';
import { FollowButton } from '@/components/social/FollowButton/FollowButton';
import { follow, following } from '@/components/social/FollowButton/followStates';
import { t } from '@/i18n/t';
import type { BrandFollowProps } from './BrandFollowContainer';

export function BrandFollowButton({ onPress, isFollowing }: BrandFollowProps) {
  return (
    <FollowButton
      followState={isFollowing ? following : follow}
      title={t(isFollowing ? 'brands.following' : 'brands.follow')}
      onPress={onPress}
      style={styles.atEnd}
    />
  );
}

const styles = StyleSheet.create({ atEnd: { marginLeft: 'auto' } });
