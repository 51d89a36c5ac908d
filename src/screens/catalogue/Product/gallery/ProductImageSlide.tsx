import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { AbsoluteLoader } from '@/ui/Loader/Loader';
import { PinchZoomView } from '@/ui/PinchZoomView/PinchZoomView';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { useShownSize } from '../hooks/shown';

const { selectImage, selectBlurHash, selectDescription } = productSize.selectors;

type Picture = { url?: string; blurHash?: string };

/** Sizes have one picture at several addresses. While its blur hash stays, it is not loaded again. */
const useShownPicture = () => {
  const url = useShownSize(selectImage);
  const blurHash = useShownSize(selectBlurHash);
  const [shown, setShown] = useState<Picture>({ url, blurHash });
  if (blurHash !== shown.blurHash || (url !== shown.url && !(blurHash && shown.url))) {
    setShown({ url, blurHash });
  }
  return shown;
};

const LoadingPicture = ({ url, blurHash }: Picture) => {
  const [isLoaded, setLoaded] = useState(false);
  const endLoad = useCallback(() => setLoaded(true), []);
  const picture = {
    url,
    resizeMode: 'contain',
    testID: ACCESSIBILITY.ProductFullImage,
    style: StyleSheet.absoluteFill,
  } as const;
  return (
    <>
      <RemoteImage
        {...picture}
        priority="high"
        accessibilityLabel={useShownSize(selectDescription)}
        onLoadEnd={endLoad}
      />
      {!isLoaded && (
        <>
          <AbsoluteLoader color={COLORS.primary} />
          <RemoteImage {...picture} tiny blurHash={blurHash} />
        </>
      )}
    </>
  );
};

/** The shown size's picture, whole. A blurred copy fills the room that it leaves. */
export function ProductImageSlide({ onZoom }: { onZoom: () => void }) {
  const picture = useShownPicture();
  return (
    <>
      <RemoteImage tiny url={picture.url} blurRadius={24} style={styles.backdrop} />
      <PinchZoomView onZoom={onZoom}>
        <LoadingPicture key={picture.url} {...picture} />
      </PinchZoomView>
    </>
  );
}

// The blurred copy reaches beyond the slide, since a blur fades out at its edges.
const styles = StyleSheet.create({ backdrop: { position: 'absolute', inset: -64 } });
