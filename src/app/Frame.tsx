import { UploadBanner } from '@/components/camera/UploadBanner/UploadBanner';
import { ModalNavigator } from '@/navigation/overlay/ModalNavigator';
import { StatusBar } from '@/navigation/StatusBar';
import { MainTabBar } from '@/navigation/tabBar/MainTabBar';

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
