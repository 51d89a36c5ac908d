import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { HEIGHT, useProductSectionMargin } from '../layout';

type Props = { inUserProfile: boolean; children: ReactNode };

/** The frame of a post's product, at the left edge above the foot of the page. */
export function ProductPill({ inUserProfile, children }: Props) {
  return (
    <View style={[styles.pill, { bottom: useProductSectionMargin(inUserProfile) }]}>
      {children}
    </View>
  );
}

const RADIUS = 48;

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    left: 0,
    width: 263,
    height: HEIGHT,
    paddingLeft: 8,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    borderWidth: 1,
    borderLeftWidth: 0,
    borderColor: COLORS.lowOpacityWhite,
    backgroundColor: COLORS.lowOpacityBlack,
  },
});
