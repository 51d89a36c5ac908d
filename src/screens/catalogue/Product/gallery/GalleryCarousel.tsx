import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { Deferred } from '@/ui/Deferred/Deferred';
import { PagedList } from '@/ui/PagedList/PagedList';
import { useShownFamily } from '../hooks/shown';
import { GalleryArrow } from './GalleryArrow';
import { PostSlide } from './PostSlide';
import { ProductImageSlide } from './ProductImageSlide';

const { selectCarouselData, selectPostsSample } = productSizeless.selectors;

/** The product's picture, then the posts that show it. Only the arrows move it. */
export function GalleryCarousel({ trackZoomed }: { trackZoomed: () => void }) {
  const slides = useShownFamily(selectCarouselData);
  usePopulatePosts(useShownFamily(selectPostsSample));

  const last = slides.length - 1;
  const [position, setPosition] = useState(0);
  // Another colour may have fewer slides.
  if (position > last) {
    setPosition(last);
  }

  return (
    <View style={styles.fill}>
      <PagedList
        data={slides}
        index={position}
        renderItem={({ item, index }) => (
          <View aria-hidden={index !== position} style={styles.slide}>
            {index === 0 ? <ProductImageSlide onZoom={trackZoomed} /> : <PostSlide postId={item} />}
          </View>
        )}
      />
      <Deferred>
        <GalleryArrow isBack isVisible={position > 0} onPress={() => setPosition(position - 1)} />
      </Deferred>
      <GalleryArrow isVisible={position < last} onPress={() => setPosition(position + 1)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, slide: { flex: 1, overflow: 'hidden' } });
