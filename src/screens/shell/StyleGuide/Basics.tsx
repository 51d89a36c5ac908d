/*
 * Displays the text styles, buttons and icons of the app side by side. Sizes, types and icon names
 * are read from the components' own tables, so a new entry there shows up here without a change,
 * while special button states come from a local table. The icons and the button types are laid out
 * by the styles at the end.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { ICON_NAMES } from '@/theme/glyphs';
import { useTheme } from '@/theme/theme';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import type { ButtonSize, ButtonType } from '@/ui/Button/looks';
import { Icon } from '@/ui/Icon/Icon';
import {
  BoldText,
  ImpactText,
  Info,
  LightText,
  RegularText,
  SemiBoldText,
  Title,
} from '@/ui/Text/Text';

export function Texts() {
  return (
    <>
      <Title>Title: your next look</Title>
      <Info>Info: we ship it to you to try on</Info>
      <BoldText fontSize={22}>Bold 22, keep what you love</BoldText>
      <BoldText>Bold, keep what you love</BoldText>
      <SemiBoldText>Semi-bold, keep what you love</SemiBoldText>
      <RegularText>Regular, keep what you love</RegularText>
      <LightText>Light, keep what you love</LightText>
      <ImpactText fontSize={28}>Impact, live now</ImpactText>
    </>
  );
}

/**
 * Defined once at module level, so that the buttons receive the same component on each render and
 * React has no reason to remount the icon.
 */
const Heart = () => <Icon name="heart" size={16} color={COLORS.white} />;

/**
 * Each key is both the label and the React key, and the value is spread onto the button as it
 * stands. Adding a state takes one more entry; a repeated label would replace the earlier one.
 */
const BUTTONS: Readonly<Record<string, ButtonProps>> = {
  'Second gradient': { size: 'large', secondaryGradient: true, uppercase: true },
  Outline: { outline: true },
  Disabled: { disabled: true },
  Loading: { isLoading: true },
  'Left icon': { LeftIcon: Heart },
  'Right icon': { RightIcon: Heart },
  'Icon apart': { Icon: Heart },
  'Icon apart, loading': { Icon: Heart, isLoading: true },
};

/**
 * Object.keys returns plain strings, so the cast restores the type that the size property expects.
 * The sizes come first, then the states.
 */
export function Buttons() {
  return (
    <>
      {(Object.keys(Button.size) as ButtonSize[]).map(size => (
        <Button key={size} size={size}>
          {size}
        </Button>
      ))}
      {Object.entries(BUTTONS).map(([label, props]) => (
        <Button key={label} {...props}>
          {label}
        </Button>
      ))}
    </>
  );
}

/**
 * Puts the filled and the outlined form of a type in one row. Both halves take equal shares of the
 * width left by the gap of 8.
 */
export function ButtonTypes() {
  return (Object.keys(Button.type) as ButtonType[]).map(type => (
    <View key={type} style={styles.pair}>
      <Button type={type} size="smedium" style={styles.half}>
        {type}
      </Button>
      <Button type={type} size="smedium" outline style={styles.half}>
        {type}
      </Button>
    </View>
  ));
}

/**
 * Each icon sits in a cell of fixed width, and its name is cut to one line, so long names cannot
 * widen a column or make rows uneven.
 */
export function Icons() {
  const color = useTheme(COLORS.black, COLORS.white);
  return (
    <View style={styles.wrap}>
      {ICON_NAMES.map(name => (
        <View key={name} style={styles.icon}>
          <Icon name={name} size={28} color={color} />
          <RegularText fontSize={7} numberOfLines={1}>
            {name}
          </RegularText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  icon: { width: 51, alignItems: 'center', gap: 4, paddingVertical: 8 },
});
