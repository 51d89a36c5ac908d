import { type ComponentProps, useCallback } from 'react';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewItem } from '@/components/posts/PostPreviewItem/PostPreviewItem';
import { PostPreviewLayout } from '@/components/posts/PostPreviewLayout/PostPreviewLayout';
import type { Deck } from '@/hooks/posts/usePostDeck';

type Props = Omit<ComponentProps<typeof PostPreviewLayout>, 'children' | 'pagePostId'> & {
  deck: Deck;
  /** Called after a vote on the last page. */
  scrollToTop?: (postId: string) => void;
  /** The route from which the deck was opened. */
  sourceRouteName?: string;
};

/** The whole screen of a deck that another screen opened. */
export function PostDeck({ deck, scrollToTop, sourceRouteName, ...layout }: Props) {
  const { data, position, setPosition, onSwipe } = deck;
  const renderItem = useCallback(
    (id: string) => <PostPreviewItem postId={id} inUserProfile sourceRouteName={sourceRouteName} />,
    [sourceRouteName],
  );
  return (
    <PostPreviewLayout {...layout} pagePostId={data[position]}>
      <PostSwiper {...{ data, position, setPosition, onSwipe, renderItem, scrollToTop }} />
    </PostPreviewLayout>
  );
}
