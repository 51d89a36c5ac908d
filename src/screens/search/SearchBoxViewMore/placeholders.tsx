import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { PersonHorizontalPlaceholder } from '@/components/search/PersonRow/PersonHorizontalPlaceholder';
import {
  RightArrow,
  Separator,
  WIDE_PICTURE_SIZE,
} from '@/components/search/SearchResult/SearchResultRow';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

export function PersonPlaceholderList() {
  return (
    <ShimmerLoader isLoading style={styles.loader}>
      <PersonHorizontalPlaceholder />
      <PersonHorizontalPlaceholder />
      <PersonHorizontalPlaceholder />
    </ShimmerLoader>
  );
}

/** Brands or collections that are still to come. */
export function ResultRowsPlaceholder({ count }: { count: number }) {
  return (
    <ShimmerLoader isLoading style={styles.loader}>
      {Array.from({ length: count }, (_, index) => (
        <Fragment key={String(index)}>
          {index > 0 && <Separator />}
          <View style={styles.row}>
            <LoaderPlaceholder
              width={WIDE_PICTURE_SIZE}
              height={WIDE_PICTURE_SIZE}
              borderRadius={8}
              marginBottom={0}
            />
            <View style={styles.lines}>
              <LoaderPlaceholder width={100} height={12} marginBottom={0} />
              <LoaderPlaceholder width={130} height={16} marginBottom={0} />
              <LoaderPlaceholder width={70} height={12} marginBottom={0} />
            </View>
            <RightArrow />
          </View>
        </Fragment>
      ))}
    </ShimmerLoader>
  );
}

const styles = StyleSheet.create({
  loader: { alignItems: 'stretch' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  lines: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
});
