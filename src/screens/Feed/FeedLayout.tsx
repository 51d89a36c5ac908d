import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CreditsCounter } from '@/components/CreditsCounter/CreditsCounter';
import { ScreenGradient } from '@/components/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/components/ScreenHeader/ScreenHeader';
import { FeedEmptyState } from './FeedEmptyState';
import { FeedErrorState } from './FeedErrorState';
import { FeedHeaderLeft } from './FeedHeaderLeft';
import { FeedLoader } from './FeedLoader';
import { FeedSwiper } from './FeedSwiper';

/** The deck, with what lies over it in this order. */
export const FeedLayout = memo(() => (
  <View style={styles.screen}>
    <ScreenHeader headerTransparent headerLeft={FeedHeaderLeft} headerRight={CreditsCounter}>
      <FeedSwiper />
      <ScreenGradient top />
      <FeedLoader />
      <FeedEmptyState />
      <FeedErrorState />
    </ScreenHeader>
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
