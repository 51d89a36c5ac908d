import { Platform, type TextStyle, type ViewStyle } from 'react-native';
import { COLORS } from './colors';

/** The shadow of a raised card. Spread it first: what follows it in a style wins. */
export const boxShadow: ViewStyle = {
  borderRadius: 4,
  ...Platform.select<ViewStyle>({
    web: { boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.2)' },
    default: {
      elevation: 1,
      shadowColor: COLORS.black,
      shadowOpacity: 0.2,
      shadowRadius: 3,
      shadowOffset: { width: 0, height: 1 },
    },
  }),
};

/** Keeps white text readable over any picture. */
export const textShadow: TextStyle = {
  textShadowColor: 'rgba(0, 0, 0, 0.8)',
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 2,
};

export const neutralShadow = { borderColor: COLORS.grey3, borderWidth: 1 } as const;

export const activeShadow = { borderColor: COLORS.secondary, borderWidth: 1.5 } as const;

/**
 * For a text field whose box shows the focus: a browser draws no ring of its own then. Give it to the
 * field as it is. In `createStyles` it would count less than the page's rule for focused elements.
 */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;

/** Spread into a view's style: its content lies in the middle. */
export const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** Spread into an SVG element: an outline with round ends and corners. */
export const roundLine = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
