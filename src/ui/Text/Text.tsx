import { Platform, type TextProps as PlatformTextProps, Text } from 'react-native';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';

/** Sizes are fixed: the system's text size never changes a layout. */
export type TextProps = Omit<PlatformTextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'> & {
  /** 14 when absent. */
  fontSize?: number | null;
  /** Black, or white in the dark theme, when absent or empty. */
  color?: string | null;
};

export function RegularText(props: TextProps) {
  return <Text {...useTextProps('regular', props)} />;
}

export function LightText(props: TextProps) {
  return <Text {...useTextProps('light', props)} />;
}

export function SemiBoldText(props: TextProps) {
  return <Text {...useTextProps('semiBold', props)} />;
}

export function BoldText(props: TextProps) {
  return <Text {...useTextProps('bold', props)} />;
}

export function ImpactText(props: TextProps) {
  return <Text {...useTextProps('impact', props)} />;
}

/** Size and colour are its own; only `style` changes them. */
export function Title({ style, ...props }: TextProps) {
  return <SemiBoldText {...balanced} {...props} style={[useStyles().title, style]} />;
}

/** Size and colour are its own; only `style` changes them. */
export function Info({ style, ...props }: TextProps) {
  return <RegularText {...balanced} {...props} style={[useStyles().info, style]} />;
}

/** Centred lines are of about the same length: none holds a last word alone. */
const balanced = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;
const centred = {
  textAlign: 'center',
  ...Platform.select({ web: { textWrap: 'balance' } }),
} as const;

type Face = 'light' | 'regular' | 'semiBold' | 'bold' | 'impact';

function useTextProps(face: Face, { fontSize, color, style, ...props }: TextProps) {
  const own = { ...(fontSize != null && { fontSize }), ...(color && { color }) };
  return { ...props, allowFontScaling: false, style: [useStyles()[face], own, style] };
}

const text = {
  fontSize: 14,
  color: setTheme(COLORS.dark, COLORS.light),
  // As on phones, where a text gives way to what stands beside it only with a `flexShrink` of its own.
  ...Platform.select({ web: { flexShrink: 0, maxWidth: '100%' } as const }),
};

const useStyles = createStyles({
  light: { ...text, fontFamily: FONTS.light },
  regular: { ...text, fontFamily: FONTS.regular },
  semiBold: { ...text, fontFamily: FONTS.semiBold },
  bold: { ...text, fontFamily: FONTS.bold },
  impact: { ...text, fontFamily: FONTS.impact },
  title: {
    fontSize: 18,
    lineHeight: 22,
    ...centred,
    color: setTheme(COLORS.ink, COLORS.white),
  },
  info: {
    fontSize: 12,
    lineHeight: 20,
    ...centred,
    color: setTheme(COLORS.grey6, COLORS.darkShadow),
  },
});
