import { type ComponentType, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { HEADER_HEIGHT } from '@/config/layout';
import { endFirstLook, keepTrying, prepare, waitForFirstLook } from '@/hooks/core/firstLook';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import type { RouteName } from '@/routes/names';
import { registerScreenLoader } from '@/routes/preload';
import { goBack } from '@/routes/service';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { TouchableOpacity } from '@/ui/Touchable/TouchableOpacity';
import { isTab } from './tabBar/tabs';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

type Progress = 'loading' | 'failed' | 'loaded';

/** As every screen may get, and what a modal's gets when it is shown as a card over the app. */
type Given = { onClosePress?: () => void };

/**
 * A screen whose code loads when it is first drawn, or earlier by `preloadScreen` when it has a
 * name. It is never drawn before every slice is in the store. What the component is given goes
 * on to the screen.
 *
 * `isFirstLook`: the first screen that the app shows. It brings its slices along, ends the first look
 * itself, and nothing leads back from it.
 */
export const lazyScreen = <Props extends object>(
  load: Load<Props>,
  name?: RouteName,
  isFirstLook = false,
) => {
  let Screen: ComponentType<Props> | undefined;
  const loadOnce = async () => {
    Screen ??= (await Promise.all([load(), isFirstLook || prepare()]))[0].default;
  };
  if (name) {
    registerScreenLoader(name, () => waitForFirstLook().then(loadOnce));
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once, where a module loads
  return function LazyScreen(props: Props & Given) {
    const [progress, setProgress] = useState<Progress>('loading');
    const [tries, setTries] = useState(1);
    useEffect(() => {
      if (Screen) {
        return;
      }
      if (!isFirstLook) {
        // This screen covers the Feed, so what waits for the Feed's first look may load now.
        endFirstLook();
      }
      return keepTrying(async () => {
        try {
          await loadOnce();
          setProgress('loaded');
        } catch (error) {
          setProgress('failed');
          // In a browser, the logo would cover what is said here.
          endFirstLook();
          throw error;
        }
      });
    }, [tries]);

    if (Screen) {
      return <Screen {...props} />;
    }
    const retry = () => {
      setProgress('loading');
      setTries(tries + 1);
    };
    return (
      <Placeholder
        // The tab bar leads away from a tab.
        onLeave={isFirstLook || (name && isTab(name)) ? undefined : (props.onClosePress ?? goBack)}
        onRetry={progress === 'failed' ? retry : undefined}
      />
    );
  };
};

type PlaceholderProps = {
  onLeave: (() => void) | undefined;
  /** The code could not be loaded. */
  onRetry: (() => void) | undefined;
};

/** Screens mostly load before anyone sees this: what it shows is delayed, so that it does not flash. */
function Placeholder({ onLeave, onRetry }: PlaceholderProps) {
  const styles = useStyles();
  const { topInset } = useLayout();
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLong, 400, true);
    return () => clearTimeout(timer);
  }, []);
  if (!isLong && !onRetry) {
    return <View style={styles.page} />;
  }
  return (
    <View style={styles.page}>
      {onLeave && <BackArrowButton onPress={onLeave} style={[styles.back, { top: topInset }]} />}
      {onRetry ? (
        <>
          <Text allowFontScaling={false} style={styles.text}>
            {t('api.noInternetTitle')}
          </Text>
          <TouchableOpacity onPress={onRetry} style={styles.button}>
            <Text allowFontScaling={false} style={styles.label}>
              {t('feed.tryAgain')}
            </Text>
          </TouchableOpacity>
        </>
      ) : (
        <Spinner color={COLORS.grey5} />
      )}
    </View>
  );
}

const useStyles = createStyles({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  back: { position: 'absolute', left: 16, height: HEADER_HEIGHT, justifyContent: 'center' },
  text: {
    fontFamily: FONTS.regular,
    fontSize: 14,
    textAlign: 'center',
    color: setTheme(COLORS.ink, COLORS.white),
  },
  button: {
    minWidth: 160,
    padding: 14,
    borderRadius: 24,
    alignItems: 'center',
    backgroundColor: setTheme(COLORS.dark, COLORS.light),
  },
  label: {
    fontFamily: FONTS.semiBold,
    fontSize: 14,
    color: setTheme(COLORS.light, COLORS.dark),
  },
});

/** The screens of a table of routes, each with what loads its code. */
export const lazyScreens = <Name extends RouteName>(
  loaders: Readonly<Record<Name, Load<never>>>,
): Readonly<Record<Name, ComponentType>> =>
  Object.fromEntries(
    Object.entries<Load<never>>(loaders).map(([name, load]) => [
      name,
      lazyScreen(load, name as RouteName),
    ]),
  ) as never;
