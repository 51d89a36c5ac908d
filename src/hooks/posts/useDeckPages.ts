import { useRef } from 'react';
import { useIsAnswered } from '@/hooks/core/render';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { usePreviewPostId } from './previewPost';

const append = (pages: readonly string[], list: readonly string[]) => {
  const known = new Set(pages);
  const added = list.filter(id => !known.has(id));
  return added.length > 0 ? [...pages, ...added] : pages;
};

/**
 * The pages of a deck over a list that other screens load too. When one of them starts the list over,
 * the pages stay where they are, and what the list gains follows them. A tapped post that the list
 * lacks comes first: what was tapped must open.
 */
export const useDeckPages = (list: readonly string[], isLoading: boolean | undefined) => {
  const shownId = usePreviewPostId();
  const isKnown = !!useSelectorFor(post.selectors.selectItem, shownId);
  const isAnswered = useIsAnswered(!!isLoading) || list.length > 0;
  const pages = useRef(list);
  if (shownId && pages.current.includes(shownId)) {
    pages.current = append(pages.current, list);
  } else if (shownId && isKnown && isAnswered && !list.includes(shownId)) {
    pages.current = [shownId, ...list];
  } else {
    pages.current = list;
  }
  return pages.current;
};
