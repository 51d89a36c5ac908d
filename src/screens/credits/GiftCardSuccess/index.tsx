import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useTrackCreditScreenTapped } from '@/hooks/posts/useTrackCreditScreenTapped';
import { t } from '@/i18n/t';
import { redeemGiftCard } from '@/state/account/redeemGiftCard';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { Button } from '@/ui/Button/Button';
import { IconSection } from '@/ui/IconSection/IconSection';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { GiftIllustration } from './GiftIllustration';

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
