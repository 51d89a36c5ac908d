import { type ComponentType, useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { endFirstLook, prepare, waitForFirstLook } from '@/hooks/core/firstLook';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import type { RouteName } from '@/routes/names';
import { registerScreenLoader } from '@/routes/preload';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

type Progress = 'loading' | 'failed' | 'loaded';

/**
 * A screen whose code loads when it is first drawn, or earlier by `preloadScreen` when it has a
 * name. It is never drawn before every slice is in the store. What the component is given goes
 * on to the screen.
 */
export const lazyScreen = <Props extends object>(load: Load<Props>, name?: RouteName) => {
  let Screen: ComponentType<Props> | undefined;
  const loadOnce = async () => {
    Screen ??= (await Promise.all([load(), prepare()]))[0].default;
  };
  if (name) {
    registerScreenLoader(name, () => waitForFirstLook().then(loadOnce));
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once, where a module loads
  return function LazyScreen(props: Props) {
    const [progress, setProgress] = useState<Progress>('loading');
    useEffect(() => {
      if (Screen || progress !== 'loading') {
        return;
      }
      // This screen covers the Feed, so what waits for the Feed's first look may load now.
      endFirstLook();
      let isWanted = true;
      const end = (outcome: Progress) => () => {
        if (isWanted) {
          setProgress(outcome);
        }
      };
      loadOnce().then(end('loaded'), end('failed'));
      return () => {
        isWanted = false;
      };
    }, [progress]);

    if (Screen) {
      return <Screen {...props} />;
    }
    return progress === 'failed' ? (
      <LoadingFailed onRetry={() => setProgress('loading')} />
    ) : (
      <Loading />
    );
  };
};

/**
 * Screens mostly load before anyone sees this: the spinner is delayed, so that it does not flash.
 */
function Loading() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLong, 400, true);
    return () => clearTimeout(timer);
  }, []);
  return <View style={useStyles().page}>{isLong && <Spinner color={COLORS.grey5} />}</View>;
}

function LoadingFailed({ onRetry }: { onRetry: () => void }) {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <Text allowFontScaling={false} style={styles.text}>
        {t('api.noInternetTitle')}
      </Text>
      <Pressable role="button" onPress={onRetry} style={styles.button}>
        <Text allowFontScaling={false} style={styles.label}>
          {t('feed.tryAgain')}
        </Text>
      </Pressable>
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
