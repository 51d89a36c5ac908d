import { t } from '@/i18n/t';

/** There is a sentence for up to this many names. */
const MOST_NAMES = 3;

/** Who has requested a product: those whose names are known, and how many more. */
export const getRequestersText = (
  samples: readonly (string | null | undefined)[],
  count: number,
) => {
  const known = samples.flatMap(name => name || []);
  const total = Math.max(count, samples.length);
  // The sentence that ends in "and 2 others" takes any number of names.
  const names = total > known.length ? known : known.slice(0, MOST_NAMES);
  const others = total - names.length;
  const [name1, name2, name3] = names;
  if (!name1) {
    return others > 0 ? t('product.requestedByOther', { count: others }) : undefined;
  }
  if (others > 0) {
    return t('product.requestedBy', { names: names.join(', '), count: others });
  }
  if (!name2) {
    return t('product.requestedByFollowed1', { name1 });
  }
  return name3
    ? t('product.requestedByFollowed3', { name1, name2, name3 })
    : t('product.requestedByFollowed2', { name1, name2 });
};
