import { StyleSheet, View } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText } from '@/ui/Text/Text';

const TEXT_LINE_HEIGHT = 16;
const NUMBER_OF_LINES = 2;
const AVATAR_SIZE = 20;
/** How far each avatar lies over the one before. */
const AVATAR_SHIFT = 10;
const TEXT_OFFSET = 8;

const SocialProofPlaceholder = () => (
  <ShimmerLoader isLoading style={styles.line}>
    <LoaderPlaceholder
      width={AVATAR_SIZE + 2 * AVATAR_SHIFT}
      height={AVATAR_SIZE}
      borderRadius={AVATAR_SIZE / 2}
      marginBottom={0}
    />
    <View style={styles.bars}>
      <LoaderPlaceholder height={10} borderRadius={5} marginBottom={0} />
      <LoaderPlaceholder height={10} borderRadius={5} marginBottom={0} />
    </View>
  </ShimmerLoader>
);

type Props = { value: string | undefined; userIds: readonly string[]; isLoading: boolean };

/** Faces and a sentence. It keeps its height without them. */
export function SocialProofLine({ value, userIds, isLoading }: Props) {
  return isLoading ? (
    <SocialProofPlaceholder />
  ) : (
    <View style={styles.line}>
      {userIds.length > 0 && (
        <View style={styles.avatars}>
          {userIds.map((userId, index) => (
            <UserAvatar
              key={userId}
              userId={userId}
              size={AVATAR_SIZE}
              style={index > 0 && styles.overlapping}
            />
          ))}
        </View>
      )}
      <RegularText
        numberOfLines={NUMBER_OF_LINES}
        testID={ACCESSIBILITY.ProductRequestedAmount}
        style={styles.text}
      >
        {value}
      </RegularText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TEXT_OFFSET,
    minHeight: TEXT_LINE_HEIGHT * NUMBER_OF_LINES,
    marginVertical: 8,
  },
  avatars: { flexDirection: 'row' },
  overlapping: { marginLeft: -AVATAR_SHIFT },
  text: {
    flexShrink: 1,
    marginRight: 4,
    fontSize: 12,
    lineHeight: TEXT_LINE_HEIGHT,
    color: COLORS.grey6,
  },
  bars: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
});
