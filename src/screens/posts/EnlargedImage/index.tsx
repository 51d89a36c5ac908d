import { StyleSheet, View } from 'react-native';
import { HEADER_HEIGHT } from '@/config/layout';
import { screenHeight, screenWidth } from '@/config/screen';
import { useNavigationParam } from '@/hooks/core/navigation';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { CloseIcon } from '@/ui/Icon/Icon';
import { PinchZoomView } from '@/ui/PinchZoomView/PinchZoomView';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { fitPicture, type Size } from './fitPicture';

const BOX = { width: screenWidth, height: screenHeight - HEADER_HEIGHT };

const CloseButton = () => <BackButton Icon={CloseIcon} fill={COLORS.white} />;

function EnlargedImageView({ source, width, height }: Size & { source?: { uri: string } }) {
  return (
    <View style={styles.screen}>
      <ScreenHeader headerTransparent headerLeft={CloseButton}>
        <PinchZoomView>
          <View style={styles.stage}>
            <ThumbImage source={source} resizeMode="contain" style={{ width, height }} />
          </View>
        </PinchZoomView>
      </ScreenHeader>
    </View>
  );
}

/** One picture, as large as the screen allows. */
export default function EnlargedImage() {
  const source = useNavigationParam('EnlargedImage', 'source');
  const imageRatio = useNavigationParam('EnlargedImage', 'imageRatio');
  const width = useNavigationParam('EnlargedImage', 'width');
  const height = useNavigationParam('EnlargedImage', 'height');
  return <EnlargedImageView source={source} {...fitPicture({ width, height, imageRatio }, BOX)} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.black },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
