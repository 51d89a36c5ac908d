import { ModalNavigator } from '@/navigation/overlay/ModalNavigator';
import { StatusBar } from '@/navigation/StatusBar';
import { MainTabBar } from '@/navigation/tabBar/MainTabBar';

/** What lies over the screens, each over those before it. */
export default function Frame() {
  return (
    <>
      <MainTabBar />
      <StatusBar />
      <ModalNavigator />
    </>
  );
}
