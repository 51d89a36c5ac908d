import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useRouteName } from '@/hooks/core/navigation';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { Info } from '@/ui/Text/Text';
import { GridList } from './Lists';

const { Navigator, Screen } = createMaterialTopTabNavigator();

const Page = () => <Info style={styles.page}>{useRouteName()}</Info>;
const GridPage = () => (
  <View style={styles.grid}>
    <GridList />
  </View>
);

export function TopTabs() {
  return (
    <View style={styles.frame}>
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

const styles = StyleSheet.create({
  frame: { height: 356, marginHorizontal: -16 },
  grid: { paddingHorizontal: 16, paddingTop: 8 },
  page: { padding: 24 },
});
