import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterFirstLook } from '@/hooks/core/firstLook';
import { FeedSwiper } from './FeedSwiper';

const FeedFrame = afterFirstLook(() => import('./FeedFrame'));

export const FeedLayout = memo(() => (
  <View style={styles.screen}>
    <FeedSwiper />
    <FeedFrame />
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
