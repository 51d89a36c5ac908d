import { render, screen } from '@testing-library/react-native';
import { type TextStyle, View } from 'react-native';
import { createStyles, DarkThemeProvider, LightThemeProvider, setTheme, useTheme } from './theme';

const useStyles = createStyles({
  box: { opacity: 0.5, borderStyle: setTheme('solid', 'dashed') },
  frame: setTheme({ borderWidth: 1 }, { borderWidth: 2 }),
});

const seen: unknown[] = [];

function Box({ testID }: { testID: string }) {
  const styles = useStyles();
  seen.push(styles);
  const tint = useTheme('ink', 'chalk');
  return <View testID={testID} accessibilityLabel={tint} style={[styles.box, styles.frame]} />;
}

const drawn = (id: string) => {
  const { style, accessibilityLabel: tint } = screen.getByTestId(id).props;
  return [tint, ...style.map((part: TextStyle) => part.borderStyle ?? part.borderWidth)];
};

test('a view takes the values of the innermost theme, light where there is none', () => {
  render(
    <>
      <Box testID="bare" />
      <DarkThemeProvider>
        <Box testID="dark" />
        <LightThemeProvider>
          <Box testID="light in dark" />
        </LightThemeProvider>
        <Box testID="dark again" />
      </DarkThemeProvider>
    </>,
  );

  expect(drawn('bare')).toEqual(['ink', 'solid', 1]);
  expect(drawn('dark')).toEqual(['chalk', 'dashed', 2]);
  expect(drawn('light in dark')).toEqual(['ink', 'solid', 1]);
  // Worked out once for each theme, whoever draws.
  expect(new Set(seen).size).toBe(2);
});
