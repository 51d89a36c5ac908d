import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { HEADER_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import type { DarkModeChoice } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { DARK_MODE_LABELS, OFF, ON, SYSTEM } from '@/theme/darkMode';
import { BackButton } from '@/ui/BackButton/BackButton';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RegularText } from '@/ui/Text/Text';
import { getBgColor, getBorderColor } from './fade';

const CHOICES = [ON, OFF, SYSTEM] as const;

type Props = {
  choice: DarkModeChoice;
  darkness: SharedValue<number>;
  onChoose: (choice: DarkModeChoice) => void;
};

export function DarkModeView({ choice, darkness, onChoose }: Props) {
  const { topInset } = useLayout();
  const background = useAnimatedStyle(() => ({ backgroundColor: getBgColor(darkness.get()) }));
  return (
    <Animated.View style={[styles.screen, background]}>
      <ScreenHeader headerTransparent title={t('darkMode.title')} headerLeft={BackButton}>
        <View
          role="radiogroup"
          accessibilityLabel={t('darkMode.title')}
          style={{ marginTop: topInset + HEADER_HEIGHT }}
        >
          {CHOICES.map(option => (
            <DarkModeOption
              key={option}
              label={DARK_MODE_LABELS[option]}
              isCurrent={option === choice}
              darkness={darkness}
              onPress={() => onChoose(option)}
            />
          ))}
        </View>
      </ScreenHeader>
    </Animated.View>
  );
}

type OptionProps = Pick<Props, 'darkness'> & {
  label: string;
  isCurrent: boolean;
  onPress: () => void;
};

function DarkModeOption({ label, isCurrent, darkness, onPress }: OptionProps) {
  const border = useAnimatedStyle(() => ({ borderBottomColor: getBorderColor(darkness.get()) }));
  return (
    <CheckTouchable role="radio" checked={isCurrent} disabled={isCurrent} onPress={onPress}>
      <Animated.View style={[styles.row, border]}>
        <RegularText>{label}</RegularText>
        {isCurrent && <Icon name="check" size={10} color={COLORS.primary} />}
      </Animated.View>
    </CheckTouchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  row: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    borderBottomWidth: 1,
  },
});
