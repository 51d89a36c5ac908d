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
export const Passive = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.passive}>
    {children}
  </View>
);

export const NameText = (props: TextProps) => (
  <SemiBoldText numberOfLines={1} {...props} style={styles.text} />
);

export const DetailText = (props: TextProps) => (
  <RegularText numberOfLines={1} {...props} style={styles.text} />
);

export const TimeText = ({ children }: { children: ReactNode }) => (
  <RegularText color={useTheme(COLORS.grey6, COLORS.darkShadow)} style={styles.time}>
    {children}
  </RegularText>
);

/** What happened and, never cut, how long ago. On a small phone the time may take the next line. */
export const DetailLine = ({ text, elapsed }: { text?: string; elapsed: string }) => (
  <Passive>
    {text ? <DetailText>{text}</DetailText> : null}
    <TimeText>{elapsed}</TimeText>
  </Passive>
);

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
