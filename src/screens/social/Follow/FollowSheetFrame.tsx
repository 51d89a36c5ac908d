import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/social/Avatar/Avatar';
import { useIsFocused } from '@/hooks/core/navigation';
import { useBackHandler } from '@/hooks/core/useBackHandler';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { LightThemeProvider } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BoldText } from '@/ui/Text/Text';

type TitleProps = { imageUrl?: string | null; title?: string | null; blurHash?: string | null };

const FollowSheetTitle = ({ imageUrl, title, blurHash }: TitleProps) => (
  <View style={styles.title}>
    <View style={styles.picture}>
      <LoaderPlaceholder width={40} height={40} borderRadius={20} marginBottom={0}>
        <Avatar size={40} borderWidth={1} url={imageUrl} blurHash={blurHash} />
      </LoaderPlaceholder>
    </View>
    <LoaderPlaceholder width={160} height={24} marginBottom={0} wrapperStyles={styles.name}>
      <BoldText role="heading" numberOfLines={1}>
        {title}
      </BoldText>
    </LoaderPlaceholder>
  </View>
);

type HeaderProps = { onClosePress: () => void; children: ReactNode };

function FollowSheetHeader({ onClosePress, children }: HeaderProps) {
  // The sign-in sheet may lie over this one.
  useBackHandler(onClosePress, useIsFocused());
  return (
    <View style={styles.header}>
      {children}
      <IconButton
        Icon={CloseIcon}
        iconSize={16}
        accessibilityLabel={t('accessory.close')}
        style={styles.close}
        onPress={onClosePress}
      />
    </View>
  );
}

type Props = TitleProps & { isLoading: boolean; children: ReactNode };

/** The sheet of a person or a brand. It is light in both themes. */
export function FollowSheetFrame({ isLoading, children, ...title }: Props) {
  return (
    <LightThemeProvider>
      <ShimmerLoader isLoading={isLoading} style={styles.sheet}>
        <FollowSheetHeader onClosePress={useGoBackSoon()}>
          <FollowSheetTitle {...title} />
        </FollowSheetHeader>
        {children}
      </ShimmerLoader>
    </LightThemeProvider>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    alignItems: 'stretch',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: COLORS.grey2,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, height: 40 },
  picture: { width: 40, height: 40 },
  name: { alignItems: 'stretch', justifyContent: 'center' },
  close: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: COLORS.transparentIcon,
  },
});
