import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Carousel, type CarouselHandle } from '@/ui/Carousel/Carousel';
import { LazyHorizontalList } from '@/ui/LazyHorizontalList/LazyHorizontalList';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BoldText, Title } from '@/ui/Text/Text';

const CARDS = Array.from({ length: 10 }, (_, index) => String(index + 1));

export function Sliders() {
  const styles = useStyles();
  const list = (isLoading: boolean) => (
    <ShimmerLoader isLoading={isLoading}>
      <SectionHeader title="New arrivals" onPress={() => {}} isLoading={isLoading} />
      <LazyHorizontalList
        data={CARDS}
        itemSize={{ width: 150, height: 90 }}
        renderItem={({ item }) => (
          <View style={styles.card}>
            <BoldText>{item}</BoldText>
          </View>
        )}
      />
    </ShimmerLoader>
  );
  return (
    <View style={{ marginHorizontal: -16 }}>
      {list(false)}
      {list(true)}
    </View>
  );
}

export function Steps() {
  const steps = useRef<CarouselHandle>(null);
  return (
    <View style={styles.wide}>
      <Carousel
        data={['Start', 'Log in', 'Register']}
        inactiveSlideOpacity={0}
        innerRef={steps}
        renderItem={(name, index) => (
          <View style={styles.step}>
            <Title>{name}</Title>
            <Button size="small" onPress={() => steps.current?.snapToItem((index + 1) % 3)}>
              {t('accessory.next')}
            </Button>
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  step: { alignItems: 'center', gap: 12, paddingVertical: 24 },
});

const useStyles = createStyles({
  card: {
    height: 90,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
});
