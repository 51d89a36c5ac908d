import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

export type ProfileTitle = { title?: string | null; username?: string | null; isLoading?: boolean };

/** A name in a screen's header. One that is known stays while it is fetched again. */
export const ProfileHeaderTitle = memo(({ title, username, isLoading = false }: ProfileTitle) => {
  const grey = useTheme(COLORS.grey6, COLORS.grey5);
  return (
    <ShimmerLoader isLoading={isLoading && !title}>
      <LoaderPlaceholder
        width={200}
        height={24}
        borderRadius={4}
        marginTop={10}
        wrapperStyles={styles.names}
      >
        <SemiBoldText role="heading" numberOfLines={1} testID={ACCESSIBILITY.ProfileTitle}>
          {title}
        </SemiBoldText>
        {!!username && username !== title && (
          <RegularText numberOfLines={1} fontSize={9} color={grey} style={styles.username}>
            @{username}
          </RegularText>
        )}
      </LoaderPlaceholder>
    </ShimmerLoader>
  );
});

const styles = StyleSheet.create({
  names: { flex: 0, flexBasis: 'auto', justifyContent: 'center', paddingHorizontal: 60 },
  username: { lineHeight: 14 },
});
