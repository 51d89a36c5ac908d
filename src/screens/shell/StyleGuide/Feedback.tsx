/*
 * Displays notices and loading indicators with fixed sample content. The notices are drawn in
 * place as toasts, and touching one also sends it through the app's own notification hook, so both
 * ways of showing it can be compared. The loaders need no data and run for as long as they are on
 * screen.
 */
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/components/shell/Notification/Toast';
import { useNotification } from '@/hooks/shell/notices';
import type { Notice } from '@/state/shell/notifications';
import { COLORS } from '@/theme/colors';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { AnimatedLogo } from '@/ui/Logo/AnimatedLogo';
import { LogoLoader } from '@/ui/LogoLoader/LogoLoader';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

/**
 * The samples range from a bare title to a title with body and icon. Titles are used as React
 * keys, so they must differ.
 */
const NOTICES: readonly Notice[] = [
  { title: 'Thanks for your answer' },
  { title: 'This post is no longer available', icon: 'FAILED' },
  { title: 'This profile is private', body: 'Follow Ann to see her looks.', icon: 'LOCKED' },
  { title: 'Preferences saved', body: 'We are adjusting your feed.', icon: 'UPDATE' },
  { title: 'Your e-mail address is verified', icon: 'EMAIL' },
];

/**
 * Pressing and closing do the same thing: the notice is shown again through the hook, while the
 * toast in the list stays, because the list is constant.
 */
export function Notices() {
  const { show } = useNotification();
  return NOTICES.map(notice => (
    <Toast
      key={notice.title}
      notice={notice}
      onPress={() => show(notice)}
      onClose={() => show(notice)}
    />
  ));
}

/**
 * The placeholders imitate a person with two lines of text above a larger block. A radius of 24 on
 * a 48 by 48 square makes the round picture.
 */
export function Loaders() {
  return (
    <>
      <ShimmerLoader isLoading>
        <View style={styles.person}>
          <LoaderPlaceholder width={48} height={48} borderRadius={24} />
          <View style={styles.lines}>
            <LoaderPlaceholder height={12} width="60%" borderRadius={6} />
            <LoaderPlaceholder height={12} width="90%" borderRadius={6} />
          </View>
        </View>
        <LoaderPlaceholder height={80} borderRadius={12} />
      </ShimmerLoader>
      <View style={styles.stage}>
        <LogoLoader size={64} />
        <AnimatedLogo isPlaying isLooping />
      </View>
      <GradientOverlay />
    </>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  lines: { flex: 1, paddingTop: 8 },
  stage: { alignItems: 'center', borderRadius: 12, backgroundColor: COLORS.liveGradientStart },
});
