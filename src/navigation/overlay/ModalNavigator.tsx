import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { gates } from '@/state/shell/gates';
import { type ModalRequest, modal } from '@/state/shell/modal';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';
import { MODALS } from '../modals';
import { ModalContainer } from './ModalContainer';

const { selectRequest } = modal.selectors;

/** Shows the card that the `modal` slice asks for, once the app can be seen. */
export function ModalNavigator() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isSplashVisible = useAppSelector(gates.selectors.selectIsSplashVisible);
  const request = useAppSelector(selectRequest);
  const onClosed = useCallback(
    (closed: ModalRequest) => {
      // While the card faded, somebody may have asked for the next one.
      if (selectRequest(getState()) === closed) {
        dispatch(modal.creators.close());
      }
    },
    [getState, dispatch],
  );
  if (isSplashVisible || !request) {
    return null;
  }
  return (
    <WindowPortal>
      <ModalContainer
        isOpen
        request={request}
        Screen={MODALS[request.routeName]}
        onClosed={onClosed}
      />
    </WindowPortal>
  );
}
