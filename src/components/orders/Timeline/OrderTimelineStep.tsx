import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';
import type { StepIcon } from './icons';

const DATE_FORMAT = 'LLL dd, yyyy';
const ICON_WIDTH = 32;
const ICON_GAP = 16;

/** The props that the timeline and the list of active orders give each step. */
export type StepProps = {
  orderId: string;
  isActive?: boolean;
  Icon?: StepIcon;
  /** Draws a card instead of a row of the timeline, also for a step that the order has not met. */
  isPreview?: boolean;
  /** Without it, the card has one button, which opens the timeline. */
  showActionButtons?: boolean;
};

type Props = StepProps & {
  title: string;
  description?: ReactNode;
  date?: string;
  /** No dashed line leads on to a next row. */
  isLast?: boolean;
  /** The line to the next row lies under the actions, which take the row's whole width. */
  absoluteDashLine?: boolean;
  /** The order has not met the step: the timeline has no row for it. */
  isHidden?: boolean;
  /** The step's actions. */
  children?: ReactNode;
};

export function OrderTimelineStep({ isPreview, isHidden, ...props }: Props) {
  if (isPreview) {
    return <TimelineStepPreview {...props} />;
  }
  return isHidden ? null : <TimelineStepRow {...props} />;
}

function TimelineStepRow({
  Icon,
  title,
  date,
  description,
  children,
  isActive = false,
  isLast = false,
  absoluteDashLine = false,
}: Props) {
  const styles = useStyles();
  const bgColor = useTheme(COLORS.grey2, COLORS.grey32);
  return (
    <View role="listitem" aria-current={isActive ? 'step' : undefined}>
      <View style={styles.head}>
        <View style={styles.iconColumn}>{Icon && <Icon bgColor={bgColor} />}</View>
        <SemiBoldText role="heading" style={[styles.title, !isActive && styles.quiet]}>
          {title}
        </SemiBoldText>
        {date ? (
          <RegularText fontSize={10} style={[styles.line, styles.quiet]}>
            {format(date, DATE_FORMAT)}
          </RegularText>
        ) : null}
      </View>
      <View style={styles.body}>
        {!isLast && <DashedLine />}
        {isActive && (
          <>
            <RegularText fontSize={12} style={[styles.description, styles.indented, styles.quiet]}>
              {description}
            </RegularText>
            <View style={!absoluteDashLine && styles.indented}>{children}</View>
          </>
        )}
      </View>
    </View>
  );
}

/** An SVG, since iOS can't dash a border on one side only. */
function DashedLine() {
  return (
    <View testID="stepConnector" style={useStyles().connector}>
      <Svg style={StyleSheet.absoluteFill} width={ICON_WIDTH} height="100%" aria-hidden>
        <Line
          x1={ICON_WIDTH / 2}
          x2={ICON_WIDTH / 2}
          y1={0}
          y2="100%"
          stroke={COLORS.grey26}
          strokeOpacity={0.2}
          strokeWidth={2}
          strokeDasharray="4 3"
        />
      </Svg>
    </View>
  );
}

function TimelineStepPreview({ orderId, title, description, children, showActionButtons }: Props) {
  const styles = useStyles();
  const type = useTheme('gray', 'darkGray');
  return (
    <View style={styles.card}>
      <SemiBoldText role="heading" fontSize={18} style={styles.cardTitle}>
        {title}
      </SemiBoldText>
      <RegularText fontSize={12} color={COLORS.grey5} style={styles.cardDescription}>
        {description}
      </RegularText>
      {showActionButtons ? (
        children
      ) : (
        <Button
          outline
          type={type}
          onPress={() => navigate('Order', { orderId })}
          style={styles.toOrder}
        >
          <SemiBoldText fontSize={11}>{t('orderTimeline.goToOrderPage')}</SemiBoldText>
        </Button>
      )}
    </View>
  );
}

const useStyles = createStyles({
  head: { flexDirection: 'row', alignItems: 'center' },
  iconColumn: { width: ICON_WIDTH, marginRight: ICON_GAP, marginVertical: 2, alignItems: 'center' },
  title: { flex: 1, lineHeight: 24 },
  line: { lineHeight: 24 },
  quiet: { color: setTheme(COLORS.grey5, COLORS.grey26) },
  body: { paddingBottom: 16 },
  connector: { position: 'absolute', top: 2, bottom: 2, left: 0, width: ICON_WIDTH },
  indented: { marginLeft: ICON_WIDTH + ICON_GAP },
  description: { lineHeight: 24, marginBottom: 8 },
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 20,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
  cardTitle: { lineHeight: 22, textAlign: 'center' },
  cardDescription: { lineHeight: 24, marginTop: 4, marginBottom: 16, textAlign: 'center' },
  toOrder: { width: 150, alignSelf: 'center' },
});
