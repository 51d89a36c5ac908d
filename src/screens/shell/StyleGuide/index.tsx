import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Notification } from '@/components/shell/Notification/Notification';
import { Toast } from '@/components/shell/Notification/Toast';
import { screenWidth } from '@/config/screen';
import { LayoutProvider } from '@/hooks/core/layout';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { SafeAreaProvider } from '@/platform/safeArea';
import GenericSlideUpModal from '@/screens/shell/GenericSlideupModal';
import RateApp from '@/screens/shell/RateApp';
import SelectOptionsModal from '@/screens/shell/SelectOptionsModal';
import { appReview } from '@/state/shell/appReview';
import { type Notice, notifications } from '@/state/shell/notifications';
import { createAppStore } from '@/state/store';
import { COLORS } from '@/theme/colors';
import { ICON_NAMES } from '@/theme/glyphs';
import { loadFonts } from '@/theme/loadFonts';
import {
  createStyles,
  DarkThemeProvider,
  LightThemeProvider,
  setTheme,
  useTheme,
} from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import type { ButtonSize, ButtonType } from '@/ui/Button/looks';
import { Carousel, type CarouselHandle } from '@/ui/Carousel/Carousel';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { CloseIcon, Icon } from '@/ui/Icon/Icon';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { IconButton } from '@/ui/IconButton/IconButton';
import { IconSection } from '@/ui/IconSection/IconSection';
import { LazyHorizontalList } from '@/ui/LazyHorizontalList/LazyHorizontalList';
import { AnimatedLogo } from '@/ui/Logo/AnimatedLogo';
import { LogoHeader } from '@/ui/Logo/LogoHeader';
import { LogoLoader } from '@/ui/LogoLoader/LogoLoader';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import {
  BoldText,
  ImpactText,
  Info,
  LightText,
  RegularText,
  SemiBoldText,
  Title,
} from '@/ui/Text/Text';
import { Input } from '@/ui/TextInput/Input';
import { PasswordInput } from '@/ui/TextInput/PasswordInput';
import { ChoiceFields, TextFields } from './FormFields';
import { LongTexts } from './LongTexts';
import { addPeople, People, peopleSlices, Tiles } from './People';

/** Each part of the design in both themes, for those who build with it. */
const SECTIONS: Readonly<Record<string, () => ReactNode>> = {
  Texts,
  Buttons,
  'Button types': ButtonTypes,
  Icons,
  Headers,
  Fields,
  'Text fields': TextFields,
  'Choice fields': ChoiceFields,
  Notices,
  Loaders,
  Lists,
  Steps,
  Dialog,
  Sheets,
  People,
  Tiles,
  'Long texts': LongTexts,
};

function Texts() {
  return (
    <>
      <Title>Title: your next look</Title>
      <Info>Info: we ship it to you to try on</Info>
      <BoldText fontSize={22}>Bold 22, keep what you love</BoldText>
      <BoldText>Bold, keep what you love</BoldText>
      <SemiBoldText>Semi-bold, keep what you love</SemiBoldText>
      <RegularText>Regular, keep what you love</RegularText>
      <LightText>Light, keep what you love</LightText>
      <ImpactText fontSize={28}>Impact, live now</ImpactText>
    </>
  );
}

const Heart = () => <Icon name="heart" size={16} color={COLORS.white} />;

const BUTTONS: Readonly<Record<string, ButtonProps>> = {
  'Second gradient': { size: 'large', secondaryGradient: true, uppercase: true },
  Outline: { outline: true },
  Disabled: { disabled: true },
  Loading: { isLoading: true },
  'Left icon': { LeftIcon: Heart },
  'Right icon': { RightIcon: Heart },
  'Icon apart': { Icon: Heart },
  'Icon apart, loading': { Icon: Heart, isLoading: true },
};

function Buttons() {
  return (
    <>
      {(Object.keys(Button.size) as ButtonSize[]).map(size => (
        <Button key={size} size={size}>
          {size}
        </Button>
      ))}
      {Object.entries(BUTTONS).map(([label, props]) => (
        <Button key={label} {...props}>
          {label}
        </Button>
      ))}
    </>
  );
}

function ButtonTypes() {
  return (Object.keys(Button.type) as ButtonType[]).map(type => (
    <View key={type} style={styles.pair}>
      <Button type={type} size="smedium" style={styles.half}>
        {type}
      </Button>
      <Button type={type} size="smedium" outline style={styles.half}>
        {type}
      </Button>
    </View>
  ));
}

function Icons() {
  const color = useTheme(COLORS.black, COLORS.white);
  return (
    <View style={styles.wrap}>
      {ICON_NAMES.map(name => (
        <View key={name} style={styles.icon}>
          <Icon name={name} size={28} color={color} />
          <RegularText fontSize={7} numberOfLines={1}>
            {name}
          </RegularText>
        </View>
      ))}
    </View>
  );
}

const Back = () => <BackArrowButton onPress={() => {}} />;
const Close = () => (
  <IconButton
    Icon={CloseIcon}
    fill={useTheme(COLORS.black, COLORS.white)}
    accessibilityLabel="Close"
  />
);

function Headers() {
  return (
    <>
      <View style={styles.wide}>
        <ScreenHeader title="My closet" headerLeft={Back} headerRight={Close} />
      </View>
      <View style={[styles.wide, styles.modal]}>
        <StyledModal header="Reset password" headerLeft={Back}>
          <LogoHeader title="We will send you a link to set a new one." />
          <Button>{t('accessory.next')}</Button>
        </StyledModal>
      </View>
      <IconSection
        Icon={() => <Icon name="gift" size={48} color={COLORS.primary} />}
        title="Redeem a gift card"
        info="The code is on the back of the card."
      />
    </>
  );
}

function Fields() {
  const [value, setValue] = useState('');
  const field = { value, onChangeText: setValue };
  return (
    <>
      <Input {...field} placeholder="E-mail" />
      <Input {...field} value="ann@mivo.test" hasResetButton />
      <Input {...field} value="ann@" hasError />
      <Input {...field} Component={PasswordInput} placeholder="Password" />
    </>
  );
}

const NOTICES: readonly Notice[] = [
  { title: 'Thanks for your answer' },
  { title: 'This post is no longer available', icon: 'FAILED' },
  { title: 'This profile is private', body: 'Follow Ann to see her looks.', icon: 'LOCKED' },
  { title: 'Preferences saved', body: 'We are adjusting your feed.', icon: 'UPDATE' },
  { title: 'Your e-mail address is verified', icon: 'EMAIL' },
];

function Notices() {
  const { show } = useNotification();
  return NOTICES.map(notice => (
    <Toast
      key={notice.title}
      notice={notice}
      onPress={() => show(notice)}
      onClose={() => show(notice)}
    />
  ));
}

function Loaders() {
  return (
    <>
      <ShimmerLoader isLoading>
        <View style={styles.person}>
          <LoaderPlaceholder width={48} height={48} borderRadius={24} />
          <View style={styles.lines}>
            <LoaderPlaceholder height={12} width="60%" borderRadius={6} />
            <LoaderPlaceholder height={12} width="90%" borderRadius={6} />
          </View>
        </View>
        <LoaderPlaceholder height={80} borderRadius={12} />
      </ShimmerLoader>
      <View style={styles.stage}>
        <LogoLoader size={64} />
        <AnimatedLogo isPlaying isLooping />
      </View>
      <GradientOverlay />
    </>
  );
}

const CARDS = Array.from({ length: 10 }, (_, index) => String(index + 1));

function Lists() {
  const styles = useStyles();
  const list = (isLoading: boolean) => (
    <ShimmerLoader isLoading={isLoading}>
      <SectionHeader title="New arrivals" onPress={() => {}} isLoading={isLoading} />
      <LazyHorizontalList
        data={CARDS}
        itemSize={{ width: 150, height: 90 }}
        renderItem={({ item }) => (
          <View style={styles.card}>
            <BoldText>{item}</BoldText>
          </View>
        )}
      />
    </ShimmerLoader>
  );
  return (
    <View style={{ marginHorizontal: -16 }}>
      {list(false)}
      {list(true)}
    </View>
  );
}

function Steps() {
  const steps = useRef<CarouselHandle>(null);
  return (
    <View style={styles.wide}>
      <Carousel
        data={['Start', 'Log in', 'Register']}
        inactiveSlideOpacity={0}
        innerRef={steps}
        renderItem={(name, index) => (
          <View style={styles.step}>
            <Title>{name}</Title>
            <Button size="small" onPress={() => steps.current?.snapToItem((index + 1) % 3)}>
              {t('accessory.next')}
            </Button>
          </View>
        )}
      />
    </View>
  );
}

function Dialog() {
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

function Sheets() {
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

const navigation = {
  isFocused: () => true,
  canGoBack: () => false,
  addListener: () => () => {},
  dispatch: () => {},
  getState: () => ({}),
} as unknown as ComponentProps<typeof NavigationContext>['value'];

const store = createAppStore({ slices: [notifications, appReview, ...peopleSlices] });
addPeople(store);
void loadFonts();
// The app itself takes the page's splash away; here there is none.
globalThis.document?.getElementById('splash')?.remove();

export default function StyleGuide() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <LayoutProvider>
          <NavigationContext value={navigation}>
            <ScrollView>
              {Object.entries(SECTIONS).map(([name, Section]) => (
                <View key={name} style={styles.section} testID={name}>
                  <LightThemeProvider>
                    <Panel name={name}>
                      <Section />
                    </Panel>
                  </LightThemeProvider>
                  <DarkThemeProvider>
                    <Panel name={name}>
                      <Section />
                    </Panel>
                  </DarkThemeProvider>
                </View>
              ))}
            </ScrollView>
            <Notification />
          </NavigationContext>
        </LayoutProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

function Panel({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={useStyles().panel}>
      <RegularText fontSize={11} color={COLORS.grey5}>
        {name}
      </RegularText>
      {children}
    </View>
  );
}

const WIDTH = screenWidth;

const useStyles = createStyles({
  panel: {
    width: WIDTH,
    padding: 16,
    gap: 12,
    overflow: 'hidden',
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  card: {
    height: 90,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
});

const styles = StyleSheet.create({
  section: { flexDirection: 'row', flexWrap: 'wrap' },
  wide: { marginHorizontal: -16 },
  pair: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  icon: { width: 51, alignItems: 'center', gap: 4, paddingVertical: 8 },
  modal: { height: 300 },
  person: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  lines: { flex: 1, paddingTop: 8 },
  stage: { alignItems: 'center', borderRadius: 12, backgroundColor: COLORS.liveGradientStart },
  step: { alignItems: 'center', gap: 12, paddingVertical: 24 },
  sheet: { backgroundColor: COLORS.disabledInputText },
});
