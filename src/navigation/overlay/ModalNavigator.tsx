import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import type { Action, AppState } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { type ModalRequest, modal } from '@/state/shell/modal';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';
import { MODALS } from '../modals';
import { ModalContainer } from './ModalContainer';

const { selectRequest } = modal.selectors;

/** Shows the card that the `modal` slice asks for, once the app can be seen. */
export function ModalNavigator() {
  const { getState, dispatch } = useStore<AppState, Action>();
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
