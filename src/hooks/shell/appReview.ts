import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { navigate } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { appReview } from '@/state/shell/appReview';

const { selectCanBeOpened, selectCanBeOpenOnVote, selectCanBeOpenOnPickup } = appReview.selectors;

/** No screen owns this timer: those that end a box ask just after they have closed. */
let opening: ReturnType<typeof setTimeout> | undefined;

/** Asks the customer to rate the app, where the time for that has come. */
export const useShowAppReviewUtils = () => {
  const getState = useGetState();
  const dispatch = useDispatch();

  const showAppReview = () => {
    clearTimeout(opening);
    opening = setTimeout(() => {
      navigate('RateApp');
      dispatch(appReview.creators.setOpeningDate());
    });
  };
  return {
    showAppReview,
    showRate: () => {
      if (selectCanBeOpened(getState())) {
        showAppReview();
      }
    },
    /** `keepingCount`: how many items of the box the customer keeps. */
    showRateOnPickup: (keepingCount: number) => {
      if (selectCanBeOpenOnPickup(getState(), keepingCount)) {
        showAppReview();
      }
    },
  };
};

/** Asks after many votes. A guest would see the sign-in screen in its place, so only customers. */
export const useRateAppOnVote = () => {
  const showAppReview = useEvent(useShowAppReviewUtils().showAppReview);
  const isDue = useAppSelector(
    state => selectCanBeOpenOnVote(state) && auth.selectors.selectIsAuthenticated(state),
  );
  useEffect(() => {
    if (isDue) {
      showAppReview();
    }
  }, [isDue]);
};
