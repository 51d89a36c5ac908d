/*
 * Shows one page at a time and lets a test move without gestures. Moves from the test, from the
 * ref and from a shrinking list all go through `rest`, which sets the page and reports it. The
 * exported variables are shared by the module, so the pager drawn last sets them.
 */
import { act } from '@testing-library/react-native';
import { Children, type ReactNode, useEffect, useImperativeHandle, useState } from 'react';
import { useEvent } from '@/hooks/core/useEvent';
import type { PagerProps } from '@/platform/pager';

export let swipeTo: (page: number) => void;
export let pageCount = 0;

/** Stands where a phone's pager would, and reports each page on which it comes to rest. */
export const VerticalPager = ({ ref, initialPage, onPageSelected, children }: PagerProps) => {
  const pages = Children.toArray(children as ReactNode);
  const [page, setPage] = useState(initialPage);
  const rest = (index: number) => {
    setPage(index);
    onPageSelected(index);
  };
  swipeTo = index => act(() => rest(index));
  useImperativeHandle(ref, () => ({
    setPage: rest,
    setScrollEnabled: () => {},
    isScrolling: () => false,
  }));
  pageCount = pages.length;
  const last = pages.length - 1;
  // With four pages and page 3 showing, losing one makes `last` 2, so the pager comes to rest on
  // page 2 and reports it.
  const stayInRange = useEvent(() => {
    if (page > last) {
      rest(last);
    }
  });
  useEffect(stayInRange, [last]);
  return pages[page];
};
