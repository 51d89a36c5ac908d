import { useDispatch } from 'react-redux';
import { CONFIRM_CARD } from '@/hooks/camera/confirmCard';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { camera } from '@/state/camera/camera';
import { shareMode } from '@/state/camera/shareMode';
import { streamWizard } from '@/state/live/streamWizard';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { CloseIcon } from '@/ui/Icon/Icon';
import { selectShowsClip } from './activeClip';

const Cross = () => <CloseIcon size={22} fill={COLORS.light} />;

export function CameraCloseButton() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { navigate, goBack } = useNavigation();
  const close = useEvent(() => {
    const state = getState();
    if (streamWizard.selectors.selectOpenCamera(state)) {
      dispatch(streamWizard.creators.setOpenCamera(false));
      navigate('LiveStreamWizard');
      return;
    }
    if (shareMode.selectors.selectIsVideoMode(state)) {
      dispatch(camera.creators.resetClips());
    }
    if (selectShowsClip(state)) {
      dispatch(modal.creators.open({ routeName: 'RemoveVideo', params: CONFIRM_CARD }));
    } else {
      goBack();
    }
  });
  return <BackButton Icon={Cross} onPress={close} />;
}
