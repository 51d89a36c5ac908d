import { weakMapMemoize } from 'reselect';
import type { FeedbackTopic } from '@/api/records/catalogue';
import type { Brand } from '../entities/records';
import type { AppState } from '../kit';
import { getPreview } from './preview';

const FEEDBACK_TOPICS: readonly FeedbackTopic[] = ['quality', 'price', 'size'];

const NO_BRAND: Brand = {};
const NO_POSTS: readonly string[] = [];
const NO_CREATORS: NonNullable<Brand['creators']> = [];

const getFeedbackRows = weakMapMemoize((feedback: Brand['feedbackAggregation']) =>
  FEEDBACK_TOPICS.map(type => ({ type, ...feedback?.[type] })),
);

/** A brand in a list lacks `active` and `isCompleted`: only its own answer tells. */
const getIsAvailable = ({ active, isCompleted }: Brand) => (active ? isCompleted : active);

/** How the app reads a brand. */
export const createBrandSelectors = (
  selectItem: (state: AppState, id: string | null | undefined) => Brand | undefined,
) => {
  const from =
    <Result>(read: (brand: Brand) => Result) =>
    (state: AppState, id: string | null | undefined) =>
      read(selectItem(state, id) ?? NO_BRAND);

  return {
    selectName: from(({ name }) => name),
    selectDescription: from(({ description }) => description),
    selectHasDescription: from(({ description }) => !!description),
    selectImage: from(({ backgroundUrl }) => backgroundUrl),
    selectLogo: from(({ logoUrl }) => logoUrl),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectProductsCount: from(({ itemsNo }) => itemsNo),
    selectProductsNumber: from(({ productsNumber }) => productsNumber),
    selectSeenCount: from(({ seenCount }) => seenCount),
    selectViews: from(({ views }) => views),
    selectFollowersCount: from(({ followers }) => followers ?? 0),
    selectIsFollowing: from(({ isFollowing }) => isFollowing),
    selectShareLink: from(({ shareLink }) => shareLink),
    /** The brand has a page. Nothing while that is not known. */
    selectIsAvailable: from(getIsAvailable),
    selectIsIncomplete: from(brand => (getIsAvailable(brand) ?? null) === null),
    selectActiveCategory: from(
      ({ activeCategory, categoryWithMostItems, categories }) =>
        activeCategory ?? categoryWithMostItems ?? categories?.[0],
    ),
    selectSimilarBrandsLength: from(({ similarBrands }) => similarBrands?.length ?? 0),
    selectPreviewSimilarBrands: from(({ similarBrands }) => getPreview(similarBrands)),
    selectSamplePosts: from(({ samplePosts }) => samplePosts ?? NO_POSTS),
    selectHasBothGenders: from(({ gender }) => gender?.length === 2),
    selectTags: from(({ tags }) => tags),
    selectHasTags: from(({ tags }) => !!tags?.length),
    selectFeedbackData: from(({ feedbackAggregation }) => getFeedbackRows(feedbackAggregation)),
    selectIsFeedbackEmpty: from(
      ({ feedbackAggregation }) => Object.keys(feedbackAggregation ?? {}).length === 0,
    ),
    selectFoundedYear: from(({ foundedInYear }) => foundedInYear),
    selectCountryOfOrigin: from(({ countryOfOrigin }) => countryOfOrigin),
    selectWebsiteUrl: from(({ websiteUrl }) => websiteUrl),
    selectInstagramUrl: from(({ instagramUrl }) => instagramUrl),
    selectIsAboutSectionVisible: from(
      ({ foundedInYear, countryOfOrigin, websiteUrl, instagramUrl }) =>
        !!(foundedInYear || countryOfOrigin || websiteUrl || instagramUrl),
    ),
    selectCreatorsData: from(({ creators }) => creators ?? NO_CREATORS),
    selectVotesCount: from(({ voted }) => voted ?? 0),
    selectVoteResult: from(({ voteResult }) => voteResult ?? 0),
    selectSearchInsights: from(({ searchInsights }) => searchInsights),
  };
};
