/*
 * Draws the pills along the bottom of a tile: a count and, where there is one, a percentage.
 * `PostItemVotes` reads both from the store as finished strings and passes them to a memoised row.
 * A change in the store that leaves both strings alike therefore doesn't draw the row again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { breakpoints } from '@/config/constants';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';

const { selectors } = post;

/** A video's views, or a photo's votes. */
const selectCountText = (state: AppState, postId: string) => {
  if (selectors.selectIsVideo(state, postId)) {
    return getRoundNumber(selectors.selectSeenCount(state, postId));
  }
  // `||` lets a count of 0 fall through as well as a missing one: with a count of 0 and `voted` at
  // 3, the text speaks of 3 votes.
  const votes =
    selectors.selectVotesCount(state, postId) || selectors.selectVoted(state, postId) || 0;
  // A single vote goes in as the plain number 1, which gives `1 vote`; other counts go in rounded,
  // as in `1.2k votes`.
  return t('postVotesCount', { count: votes === 1 ? votes : getRoundNumber(votes) });
};

/** Nothing until the server has a result. */
const selectResultText = (state: AppState, postId: string) => {
  const result = selectors.selectVoteResult(state, postId);
  // The loose comparison catches null and undefined but lets 0 through, which becomes `0%`.
  return result == null ? undefined : `${result}%`;
};

type PillProps = { icon: IconName; text: string; testID: string };

const Pill = ({ icon, text, testID }: PillProps) => (
  <View style={styles.pill}>
    <Icon name={icon} size={12} color={COLORS.white} />
    <SemiBoldText
      testID={testID}
      numberOfLines={1}
      fontSize={breakpoints.small ? 10 : 12}
      color={COLORS.white}
    >
      {text}
    </SemiBoldText>
  </View>
);

type RowProps = { text: string; voteResult?: string };

/**
 * `voteResult` has to be text: `0%` is truthy and gets its pill, while the number 0 would not.
 */
const PostItemVotesRow = memo(({ text, voteResult }: RowProps) => (
  <View pointerEvents="none" style={styles.row}>
    <Pill icon="playOutlineBold" text={text} testID={ACCESSIBILITY.PostVotesResultNumber} />
    {voteResult && (
      <Pill
        icon="heartOutlineBold"
        text={voteResult}
        testID={ACCESSIBILITY.PostVotesResultPercentage}
      />
    )}
  </View>
));

type Props = { postId: string; showVoteResult?: boolean };

export function PostItemVotes({ postId, showVoteResult = true }: Props) {
  const text = useSelectorFor(selectCountText, postId);
  const result = useSelectorFor(selectResultText, postId);
  // Turning the result off removes only its pill; the count stays.
  return <PostItemVotesRow text={text} voteResult={showVoteResult ? result : undefined} />;
}

/**
 * The row spans the tile between its side offsets, so `space-between` pushes two pills to opposite
 * ends and leaves a lone count at the start.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    right: breakpoints.small ? 4 : 8,
    bottom: 16,
    left: breakpoints.small ? 4 : 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: COLORS.grayTransparent,
  },
});
