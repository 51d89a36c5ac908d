import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';

const Arrow = () => <Icon name="arrowRight" size={16} color={COLORS.white} />;

const AtRightEdge = ({ children }: { children: ReactNode }) => (
  <View style={styles.edge}>{children}</View>
);

export function WizardNextButton({ children = t('stream.next'), ...button }: ButtonProps) {
  return (
    <Button Icon={Arrow} IconWrapper={AtRightEdge} {...button}>
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, right: 20, bottom: 0, justifyContent: 'center' },
});
