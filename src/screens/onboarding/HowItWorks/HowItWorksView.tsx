/*
 * Lays out a scrolling, black-backed explanation of a creator's box: a cover picture with the
 * creator's name over it, then five titled sections of translated text. It holds no state of its
 * own; what varies comes in as props, and apart from the item count it comes as text ready to
 * show. Control goes back out through two callbacks, one for the pressable phrase about
 * notifications in the first section and one that the sections share.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { HowItWorksSection } from './HowItWorksSection';

/**
 * The height without the top inset, which `Cover` adds: with an inset of 47 the cover is 287 high.
 */
const COVER_HEIGHT = 240;
/**
 * The first stop is black with no opacity and the second is the screen's own background colour, so
 * the picture can fade into the screen without a visible edge.
 */
const GRADIENT_COLORS = ['rgba(0, 0, 0, 0)', COLORS.black];

type CoverProps = { image: string | undefined; displayName: string };

/**
 * The order of the children matters: later siblings are drawn over earlier ones, so the picture
 * comes first, then the gradient, then the texts.
 */
function Cover({ image, displayName }: CoverProps) {
  // Growing by the inset keeps 240 points of cover below the status bar. The gradient takes 80% of
  // the sum, so it is 229.6 high where the cover is 287.
  const height = COVER_HEIGHT + useLayout().topInset;
  return (
    <View style={[styles.cover, { height }]}>
      <ThumbImage url={image} style={StyleSheet.absoluteFill} />
      <GradientOverlay colors={GRADIENT_COLORS} style={{ height: 0.8 * height }} />
      <View style={styles.texts}>
        <RegularText>{t('howItWorks.styledBy')}</RegularText>
        <BoldText fontSize={18} numberOfLines={2}>
          {displayName}
        </BoldText>
      </View>
    </View>
  );
}

/**
 * One text element for each paragraph. Text nested in it flows inline, so a bold name or the
 * pressable phrase wraps along with the sentence.
 */
function Description({ children }: { children: ReactNode }) {
  return <RegularText style={styles.paragraph}>{children}</RegularText>;
}

/**
 * The size repeats that of `paragraph`; change both together, or bold words will stand out from
 * their line.
 */
function Bold({ children }: { children: ReactNode }) {
  return <BoldText fontSize={12}>{children}</BoldText>;
}

type Props = {
  cover: string | undefined;
  /** The creator's. */
  displayName: string;
  /**
   * Goes into the translation as a number, unlike the price and the sizes.
   */
  itemsLength: number;
  /**
   * Shown as it comes, so it must already be formatted.
   */
  totalPrice: string;
  sizes: string;
  /**
   * Put into the middle of a translated sentence; the screen passes an empty string when it knows
   * no type.
   */
  clothingType: string;
  onNotificationsPress: () => void;
  onSectionOpen: (id: string) => void;
};

export function HowItWorksView({
  cover,
  displayName,
  itemsLength,
  totalPrice,
  sizes,
  clothingType,
  onNotificationsPress,
  onSectionOpen: onOpen,
}: Props) {
  // One element serves three paragraphs, which is fine because React elements are immutable. JSX
  // drops the line breaks around it, so any space beside the name has to come from the translated
  // strings.
  const creators = <Bold>{t('howItWorks.boldWithS', { displayName })}</Bold>;
  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('howItWorks.title')} headerLeft={BackButton}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <Cover image={cover} displayName={displayName} />
          <HowItWorksSection
            id="howItWorks"
            title={t('howItWorks.title')}
            icon="box"
            onOpen={onOpen}
          >
            <Description>
              {t('howItWorks.worksDesc0')}
              {creators}
              {t('howItWorks.worksDesc1')}
            </Description>
            <Description>{t('howItWorks.worksDesc2')}</Description>
            <Description>{t('howItWorks.worksDesc3')}</Description>
            <Description>
              {t('howItWorks.youCan')}{' '}
              <RegularText
                role="button"
                fontSize={12}
                color={COLORS.primary}
                onPress={onNotificationsPress}
              >
                {t('howItWorks.turnNotifications')}
              </RegularText>{' '}
              {t('howItWorks.worksDesc4')}
            </Description>
          </HowItWorksSection>
          <HowItWorksSection
            id="whatIsInside"
            title={t('howItWorks.insideTitle')}
            icon="shoppingBag"
            onOpen={onOpen}
          >
            <Description>
              {t('howItWorks.insideDesc0')} <Bold>{`${displayName}.`}</Bold>
            </Description>
            <Description>
              {t('howItWorks.insideDesc1')}
              {creators}
              {t('howItWorks.insideDesc2')}
            </Description>
            <Description>
              {t('howItWorks.insideDesc3')}
              {creators}
              {t('howItWorks.insideDesc4')}
            </Description>
          </HowItWorksSection>
          <HowItWorksSection
            id="howMuchPay"
            title={t('howItWorks.payTitle')}
            icon="wallet"
            onOpen={onOpen}
          >
            <Description>
              {t('howItWorks.payDesc0')} <Bold>{t('howItWorks.payDesc1', { itemsLength })}</Bold>{' '}
              {t('howItWorks.payDesc2')} <Bold>{t('howItWorks.payDesc3', { totalPrice })}</Bold>
            </Description>
            <Description>{t('howItWorks.payDesc4')}</Description>
          </HowItWorksSection>
          <HowItWorksSection
            id="sizesChoose"
            title={t('howItWorks.sizesTitle')}
            icon="layers"
            onOpen={onOpen}
          >
            <Description>{t('howItWorks.sizesDesc0')}</Description>
            <Description>
              {t('howItWorks.sizesDesc2', { type: clothingType })} <Bold>{sizes}</Bold>
            </Description>
          </HowItWorksSection>
          <HowItWorksSection
            id="returnPolicy"
            title={t('howItWorks.returnTitle')}
            icon="rotateLeft"
            onOpen={onOpen}
          >
            <Description>{t('howItWorks.returnDesc')}</Description>
          </HowItWorksSection>
        </ScrollView>
      </ScreenHeader>
    </View>
  );
}

/**
 * `texts` is pinned at both sides, so a long name wraps within the cover's width less 48 and is
 * cut after its second line.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.black },
  content: { paddingBottom: 64 },
  paragraph: { marginBottom: 4, fontSize: 12, lineHeight: 17 },
  cover: { justifyContent: 'flex-end' },
  texts: { position: 'absolute', left: 24, right: 24, bottom: 30, rowGap: 4 },
});
