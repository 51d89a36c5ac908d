import { StyleSheet, View } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { customBox } from '@/state/orders/customBox';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText } from '@/ui/Text/Text';
import { BoxCover } from './BoxCover';
import { BoxFollowButton } from './BoxFollowButton';
import { COVER_HEIGHT, HOW_I_WEAR_IT, useBox, useCategory, WHAT_IS_INSIDE } from './box';
import { useTrackBoxCategoryTapped, useTrackBoxShared } from './tracking';

/** Small, since the follow button stands close by. */
const SHARE_SLOP = getHitSlop(7);

const ShareIcon = () => <Icon name="shareArrow" size={16} color={COLORS.white} />;

function BoxShareButton() {
  const message = useBox(customBox.selectors.selectShareLink);
  const shareWithDialog = useShareWithDialog();
  const trackShare = useTrackBoxShared();
  if (!message) {
    return null;
  }
  const share = () => {
    trackShare();
    void shareWithDialog({ message, onSuccess: trackShare });
  };
  return (
    <IconButton
      Icon={ShareIcon}
      accessibilityLabel={t('shareModal.share')}
      hitSlop={SHARE_SLOP}
      testID={ACCESSIBILITY.ShareButton}
      onPress={share}
      style={styles.share}
    />
  );
}

const CATEGORIES = [
  { value: HOW_I_WEAR_IT, label: t('customBox.howIWearIt') },
  { value: WHAT_IS_INSIDE, label: t('customBox.whatIsInside') },
];

export function CustomBoxHeader() {
  const { setParams } = useNavigation();
  const category = useCategory();
  const creatorId = useBox(customBox.selectors.selectUser);
  const description = useBox(customBox.selectors.selectDescription);
  const trackCategory = useTrackBoxCategoryTapped();
  if (!creatorId) {
    return <CustomBoxHeaderSkeleton />;
  }

  const setCategory = (chosen: string) => {
    if (chosen !== category) {
      trackCategory(chosen);
      setParams({ category: chosen });
    }
  };
  return (
    <>
      <BoxCover creatorId={creatorId} />
      <View style={styles.body}>
        <View style={styles.buttons}>
          <BoxFollowButton userId={creatorId} />
          <BoxShareButton />
        </View>
        {description ? (
          <RegularText
            fontSize={12}
            color={COLORS.grey4}
            testID={ACCESSIBILITY.BoxDescription}
            style={styles.description}
          >
            {description}
          </RegularText>
        ) : null}
        <SegmentedControl
          monochromatic
          options={CATEGORIES}
          value={category}
          onChange={setCategory}
          testID={ACCESSIBILITY.BoxSegmentedControls}
        />
      </View>
    </>
  );
}

function CustomBoxHeaderSkeleton() {
  const { topInset } = useLayout();
  return (
    <ShimmerLoader isLoading>
      <LoaderPlaceholder height={topInset + COVER_HEIGHT - 10} marginBottom={32} />
      <LoaderPlaceholder
        width={200}
        borderRadius={72}
        style={[styles.orderPlaceholder, { top: topInset + 205 }]}
      />
      <LoaderPlaceholder width={100} height={30} borderRadius={45} style={styles.outlined} />
      <LoaderPlaceholder height={32} marginTop={16} marginBottom={50} />
    </ShimmerLoader>
  );
}

const outlined = { borderWidth: StyleSheet.hairlineWidth, borderColor: COLORS.grey12 };

const styles = StyleSheet.create({
  body: { gap: 16, padding: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  description: { lineHeight: 20, textAlign: 'center' },
  orderPlaceholder: { position: 'absolute', ...outlined },
  outlined,
  share: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
    borderColor: COLORS.grey12,
  },
});
