import { Fragment, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';
import { DebouncedStepButton } from './buttons';
import type { StepProps } from './OrderTimelineStep';
import { StepCard } from './StepCard';

const DAY_WIDTH = 42;

/** How far the bar is scrolled at first: to today, or to its end where the rest is in view. */
export const getDaysBarOffset = (totalDays: number, daysLeft: number, visibleDays: number) =>
  DAY_WIDTH * Math.max(0, totalDays - Math.max(daysLeft, visibleDays));

type BarProps = { totalDays: number; daysLeft: number; isPreview?: boolean };

/** A dot for each day, filled up to today. */
function CheckoutDaysBar({ totalDays, daysLeft, isPreview }: BarProps) {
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
      showsHorizontalScrollIndicator={false}
      scrollEnabled={scrolls}
      onContentSizeChange={() => scrollTo(offset)}
      contentContainerStyle={[styles.days, !scrolls && styles.fittedDays]}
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

function CompleteOrderButton({ orderId }: { orderId: string }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <DebouncedStepButton
      testID={TEST_IDS.feedbackButton}
      onPress={() => navigate('Feedback', { orderId })}
      style={styles.button}
    >
      {t('orderTimeline.completeOrder')}
    </DebouncedStepButton>
  );
}

const DEADLINE_FORMAT = 'do LLL yyyy';

/** How long the customer may still try the box on. The server counts the days. */
export function CheckoutCountdown({
  orderId,
  isPreview,
}: Pick<StepProps, 'orderId' | 'isPreview'>) {
  const date = useSelectorFor(order.selectors.selectCheckoutDeadlineDate, orderId);
  const totalDays = useSelectorFor(order.selectors.selectCheckoutTotalDays, orderId);
  const daysLeft = useSelectorFor(order.selectors.selectCheckoutDaysLeft, orderId);
  const deadline = format(date ?? '', DEADLINE_FORMAT);
  return (
    <>
      <StepCard
        title={t('orderTimeline.haveXDaysToCompleteCheckout', { count: daysLeft })}
        subtitle={t('orderTimeline.completeYourCheckoutBy', { deadline })}
      >
        {/* The card's title says the same. */}
        <View aria-hidden>
          <CheckoutDaysBar totalDays={totalDays} daysLeft={daysLeft} isPreview={isPreview} />
        </View>
      </StepCard>
      <CompleteOrderButton orderId={orderId} />
    </>
  );
}

const coming = setTheme(COLORS.grey4, COLORS.grey12);

const useStyles = createStyles({
  // Astride the card's lower edge.
  button: { alignSelf: 'center', minWidth: 180, marginTop: -20 },
  days: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 32 },
  // The card is narrower than `visibleDays` reckons: days that can't be scrolled move closer.
  fittedDays: { width: '100%' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  dots: { flexDirection: 'row', alignItems: 'center', marginVertical: 8, paddingHorizontal: 4 },
  dot: { width: 12, height: 12, borderRadius: 6, marginHorizontal: 4, backgroundColor: coming },
  connector: { flex: 1, minWidth: 10, height: 1, backgroundColor: coming },
  reached: { backgroundColor: COLORS.primary },
});
