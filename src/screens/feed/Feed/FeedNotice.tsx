import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { feed } from '@/state/feed/feed';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { IconSection } from '@/ui/IconSection/IconSection';

type Props = {
  icon: ComponentType<Record<never, never>>;
  title: string;
  info: string;
  buttonText: string;
  action: () => void;
  testID: string;
};

/** Stands in the deck's place when there is nothing to show. Black, whatever the theme. */
export function FeedNotice({ icon, title, info, buttonText, action, testID }: Props) {
  const isLoading = useAppSelector(feed.selectors.selectIsLoading);
  return (
    <DarkThemeProvider>
      <View testID={testID} style={styles.layer}>
        <IconSection Icon={icon} title={title} info={info} />
        <Button
          size="large"
          accessibilityLabel={buttonText}
          testID={`${testID}Button`}
          isLoading={isLoading}
          onPress={action}
        >
          {buttonText}
        </Button>
      </View>
    </DarkThemeProvider>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: COLORS.black,
  },
});
