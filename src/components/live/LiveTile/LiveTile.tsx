import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Avatar } from '@/components/social/Avatar/Avatar';
import { activeOpacity } from '@/config/constants';
import {
  HORIZONTAL_SEPARATOR_WIDTH,
  ITEM_HEIGHT_WIDE,
  ITEM_WIDTH_WIDE,
  TILE_RADIUS,
} from '@/config/tiles';
import { useAppSelector } from '@/hooks/core/store';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { BoldText, ImpactText } from '@/ui/Text/Text';

type Props = {
  liveId: string;
  onPress: (liveId: string) => void;
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The tile of a live show: its poster, its title and its host. */
export const LiveTile = ({ liveId, onPress, horizontal = false, style }: Props) => {
  const show = useAppSelector(state => post.selectors.selectItem(state, liveId));
  const host = useAppSelector(state => post.selectors.selectUser(state, liveId));
  const name = useAppSelector(state => user.selectors.selectFullName(state, host));
  const portrait = useAppSelector(state => user.selectors.selectImage(state, host));
  const size = horizontal ? HORIZONTAL_POST_SLIDE_SIZE : styles.inGrid;
  return (
    <TouchableOpacity
      role="button"
      activeOpacity={activeOpacity}
      onPress={() => onPress(liveId)}
      style={[styles.tile, size, style]}
    >
      <RemoteImage url={show?.imageUrl} blurHash={show?.blurHash} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={horizontal ? styles.smallFoot : styles.foot}>
        <ImpactText numberOfLines={horizontal ? 4 : 6} style={styles.title}>
          {show?.title}
        </ImpactText>
        <View style={styles.host}>
          <Avatar url={portrait} size={horizontal ? 24 : 30} />
          <BoldText fontSize={10} color={COLORS.white} numberOfLines={2} style={styles.name}>
            {name}
          </BoldText>
        </View>
      </View>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  tile: {
    marginHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
    borderRadius: TILE_RADIUS,
    overflow: 'hidden',
  },
  inGrid: { width: ITEM_WIDTH_WIDE, height: ITEM_HEIGHT_WIDE },
  shade: { backgroundColor: COLORS.transparentBlack },
  foot: { position: 'absolute', right: 16, bottom: 16, left: 16 },
  smallFoot: { position: 'absolute', right: 10, bottom: 10, left: 10 },
  title: { fontSize: 20, lineHeight: 22, textTransform: 'uppercase', color: COLORS.white },
  host: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  name: { flexShrink: 1 },
});
