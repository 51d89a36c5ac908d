import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { BoldText, Info, Title } from '@/ui/Text/Text';

type Props = {
  title: string;
  subtitle?: string;
  /** Without it there is no confirm button. */
  onConfirm?: () => void;
  /** Runs at the cancel button. */
  onClose: () => void;
  confirmText?: string;
  cancelText: string;
  buttonsDirection?: 'row' | 'column';
};

/** A question with two buttons. It doesn't close by itself: that is up to the caller. */
export function ConfirmDialog({
  title,
  subtitle,
  onConfirm,
  onClose,
  confirmText,
  cancelText,
  buttonsDirection = 'row',
}: Props) {
  const styles = useStyles();
  const isRow = buttonsDirection === 'row';
  return (
    <View style={styles.dialog}>
      <View style={styles.texts}>
        <Title role="heading" style={styles.title}>
          {title}
        </Title>
        {subtitle ? <Info style={styles.subtitle}>{subtitle}</Info> : null}
      </View>
      <View style={[styles.buttons, isRow ? styles.row : styles.column]}>
        {onConfirm && (
          <View style={isRow ? styles.confirmInRow : styles.confirmInColumn}>
            <Button size="smedium" onPress={onConfirm}>
              <BoldText fontSize={11} color={COLORS.white} style={styles.label}>
                {confirmText}
              </BoldText>
            </Button>
          </View>
        )}
        <View style={styles.cancel}>
          <Button
            type="dimmedDark"
            size="smedium"
            outline
            borderColor={useTheme(COLORS.grey3, COLORS.grey21)}
            onPress={onClose}
          >
            <BoldText
              fontSize={11}
              color={useTheme(COLORS.black, COLORS.white)}
              style={styles.label}
            >
              {cancelText}
            </BoldText>
          </Button>
        </View>
      </View>
    </View>
  );
}

const useStyles = createStyles({
  dialog: { paddingTop: 16 },
  texts: {
    paddingHorizontal: 16,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderColor: setTheme(COLORS.grey3, COLORS.grey17),
  },
  title: { marginBottom: 8, color: setTheme(COLORS.black, COLORS.white) },
  subtitle: { color: setTheme(COLORS.grey5, COLORS.white) },
  buttons: {
    justifyContent: 'space-between',
    paddingTop: 24,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  row: { flexDirection: 'row' },
  column: { height: 96 },
  confirmInRow: { flex: 0.6, marginRight: 8 },
  confirmInColumn: { flex: 1, marginBottom: 8 },
  cancel: { flex: 1 },
  label: { flexShrink: 1, textAlign: 'center' },
});
