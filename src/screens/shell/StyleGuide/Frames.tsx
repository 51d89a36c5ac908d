import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { CloseIcon, Icon } from '@/ui/Icon/Icon';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { IconButton } from '@/ui/IconButton/IconButton';
import { IconSection } from '@/ui/IconSection/IconSection';
import { LogoHeader } from '@/ui/Logo/LogoHeader';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { StyledModal } from '@/ui/StyledModal/StyledModal';

const Back = () => <BackArrowButton onPress={() => {}} />;
const Close = () => (
  <IconButton
    Icon={CloseIcon}
    fill={useTheme(COLORS.black, COLORS.white)}
    accessibilityLabel="Close"
  />
);

export function Headers() {
  return (
    <>
      <View style={styles.wide}>
        <ScreenHeader title="My closet" headerLeft={Back} headerRight={Close} />
      </View>
      <View style={[styles.wide, styles.modal]}>
        <StyledModal header="Reset password" headerLeft={Back}>
          <LogoHeader title="We will send you a link to set a new one." />
          <Button>{t('accessory.next')}</Button>
        </StyledModal>
      </View>
      <IconSection
        Icon={() => <Icon name="gift" size={48} color={COLORS.primary} />}
        title="Redeem a gift card"
        info="The code is on the back of the card."
      />
    </>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  modal: { height: 300 },
});
