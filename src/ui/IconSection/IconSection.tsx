import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Info, Title } from '@/ui/Text/Text';

type WrapperProps = { Component?: ComponentType; style?: StyleProp<ViewStyle> };

/** Centres what it draws at the top of a page. */
export function IconWrapper({ Component, style }: WrapperProps) {
  return Component ? (
    <View style={[styles.icon, style]}>
      <Component />
    </View>
  ) : null;
}

type Props = {
  Icon?: ComponentType;
  title?: ReactNode;
  info?: ReactNode;
  smallerFont?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  infoStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
};

/** What many pages open with: an icon, a title and a few words. */
export function IconSection({
  Icon,
  title,
  info,
  smallerFont = false,
  style,
  iconStyle,
  infoStyle,
  testID,
  children,
}: Props) {
  return (
    <View style={[styles.section, style]} testID={testID}>
      <IconWrapper Component={Icon} style={iconStyle} />
      <Title role="heading" style={{ fontSize: smallerFont ? 12 : 16 }}>
        {title}
      </Title>
      {info ? <Info style={[styles.info, infoStyle]}>{info}</Info> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'center', marginBottom: 16 },
  section: { marginTop: 8, marginBottom: 24 },
  info: { marginHorizontal: 12, paddingTop: 12 },
});
