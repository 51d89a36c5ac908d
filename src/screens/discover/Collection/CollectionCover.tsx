import { StyleSheet, View } from 'react-native';
import { HEADER_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { trackShared } from '@/hooks/posts/trackShared';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { ACTION_CHOICES, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { collection } from '@/state/discover/collection';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { BoldText } from '@/ui/Text/Text';

/** The cover's height below the top inset. The header slides up by as much. */
export const COVER_HEIGHT = 96;
const SHADE = [COLORS.transparentDark, COLORS.heavyOpacityBlack] as const;

const ShareIcon = () => <Icon name="shareArrow" size={16} color={COLORS.light} />;

function CollectionShareButton({ shareLink }: { shareLink: string | undefined }) {
  const label = useNavigationParam('Collection', 'label');
  const shareWithDialog = useShareWithDialog();
  const trackShare = (channel?: string) =>
    trackShared([ACTION_NAMES.COLLECTION_SHARED, ACTION_NAMES.COLLECTION_SHARED_TAPPED], channel, {
      label,
      context: TRACKING_CONTEXT.DISCOVER_COLLECTION,
      interaction: ACTION_CHOICES.INTERACTION.TAP,
    });
  const share = () => {
    trackShare();
    void shareWithDialog({ message: shareLink ?? '', onSuccess: trackShare });
  };
  return (
    <IconButton
      Icon={ShareIcon}
      accessibilityLabel={t('discover.shareCollection')}
      disabled={!shareLink}
      onPress={share}
      style={[styles.disc, !shareLink && styles.disabled]}
    />
  );
}

/** The collection's picture and name, with the way back and the button that shares it. */
export function CollectionCover({ collectionId }: { collectionId: string }) {
  const { topInset } = useLayout();
  const { label, image, blurHash, shareLink } =
    useSelectorFor(collection.selectors.selectItem, collectionId) ?? {};
  const height = COVER_HEIGHT + topInset;
  return (
    <View style={[styles.cover, { height }]}>
      <RemoteImage raw url={image} blurHash={blurHash} style={styles.picture} />
      <ScreenGradient height={height / 2} colors={SHADE} />
      <View style={[styles.buttons, { marginTop: topInset }]}>
        <BackButton fill={COLORS.light} style={styles.disc} />
        <CollectionShareButton shareLink={shareLink} />
      </View>
      <BoldText role="heading" numberOfLines={1} style={styles.title}>
        {label}
      </BoldText>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { overflow: 'hidden' },
  // The cover is a flat strip: it shows the picture's upper part, where the faces are.
  picture: { position: 'absolute', top: 0, width: '100%', minHeight: '100%', aspectRatio: 16 / 9 },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: HEADER_HEIGHT,
    paddingHorizontal: 12,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: COLORS.grayTransparent,
  },
  disabled: { opacity: 0.4 },
  title: {
    ...textShadow,
    position: 'absolute',
    right: 16,
    bottom: 8,
    left: 16,
    fontSize: 22,
    color: COLORS.light,
  },
});
