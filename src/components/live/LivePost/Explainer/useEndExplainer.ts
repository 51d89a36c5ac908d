import { useAction, useAppSelector } from '@/hooks/core/store';
import { explainers, STREAM_VIEWER_ITEM } from '@/state/onboarding/explainers';

/** Puts the rail's explainer away until the app starts again. */
export const useEndExplainer = () => {
  const canShow = useAppSelector(explainers.selectors.selectCanShowStreamExplainer);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  return () => {
    if (canShow) {
      setIsVisible({ type: STREAM_VIEWER_ITEM, isSeen: true });
    }
  };
};
