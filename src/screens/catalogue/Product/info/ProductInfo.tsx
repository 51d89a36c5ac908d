import type { RefObject } from 'react';
import { type ScrollViewInstance, View } from 'react-native';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BoldText, SemiBoldText } from '@/ui/Text/Text';
import { useShownFamily } from '../hooks/shown';
import { ExpandableSection } from './ExpandableSection';

/** The page scrolls here when the information opens, to bring it into view. */
const OPEN_OFFSET = 184;

const { selectors } = productSizeless;

const ABOUT_ROWS = [
  ['what', selectors.selectAbout],
  ['hair', selectors.selectHairType],
  ['skin', selectors.selectSkinType],
  ['coverage', selectors.selectCoverage],
  ['finish', selectors.selectFinish],
  ['formulation', selectors.selectFormulation],
  ['benefits', selectors.selectKeyBenefits],
  ['concerns', selectors.selectSkincareConcerns],
  ['highlighted', selectors.selectHighlightedIngredients],
  ['other', selectors.selectOther],
  ['material', selectors.selectMaterial],
] as const;

type RowProps = { label?: string; select: typeof selectors.selectAbout };

const InfoRow = ({ label, select }: RowProps) => {
  const styles = useStyles();
  const value = useShownFamily(select);
  return (
    !!value && (
      <>
        {!!label && <BoldText style={styles.label}>{label}</BoldText>}
        <SemiBoldText style={[styles.text, styles.value]}>{value}</SemiBoldText>
      </>
    )
  );
};

const ProductTags = () => {
  const styles = useStyles();
  const tags = useShownFamily(selectors.selectTags);
  return (
    tags.length > 0 && (
      <ExpandableSection title={t('productInfo.tags')} style={styles.tags}>
        {[...new Set(tags)].map(tag => (
          <View key={tag} style={styles.tag}>
            <SemiBoldText style={styles.text}>{tag}</SemiBoldText>
          </View>
        ))}
      </ExpandableSection>
    )
  );
};

const ProductAbout = () =>
  !!useShownFamily(selectors.selectAbout) && (
    <ExpandableSection title={t('productInfo.about')}>
      {ABOUT_ROWS.map(([name, select]) => (
        <InfoRow key={name} label={t(`productInfo.${name}`)} select={select} />
      ))}
    </ExpandableSection>
  );

const ProductIngredients = () =>
  !!useShownFamily(selectors.selectIngredients) && (
    <ExpandableSection title={t('productInfo.ingredients')}>
      <InfoRow select={selectors.selectIngredients} />
    </ExpandableSection>
  );

const ProductInstructions = () =>
  !!useShownFamily(selectors.selectInstructions) && (
    <ExpandableSection title={t('productInfo.instructions')}>
      <InfoRow label={t('productInfo.usage')} select={selectors.selectInstructions} />
    </ExpandableSection>
  );

export function ProductInfo({ scrollRef }: { scrollRef: RefObject<ScrollViewInstance | null> }) {
  return (
    <View style={useStyles().block}>
      <ExpandableSection
        root
        title={t('productInfo.header')}
        onExpand={() => scrollRef.current?.scrollTo({ y: OPEN_OFFSET, animated: true })}
      >
        <ProductTags />
        <ProductAbout />
        <ProductIngredients />
        <ProductInstructions />
      </ExpandableSection>
    </View>
  );
}

const color = setTheme(COLORS.grey10, COLORS.white);

const useStyles = createStyles({
  block: { marginTop: 8 },
  label: { marginVertical: 4, fontSize: 12, color },
  text: { fontSize: 11, lineHeight: 16, color },
  value: { marginBottom: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  tag: {
    height: 32,
    justifyContent: 'center',
    marginRight: 8,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: setTheme(COLORS.grey3, COLORS.grey11),
  },
});
