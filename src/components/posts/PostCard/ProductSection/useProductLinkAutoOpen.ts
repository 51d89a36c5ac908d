import { useEffect } from 'react';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { post } from '@/state/posts/post';
import { referral } from '@/state/shell/referral';

/** Somebody who followed a link to an item sees its product page at once, over the post. */
export const useProductLinkAutoOpen = (postId: string, open: () => void) => {
  const { setParams } = useNavigation();
  const hash = useRouteParams()?.hash;
  const isLinked = useAppSelector(
    state =>
      !!hash &&
      hash === referral.selectors.selectPostHash(state) &&
      hash === post.selectors.selectUniqueHash(state, postId) &&
      !referral.selectors.selectAuthHash(state),
  );
  const openLinked = useEvent(() => {
    open();
    setParams({ hash: null });
  });
  useEffect(() => {
    if (isLinked) {
      openLinked();
    }
  }, [isLinked]);
};
