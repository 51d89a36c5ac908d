/*
 * Displays headers, a modal, an icon section and a set of working top tabs inside one page. The
 * tabs run in a navigation container of their own, cut off from the app's navigation, so switching
 * them leaves the surrounding screen where it is. The first tab holds a scrolling list, and the
 * others print the name of their route.
 */
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useRouteName } from '@/hooks/core/navigation';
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
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { Info } from '@/ui/Text/Text';
import { GridList } from './Lists';

const Back = () => <BackArrowButton onPress={() => {}} />;
/**
 * The colour comes from a hook, so this has to be rendered as a component and cannot be turned
 * into a ready-made element at module level.
 */
const Close = () => (
  <IconButton
    Icon={CloseIcon}
    fill={useTheme(COLORS.black, COLORS.white)}
    accessibilityLabel="Close"
  />
);

/**
 * The header and the modal are widened by 16 on both sides, past the box that holds them. The
 * modal also gets a fixed height, so that it takes a limited part of the page.
 */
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

/**
 * Created once, outside the component: a navigator made during rendering would be a new component
 * type each time, and the tabs would remount and lose their state.
 */
const { Navigator, Screen } = createMaterialTopTabNavigator();

const Page = () => <Info style={styles.page}>{useRouteName()}</Info>;
const GridPage = () => (
  <View style={styles.grid}>
    <GridList />
  </View>
);

/**
 * React Navigation refuses a container nested in another unless an independent tree separates
 * them. The document title is switched off so that, on the web, these tabs do not rename the page.
 */
export function TopTabs() {
  return (
    <View style={styles.tabs}>
      <NavigationIndependentTree>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Navigator>
            <Screen name="MyClosetToTry" component={GridPage} options={{ title: 'Your Cart' }} />
            <Screen name="MyClosetWish" component={Page} options={{ title: 'Wishlist' }} />
            <Screen name="MyClosetOwned" component={Page} options={{ title: 'Kept Items' }} />
          </Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

/**
 * The grid's side padding of 16 cancels the margin of -16 that the list sets on its own frame, so
 * the list ends flush with the tab.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  modal: { height: 300 },
  tabs: { height: 356, marginHorizontal: -16 },
  grid: { paddingHorizontal: 16, paddingTop: 8 },
  page: { padding: 24 },
});
