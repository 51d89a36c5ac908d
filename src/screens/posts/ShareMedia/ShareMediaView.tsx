import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { RegularText, Title } from '@/ui/Text/Text';
import { LOOKS, type ShareOption } from './options';
import { ShareOptionButton } from './ShareOptionButton';

type Props = {
  message?: string;
  options: readonly ShareOption[];
  onPress: (option: ShareOption) => void;
  onClose: () => void;
};

export function ShareMediaView({ message, options, onPress, onClose }: Props) {
  const styles = useStyles();
  return (
    <BottomSheetModal
      withCloseButton
      closeButtonProps={CLOSE_BUTTON}
      onClosePress={onClose}
      style={fixed.sheet}
    >
      <Title role="heading">{t('shareModal.share')}</Title>
      <View style={styles.message}>
        <RegularText numberOfLines={2} ellipsizeMode="tail" style={fixed.text}>
          {message}
        </RegularText>
      </View>
      <View style={fixed.options}>
        {options.map(option => (
          <ShareOptionButton key={option} {...LOOKS[option]} onPress={() => onPress(option)} />
        ))}
      </View>
    </BottomSheetModal>
  );
}

const CLOSE_BUTTON = { testID: ACCESSIBILITY.ShareModalCloseButton };

const fixed = StyleSheet.create({
  sheet: {
    paddingTop: 32,
    paddingHorizontal: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  text: { textAlign: 'center' },
  options: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 24,
  },
});

const useStyles = createStyles({
  message: {
    alignSelf: 'stretch',
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: setTheme(COLORS.grey3, COLORS.grey17),
  },
});
