import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { payoutTransfer } from '@/state/credits/payoutTransfer';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';
import { caption } from '../looks';

/** An arrow that leaves a bracket, with a tick beside it. */
const PayoutSuccessIllustration = () => (
  <Svg aria-hidden width={88} height={83} viewBox="0 0 88 83">
    <Circle
      cx={41.5}
      cy={41.5}
      r={41}
      fill="none"
      stroke={COLORS.primary}
      strokeDasharray="1 9"
      strokeLinecap="round"
    />
    <Circle cx={41.5} cy={41.5} r={33} fill={COLORS.primary} />
    <Circle cx={74} cy={16} r={12} fill={COLORS.lightGreen} />
    <G
      fill="none"
      stroke={COLORS.white}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Path d="M40 30H30v23h10M38 41.5h17m-6-6l6 6-6 6" />
      <Path d="M69 16l3.5 3.5L79 13" />
    </G>
  </Svg>
);

const SmallLine = ({ text }: { text: string }) => (
  <RegularText style={styles.small}>{text}</RegularText>
);

const LargeLine = ({ text }: { text: string }) => (
  <SemiBoldText role="heading" style={styles.large}>
    {text}
  </SemiBoldText>
);

function BankPayoutSuccessText() {
  const amount = formatAmount(useAppSelector(payoutTransfer.selectors.selectAmount));
  return (
    <>
      <SmallLine text={t('payout.successBankLine1')} />
      <LargeLine text={t('payout.successBankLine2')} />
      <RegularText style={styles.paid}>{t('payout.successBankLine3', { amount })}</RegularText>
      <SmallLine text={t('payout.successBankLine4')} />
    </>
  );
}

const CreditsPayoutSuccessText = () => (
  <>
    <SmallLine text={t('payout.successMivoLine1')} />
    <LargeLine text={t('payout.successMivoLine2')} />
  </>
);

export function PayoutSuccess({ isBankTransfer }: { isBankTransfer: boolean }) {
  const { goBack } = useNavigation();
  const { bottomInset } = useLayout();
  return (
    <>
      <View accessibilityLiveRegion="polite" style={styles.middle}>
        <PayoutSuccessIllustration />
        {isBankTransfer ? <BankPayoutSuccessText /> : <CreditsPayoutSuccessText />}
      </View>
      <Button
        uppercase
        fontSize={10}
        onPress={goBack}
        style={{ marginHorizontal: 16, marginBottom: (bottomInset || 16) + 16 }}
      >
        {t('payout.okay')}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  small: { ...caption, marginTop: 24, lineHeight: 16, textAlign: 'center' },
  large: { marginBottom: -12, fontSize: 50, letterSpacing: -1 },
  paid: { marginTop: 32, lineHeight: 20, textAlign: 'center' },
});
