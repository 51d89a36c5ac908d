import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ImpactText } from '@/ui/Text/Text';

/** The page of a live show in a deck. It brings its own way back. */
export const LivePost = ({ liveId }: { liveId: string }) => {
  const { goBack } = useNavigation();
  const { screenWidth, screenHeight, topInset, bottomInset } = useLayout();
  const show = useAppSelector(state => post.selectors.selectItem(state, liveId));
  return (
    <DarkThemeProvider>
      <View style={[styles.page, { width: screenWidth, height: screenHeight }]}>
        <RemoteImage
          url={show?.imageUrl}
          blurHash={show?.blurHash}
          raw
          style={StyleSheet.absoluteFill}
        />
        <BackArrowButton onPress={goBack} style={[styles.back, { top: topInset + 16 }]} />
        <ImpactText fontSize={28} style={[styles.title, { bottom: bottomInset + 32 }]}>
          {show?.title}
        </ImpactText>
      </View>
    </DarkThemeProvider>
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.black },
  back: { position: 'absolute', left: 16 },
  title: { position: 'absolute', right: 24, left: 24 },
});
