import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { screenWidth } from '@/config/screen';
import { ACCESSIBILITY } from '@/theme/ids';
import { RoundImage } from '@/ui/RemoteImage/RoundImage';
import { LoaderPlaceholder, StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { Avatar } from '../Avatar/Avatar';

const SIZE = 64;

type Props = ViewProps & {
  picture?: string | null;
  blurHash?: string;
  Statistics: ComponentType;
};

/** A person's picture, and their counts beside it. */
export function ProfileAvatarRow({ picture, blurHash, Statistics, style, ...row }: Props) {
  return (
    <View {...row} style={[styles.row, style]}>
      <View style={styles.avatar} testID={ACCESSIBILITY.ProfileAvatarContainer}>
        <LoaderPlaceholder width={SIZE} height={SIZE} borderRadius={SIZE / 2} marginBottom={0}>
          {/* The small picture is mostly in the cache already, from the list that led here. */}
          <Avatar tiny size={SIZE} borderWidth={0} url={picture} blurHash={blurHash} />
          {!!picture && (
            <RoundImage size={SIZE} borderWidth={0} url={picture} style={styles.sharp} />
          )}
        </LoaderPlaceholder>
      </View>
      <StretchLoaderPlaceholder width={screenWidth - 128} borderRadius={8} marginBottom={0}>
        <Statistics />
      </StretchLoaderPlaceholder>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    height: SIZE,
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: 16,
  },
  avatar: { width: SIZE, height: SIZE },
  sharp: { position: 'absolute', backgroundColor: 'transparent' },
});
