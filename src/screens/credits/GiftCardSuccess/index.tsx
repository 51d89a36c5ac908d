import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useTrackCreditScreenTapped } from '@/hooks/posts/useTrackCreditScreenTapped';
import { t } from '@/i18n/t';
import { redeemGiftCard } from '@/state/credits/redeemGiftCard';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { Button } from '@/ui/Button/Button';
import { IconSection } from '@/ui/IconSection/IconSection';
import { StyledModal } from '@/ui/StyledModal/StyledModal';

const BOW = 'M80 58C70 34 48 40 56 52c4 6 14 6 24 6zm0 0c10-24 32-18 24-6-4 6-14 6-24 6z';
const SPARKS = 'M22 36v12M16 42h12M138 92v10M133 97h10';

/** A wrapped present. */
function GiftIllustration() {
  return (
    <Svg aria-hidden width={160} height={150} viewBox="0 0 160 150">
      <Circle cx={80} cy={78} r={68} fill={COLORS.lowOpacityPrimary} />
      <Rect x={48} y={72} width={64} height={46} rx={5} fill={COLORS.primary} />
      <Rect x={42} y={59} width={76} height={18} rx={4} fill={COLORS.liveGradientEnd} />
      <Rect x={74} y={59} width={12} height={59} fill={COLORS.lemon} />
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Path d={BOW} stroke={COLORS.lemon} strokeWidth={5} />
        <Path d={SPARKS} stroke={COLORS.primary} strokeWidth={2.5} />
      </G>
      <Circle cx={128} cy={34} r={4} fill={COLORS.liveGradientEnd} />
      <Circle cx={26} cy={104} r={3} fill={COLORS.lemon} />
    </Svg>
  );
}

/** Says what a gift code was worth, and leads to the credits. */
export default function GiftCardSuccess() {
  const { navigate } = useNavigation();
  const trackTapped = useTrackCreditScreenTapped();
  const credits = useAppSelector(redeemGiftCard.selectors.selectCredits) ?? 0;
  const showCredits = () => {
    trackTapped();
    navigate('MyCredits');
  };
  return (
    <StyledModal>
      <IconSection
        Icon={GiftIllustration}
        title={t('redeemGiftCardSuccess.title', { credits })}
        info={t('redeemGiftCardSuccess.info')}
      >
        <Button
          {...testProps(ACCESSIBILITY.RedeemGiftCardCodeSubmit)}
          testID={TEST_IDS.showCreditsButton}
          size="large"
          onPress={showCredits}
          style={styles.button}
        >
          {t('redeemGiftCardSuccess.showCredits')}
        </Button>
      </IconSection>
    </StyledModal>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 32 } });
