import type { ViewStyle } from 'react-native';
import type { ModalName } from '@/routes/names';
import type { RouteParams } from '@/routes/params';
import { createLocalSlice } from '../kit';

/** How the card of an overlay modal looks; these travel among the modal's own parameters. */
export type Presentation = {
  /** True when absent. */
  showCloseButton?: boolean;
  /** A press beside the card closes it. */
  dismissable?: boolean;
  wrapperStyle?: ViewStyle;
};

/** What a modal's screen is given when it is shown as a card over the app. */
export type OverlayProps = {
  params?: object;
  /** Lets the card fade, then closes it. */
  onClosePress?: () => void;
};

type OwnParams<Name extends ModalName> =
  RouteParams<Name> extends undefined ? unknown : RouteParams<Name>;

export type ModalRequest = {
  [Name in ModalName]: { routeName: Name; params?: OwnParams<Name> & Presentation };
}[ModalName];

const NO_PARAMS: Presentation = {};

/** The card that lies over the whole app. There is one at most, and the newest wins. */
export const modal = createLocalSlice('modal', {
  initialState: { modal: null as ModalRequest | null, visibility: false },
  actions: {
    // A copy: opening the same request once more is a new card.
    open: (_, request: ModalRequest) => ({ modal: { ...request }, visibility: true }),
    close: () => ({ modal: null, visibility: false }),
  },
  selectors: {
    selectRequest: state => state.modal,
    selectModalName: state => state.modal?.routeName,
    selectModalParams: (state): Presentation => state.modal?.params ?? NO_PARAMS,
    selectIsVisible: ({ visibility }) => visibility,
  },
});
