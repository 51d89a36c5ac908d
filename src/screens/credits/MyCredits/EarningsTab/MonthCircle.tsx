import { Pressable, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { MonthEarnings } from '@/api/records/credits';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';
import { currency, formatAmountScale } from '@/utils/money';
import { caption } from '../../looks';
import { useEasedScale } from '../../useEasedScale';

export const SIZE = 160;

type Props = MonthEarnings & { active: boolean; onPress: () => void };

export function MonthCircle({ month, summary, active, onPress }: Props) {
  const styles = useStyles();
  const scale = useEasedScale(active ? 1 : 0.5);
  return (
    <Pressable role="button" aria-current={active} onPress={onPress}>
      <Animated.View style={[styles.circle, scale]}>
        <View style={styles.inner}>
          <RegularText style={styles.month}>{format(month, 'MMMM')}</RegularText>
          <View style={styles.amount}>
            <SemiBoldText style={styles.currency}>{currency}</SemiBoldText>
            <SemiBoldText
              fontSize={29}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.figure}
            >
              {formatAmountScale(summary?.amount, summary?.scale, '')}
            </SemiBoldText>
          </View>
        </View>
      </Animated.View>
    </Pressable>
  );
}

export function MonthCirclePlaceholder() {
  return (
    <ShimmerLoader isLoading>
      <LoaderPlaceholder
        width={SIZE - 20}
        height={SIZE - 20}
        borderRadius={SIZE / 2}
        marginBottom={0}
      />
    </ShimmerLoader>
  );
}

const round = (size: number) =>
  ({
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
  }) as const;

const useStyles = createStyles({
  circle: {
    ...round(SIZE),
    borderWidth: setTheme(1, 8),
    borderColor: setTheme(COLORS.grey2, COLORS.primary),
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  inner: { ...round(SIZE - 16), gap: 2, borderWidth: setTheme(1, 0), borderColor: COLORS.grey3 },
  month: caption,
  amount: { maxWidth: '100%', flexDirection: 'row', gap: 2 },
  currency: { marginTop: 6, fontSize: 10 },
  figure: { flexShrink: 1 },
});
