import { useNavigation } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import { navigate } from '@/routes/service';

/** Closes a screen whose link led nowhere. With nothing to go back to, it shows the Shop. */
export const useLeave = () => {
  const { canGoBack, goBack } = useNavigation();
  return useEvent(() => (canGoBack() ? goBack() : navigate('NewDiscover')));
};
