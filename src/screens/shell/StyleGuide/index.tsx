import { NavigationContext } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Notification } from '@/components/shell/Notification/Notification';
import { screenWidth } from '@/config/screen';
import { LayoutProvider } from '@/hooks/core/layout';
import { SafeAreaProvider } from '@/platform/safeArea';
import { appReview } from '@/state/shell/appReview';
import { notifications } from '@/state/shell/notifications';
import { createAppStore } from '@/state/store';
import { COLORS } from '@/theme/colors';
import { loadFonts } from '@/theme/loadFonts';
import { createStyles, DarkThemeProvider, LightThemeProvider, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';
import { Buttons, ButtonTypes, Icons, Texts } from './Basics';
import { Loaders, Notices } from './Feedback';
import { ChoiceFields, Fields, TextFields } from './FormFields';
import { Headers, TopTabs } from './Frames';
import { ChatList, GridList, SectionedList, SwipeRows } from './Lists';
import { LongTexts } from './LongTexts';
import { addPeople, People, peopleSlices, Tiles } from './People';
import { Alerts, Dialog, Sheets } from './Sheets';
import { Sliders, Steps } from './Sliders';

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
  Sliders,
  Grid: GridList,
  Sections: SectionedList,
  Chat: ChatList,
  'Swipe rows': SwipeRows,
  'Top tabs': TopTabs,
  Alerts,
  Steps,
  Dialog,
  Sheets,
  People,
  Tiles,
  'Long texts': LongTexts,
};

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
});

const styles = StyleSheet.create({
  section: { flexDirection: 'row', flexWrap: 'wrap' },
});
