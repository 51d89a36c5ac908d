import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CreditsCounter } from '@/components/credits/CreditsCounter/CreditsCounter';
import { usePreviewPostSelector } from '@/hooks/posts/previewPost';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { BlockingLoader } from '@/ui/BlockingLoader/BlockingLoader';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { DeletePostMenuButton } from './DeletePostMenuButton';

const WhiteBackButton = () => <BackButton fill={COLORS.white} />;

type Props = {
  /** The deck. It is not drawn while the loader shows. */
  children?: ReactNode;
  isLoaderVisible?: boolean;
  headerLeft?: ComponentType;
  /** Leaves out the header and the shade behind it. */
  hideHeader?: boolean;
};

type ViewProps = Props & { headerRight: ComponentType };

const PostPreviewLayoutView = ({
  children,
  headerLeft,
  headerRight,
  isLoaderVisible = false,
  hideHeader = false,
}: ViewProps) => (
  <View style={styles.screen}>
    <ScreenHeader
      headerTransparent
      hideHeader={hideHeader}
      headerLeft={headerLeft}
      headerRight={headerRight}
    >
      {children}
      <BlockingLoader isVisible={isLoaderVisible} />
      {!hideHeader && <ScreenGradient top />}
    </ScreenHeader>
  </View>
);

/** The frame of a deck of posts that another screen opened. */
export function PostPreviewLayout({
  pagePostId,
  headerLeft = WhiteBackButton,
  isLoaderVisible = false,
  children,
  hideHeader,
}: Props & {
  /** The post on the deck's page. While the list lacks the post asked for, that is another one. */
  pagePostId: string | undefined;
}) {
  const canDelete = usePreviewPostSelector(
    (state, postId) => postId === pagePostId && post.selectors.selectIsMyPost(state, postId),
  );
  return (
    <PostPreviewLayoutView
      headerLeft={headerLeft}
      headerRight={canDelete ? DeletePostMenuButton : CreditsCounter}
      isLoaderVisible={isLoaderVisible}
      hideHeader={hideHeader}
    >
      {!isLoaderVisible && children}
    </PostPreviewLayoutView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.black } });
