import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { NAV_KEPT_FOR_VIDEO } from '@/config/capture';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { orderReview } from '@/state/camera/orderReview';
import { type ShareMode, shareMode } from '@/state/camera/shareMode';
import { streamWizard } from '@/state/live/streamWizard';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import {
  KEPT_ITEMS_OFFSET,
  SWITCHER_BOTTOM,
  SWITCHER_HEIGHT,
  useSideControlsMiddle,
} from './layout';

const { selectAvailableShareModes, selectActiveShareMode, selectIsVideoMode } = shareMode.selectors;

const ITEM_WIDTH = 84;

const KeptItemsButton = () => {
  const { navigate } = useNavigation();
  const top = useSideControlsMiddle() + KEPT_ITEMS_OFFSET;
  const hasItems = useAppSelector(searchKeptItems.selectors.selectHasItems);
  return (
    useAppSelector(selectIsVideoMode) &&
    hasItems && (
      <Button
        onPress={() => navigate('AllItemsTags', { [NAV_KEPT_FOR_VIDEO]: true })}
        style={[styles.keptItems, { top }]}
      >
        {t('photo.keptItemsButton.title')}
      </Button>
    )
  );
};

const ShareModeLabel = ({ mode }: { mode: ShareMode }) => (
  <SemiBoldText fontSize={15} color={COLORS.white} style={styles.label}>
    {t(`photo.${mode}`)}
  </SemiBoldText>
);

/** Their labels, with the active one in the middle. Each half of the screen chooses its mode. */
const ShareModes = () => {
  const modes = useAppSelector(selectAvailableShareModes);
  const active = useAppSelector(selectActiveShareMode);
  const choose = useAction(shareMode.creators.setActiveShareMode);
  const shift = ((modes.length - 1) / 2 - Math.max(0, modes.indexOf(active))) * ITEM_WIDTH;
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: withTiming(shift) }] }));
  return (
    <View role="radiogroup" style={styles.switcher}>
      <Animated.View aria-hidden style={[styles.labels, place]}>
        {modes.map(mode => (
          <ShareModeLabel key={mode} mode={mode} />
        ))}
      </Animated.View>
      <View style={styles.mark} />
      {modes.map(mode => (
        <Pressable
          key={mode}
          role="radio"
          accessibilityLabel={t(`photo.${mode}`)}
          aria-checked={mode === active}
          disabled={modes.length === 1}
          onPressIn={() => choose(mode)}
          // A screen reader sends no `onPressIn`.
          onPress={() => choose(mode)}
          style={styles.half}
        />
      ))}
    </View>
  );
};

export function ShareModeSwitcher() {
  const isRecordMode = useAppSelector(orderReview.selectors.selectRecordMode);
  const isPosterAwaited = useAppSelector(streamWizard.selectors.selectOpenCamera);
  return (
    !isRecordMode &&
    !isPosterAwaited && (
      <>
        <ShareModes />
        <KeptItemsButton />
      </>
    )
  );
}

const styles = StyleSheet.create({
  switcher: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: SWITCHER_BOTTOM,
    height: SWITCHER_HEIGHT,
    flexDirection: 'row',
  },
  labels: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { ...textShadow, width: ITEM_WIDTH, paddingBottom: 4, textAlign: 'center' },
  mark: {
    position: 'absolute',
    left: '50%',
    bottom: 12,
    width: 48,
    height: 2,
    marginLeft: -24,
    backgroundColor: COLORS.primary,
  },
  half: { flex: 1 },
  keptItems: { position: 'absolute', right: 15, backgroundColor: COLORS.highOpacityPrimary },
});
