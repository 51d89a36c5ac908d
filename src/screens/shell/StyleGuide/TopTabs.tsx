import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useRouteName } from '@/hooks/core/navigation';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { Info } from '@/ui/Text/Text';

const { Navigator, Screen } = createMaterialTopTabNavigator();

const Page = () => <Info style={styles.page}>{useRouteName()}</Info>;

export function TopTabs() {
  return (
    <View style={styles.frame}>
      <NavigationIndependentTree>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Navigator>
            <Screen name="MyClosetToTry" component={Page} options={{ title: 'Your Cart' }} />
            <Screen name="MyClosetWish" component={Page} options={{ title: 'Wishlist' }} />
            <Screen name="MyClosetOwned" component={Page} options={{ title: 'Kept Items' }} />
          </Navigator>
        </NavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 110, marginHorizontal: -16 },
  page: { padding: 24 },
});
