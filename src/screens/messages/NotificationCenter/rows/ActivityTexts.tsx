import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { breakpoints } from '@/config/constants';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { RegularText, SemiBoldText, type TextProps } from '@/ui/Text/Text';
import { parseISO } from '@/utils/dates';
import { formatDistanceToNowStrict } from '@/utils/dateTexts';

export const getElapsed = (refreshedAt: string) => formatDistanceToNowStrict(parseISO(refreshedAt));

/** Leaves presses, and screen readers, to the row behind it. */
export function Passive({ children }: { children: ReactNode }) {
  return (
    <View aria-hidden style={styles.passive}>
      {children}
    </View>
  );
}

export function NameText(props: TextProps) {
  return <SemiBoldText numberOfLines={1} {...props} style={styles.text} />;
}

export function DetailText(props: TextProps) {
  return <RegularText numberOfLines={1} {...props} style={styles.text} />;
}

export function TimeText({ children }: { children: ReactNode }) {
  return (
    <RegularText color={useTheme(COLORS.grey6, COLORS.darkShadow)} style={styles.time}>
      {children}
    </RegularText>
  );
}

/** What happened and, never cut, how long ago. On a small phone the time may take the next line. */
export function DetailLine({ text, elapsed }: { text?: string; elapsed: string }) {
  return (
    <Passive>
      {text ? <DetailText>{text}</DetailText> : null}
      <TimeText>{elapsed}</TimeText>
    </Passive>
  );
}

const styles = StyleSheet.create({
  passive: {
    flexDirection: 'row',
    flexWrap: breakpoints.small ? 'wrap' : 'nowrap',
    alignItems: 'baseline',
    columnGap: 6,
    maxWidth: '100%',
    pointerEvents: 'none',
  },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  time: { flexShrink: 0, fontSize: 11, lineHeight: 16 },
});
