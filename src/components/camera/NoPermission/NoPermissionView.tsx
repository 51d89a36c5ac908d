/*
 * Fills its parent with a dark panel that centres an icon, a text and, if wanted, a button; the
 * caller decides what the button does.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { RegularText } from '@/ui/Text/Text';

/**
 * Without a `buttonText` there is no button, and `onButtonPress` is then never called.
 */
type Props = { Icon: ComponentType; title: string; buttonText?: string; onButtonPress: () => void };

/** Covers what needs a permission that the app lacks. */
export function NoPermissionView({ Icon, title, buttonText, onButtonPress }: Props) {
  return (
    <View style={styles.panel}>
      <Icon />
      <RegularText fontSize={12} color={COLORS.light} style={styles.title}>
        {title}
      </RegularText>
      {buttonText ? (
        <Button type="white" size="large" outline onPress={onButtonPress}>
          {buttonText}
        </Button>
      ) : null}
    </View>
  );
}

/**
 * The absolute fill takes the panel out of the layout, so what it covers keeps its place.
 */
const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: COLORS.dark,
  },
  title: { marginTop: 5, marginBottom: 15, lineHeight: 20, textAlign: 'center' },
});
