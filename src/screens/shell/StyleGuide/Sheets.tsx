import { NavigationRouteContext } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { showActionSheet } from '@/platform/actionSheet';
import { askToConfirm, showAlert } from '@/platform/alert';
import { setDialogStyle } from '@/platform/alert/appearance';
import GenericSlideUpModal from '@/screens/shell/GenericSlideupModal';
import RateApp from '@/screens/shell/RateApp';
import SelectOptionsModal from '@/screens/shell/SelectOptionsModal';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';
import { Info, Title } from '@/ui/Text/Text';

const DIALOGS = {
  Alert: () => showAlert('File unavailable', 'This picture could not be read.'),
  Question: () =>
    askToConfirm({
      title: 'Do you want to delete this address?',
      message: 'You cannot undo this action.',
      confirmText: 'Delete',
      isDestructive: true,
    }),
  'Action sheet': () =>
    showActionSheet(
      {
        options: ['Take a photo', 'Remove photo', 'Cancel'],
        destructiveButtonIndex: 1,
        cancelButtonIndex: 2,
      },
      () => {},
    ),
};

export function Alerts() {
  const style = useTheme('light', 'dark');
  return Object.entries(DIALOGS).map(([name, show]) => (
    <Button
      key={name}
      outline
      onPress={() => {
        setDialogStyle(style);
        void show();
      }}
    >
      {name}
    </Button>
  ));
}

export function Dialog() {
  const dialog: ComponentProps<typeof ConfirmDialog> = {
    title: 'Clear Cart',
    subtitle: "Are you sure you want to clear your Cart? This action can't be undone.",
    confirmText: 'Yes',
    cancelText: 'No',
    onConfirm: () => {},
    onClose: () => {},
  };
  return (
    <>
      <ConfirmDialog {...dialog} />
      <ConfirmDialog {...dialog} buttonsDirection="column" />
    </>
  );
}

const OPTIONS = ['Dresses', 'Jeans', 'Knitwear', 'Shoes'].map(label => ({ label, value: label }));

export function Sheets() {
  return (
    <>
      <Sheet height={220}>
        <BottomSheetModal withCloseButton>
          <Title>A sheet</Title>
          <Info>It grows with what is in it.</Info>
        </BottomSheetModal>
      </Sheet>
      <Sheet height={330} params={{ options: OPTIONS, value: 'Jeans' }}>
        <SelectOptionsModal />
      </Sheet>
      <Sheet height={300}>
        <RateApp />
      </Sheet>
      <Sheet
        height={480}
        params={{
          title: 'Your stylist is ready',
          subTitle: 'Say hello and tell her what you are looking for.',
          name: 'Mia',
          description: 'Stylist in Los Angeles',
          mainActionLabel: 'Open the chat',
          mainActionLink: 'https://mivo.test',
        }}
      >
        <GenericSlideUpModal />
      </Sheet>
    </>
  );
}

/** Screens ask for their route and the way back. */
function Sheet({
  height,
  params,
  children,
}: {
  height: number;
  params?: object;
  children: ReactNode;
}) {
  return (
    <NavigationRouteContext value={{ key: 'sheet', name: 'sheet', params }}>
      <View style={[styles.wide, styles.sheet, { height }]}>{children}</View>
    </NavigationRouteContext>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  sheet: { backgroundColor: COLORS.disabledInputText },
});
