import { type ComponentType, useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { streamWizard } from '@/state/live/streamWizard';
import { getSteps, type Step } from '@/state/live/wizardSteps';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Carousel, type CarouselHandle } from '@/ui/Carousel/Carousel';
import { WizardDateStep, WizardNameStep, WizardTypeStep } from './steps';
import { WizardScheduleSummaryStep, WizardSummaryStep } from './summaries';
import { WizardThumbnailStep } from './WizardThumbnailStep';

const WIZARD_COMPONENTS: Readonly<Record<Step, ComponentType>> = {
  TYPE: WizardTypeStep,
  NAME: WizardNameStep,
  DATE: WizardDateStep,
  THUMBNAIL: WizardThumbnailStep,
  SUMMARY: WizardSummaryStep,
  SCHEDULESUMMARY: WizardScheduleSummaryStep,
};

const { selectStep, selectScheduled, selectExtraPadding } = streamWizard.selectors;

/** Plans a show, page by page. It opens at the stored step, and all its pages stay as they were left. */
export default function LiveStreamWizard() {
  const styles = useStyles();
  const step = useAppSelector(selectStep);
  const steps = getSteps(useAppSelector(selectScheduled));
  const hasExtraPadding = useAppSelector(selectExtraPadding) && IS_IOS;
  const carousel = useRef<CarouselHandle>(null);

  const isOpening = useRef(true);
  const showStep = useEvent(() => {
    const isBackAtSummary = isOpening.current && step === steps.length - 1;
    isOpening.current = false;
    carousel.current?.snapToItem(step, !isBackAtSummary);
  });
  useEffect(() => {
    Keyboard.dismiss();
    const timer = setTimeout(showStep);
    return () => clearTimeout(timer);
  }, [step]);

  // A browser does not stretch the pages, whose sheets would then hang from the top.
  const [height, setHeight] = useState<number>();
  const renderPage = (id: Step) => {
    const Page = WIZARD_COMPONENTS[id];
    return (
      <View style={{ height }}>
        <Page />
      </View>
    );
  };

  return (
    <>
      <Carousel
        innerRef={carousel}
        data={steps}
        renderItem={renderPage}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        scrollEnabled={false}
        inactiveSlideOpacity={0}
        keyboardShouldPersistTaps="handled"
        onSnapToItem={shown => {
          // A browser stops on the way when a field takes the focus meanwhile.
          if (shown !== step) {
            showStep();
          }
        }}
      />
      {hasExtraPadding && <View style={styles.padding} />}
    </>
  );
}

const useStyles = createStyles({
  padding: { height: 100, backgroundColor: setTheme(COLORS.white, COLORS.background) },
});
