import { type ComponentType, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';
import { Carousel, type CarouselHandle } from '@/ui/Carousel/Carousel';

type Props<Step extends string, StepProps> = {
  /** In the order in which they lie beside one another. */
  steps: readonly Step[];
  current: Step;
  components: Readonly<Record<Step, ComponentType<StepProps>>>;
  /** What each step gets. */
  stepProps: StepProps;
};

/** The steps of a flow. All stay as they were left; only the current one is seen and in reach. */
export function StepCarousel<Step extends string, StepProps extends object>({
  steps,
  current,
  components,
  stepProps,
}: Props<Step, StepProps>) {
  const carousel = useRef<CarouselHandle>(null);
  const index = steps.indexOf(current);
  const showCurrent = useEvent(() => carousel.current?.snapToItem(index));
  useEffect(() => {
    const timer = setTimeout(showCurrent);
    return () => clearTimeout(timer);
  }, [index]);

  return (
    <Carousel
      innerRef={carousel}
      data={steps}
      renderItem={step => {
        const StepComponent: ComponentType<StepProps> = components[step];
        return (
          <View style={styles.slide}>
            <StepComponent {...stepProps} />
          </View>
        );
      }}
      scrollEnabled={false}
      inactiveSlideOpacity={0}
      keyboardShouldPersistTaps="handled"
      onSnapToItem={shown => {
        // A browser stops on the way when a field takes the focus meanwhile.
        if (shown !== index) {
          showCurrent();
        }
      }}
    />
  );
}

const styles = StyleSheet.create({ slide: { paddingHorizontal: 20 } });
