import { Fragment, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';

const DAY_WIDTH = 42;

/** Where the bar opens: at today, or at its end when that is in view from today. */
export const getDaysBarOffset = (totalDays: number, daysLeft: number, visibleDays: number) =>
  DAY_WIDTH * Math.max(0, totalDays - Math.max(daysLeft, visibleDays));

type Props = { totalDays: number; daysLeft: number; isPreview?: boolean };

/** A dot for each day, filled up to today. */
export function CheckoutDaysBar({ totalDays, daysLeft, isPreview }: Props) {
  const styles = useStyles();
  const scroller = useRef<ScrollViewInstance>(null);
  const visibleDays = Math.floor((screenWidth - (isPreview ? 48 : 16)) / DAY_WIDTH);
  const offset = getDaysBarOffset(totalDays, daysLeft, visibleDays);
  const scrollTo = useEvent((x: number) => scroller.current?.scrollTo({ x, animated: false }));
  useEffect(() => scrollTo(offset), [offset]);

  const scrolls = totalDays > visibleDays;
  const days = Array.from({ length: totalDays }, (_, day) => day);
  const today = totalDays - daysLeft;
  return (
    <ScrollView
      ref={scroller}
      horizontal
      // The card's title says the same.
      aria-hidden
      showsHorizontalScrollIndicator={false}
      scrollEnabled={scrolls}
      onContentSizeChange={() => scrollTo(offset)}
      contentContainerStyle={[styles.content, !scrolls && styles.fitted]}
    >
      <View style={{ width: DAY_WIDTH * days.length, flexShrink: scrolls ? 0 : 1 }}>
        <View style={styles.labels}>
          {days.map(day => (
            <RegularText key={day} fontSize={10} color={COLORS.grey5}>
              {t('orderTimeline.dayX', { dayIndex: day + 1 })}
            </RegularText>
          ))}
        </View>
        <View style={styles.dots}>
          {days.map(day => (
            <Fragment key={day}>
              {day > 0 && <View style={[styles.connector, day <= today && styles.reached]} />}
              <View
                testID={day <= today ? 'reachedDay' : 'comingDay'}
                style={[styles.dot, day <= today && styles.reached]}
              />
            </Fragment>
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

const coming = setTheme(COLORS.grey4, COLORS.grey12);

const useStyles = createStyles({
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 32 },
  // The card is narrower than `visibleDays` reckons: days that can't be scrolled to move closer.
  fitted: { width: '100%' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  dots: { flexDirection: 'row', alignItems: 'center', marginVertical: 8, paddingHorizontal: 4 },
  dot: { width: 12, height: 12, borderRadius: 6, marginHorizontal: 4, backgroundColor: coming },
  connector: { flex: 1, minWidth: 10, height: 1, backgroundColor: coming },
  reached: { backgroundColor: COLORS.primary },
});
