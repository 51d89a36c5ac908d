import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeedSwiper } from './FeedSwiper';

export const FeedLayout = memo(() => (
  <View style={styles.screen}>
    <FeedSwiper />
  </View>
));

const styles = StyleSheet.create({ screen: { flex: 1 } });
