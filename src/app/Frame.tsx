import { StatusBar as PlatformStatusBar } from 'react-native';
import { UploadBanner } from '@/components/camera/UploadBanner/UploadBanner';
import { ModalNavigator } from '@/navigation/ModalNavigator';
import { MainTabBar } from '@/navigation/tabBar/MainTabBar';
import type { RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { useTheme } from '@/theme/theme';

/** Routes with pictures or video up to the top edge, on black in either theme. */
const ON_BLACK: ReadonlySet<RouteName> = new Set([
  'Feed',
  'PhotoStack',
  'UserPostPreview',
  'RelatedPostPreview',
  'BrandPostPreview',
  'ProfilePostPreview',
  'ShopPostPreview',
  'Review',
  'EnlargedImage',
  'PostStats',
  'BrandInfo',
  'Trimming',
  'HowItWorks',
  'CustomBox',
  'StreamRecorder',
  'StreamViewer',
  'LiveSearchPreview',
  'LiveGroupPreview',
]);

/** Keeps the phone's clock and battery readable over whatever lies beneath them. */
function StatusBar() {
  const themed = useTheme('dark-content', 'light-content');
  const route = useCurrentRouteName();
  return <PlatformStatusBar barStyle={route && ON_BLACK.has(route) ? 'light-content' : themed} />;
}

/** The overlays above the screens, from the lowest to the topmost. */
export default function Frame() {
  return (
    <>
      <MainTabBar />
      <StatusBar />
      <UploadBanner />
      <ModalNavigator />
    </>
  );
}
