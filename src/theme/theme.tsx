import { createContext, type ReactNode, useContext } from 'react';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

export type AppTheme = { readonly darkTheme: boolean };

const LIGHT: AppTheme = { darkTheme: false };
const DARK: AppTheme = { darkTheme: true };

const ThemeContext = createContext(LIGHT);

type ProviderProps = { children?: ReactNode };

export function ThemeProvider({ darkTheme, children }: ProviderProps & AppTheme) {
  return <ThemeContext value={darkTheme ? DARK : LIGHT}>{children}</ThemeContext>;
}

/** Draws its subtree light, whatever the customer chose. */
export function LightThemeProvider({ children }: ProviderProps) {
  return <ThemeContext value={LIGHT}>{children}</ThemeContext>;
}

/** Draws its subtree dark, whatever the customer chose. */
export function DarkThemeProvider({ children }: ProviderProps) {
  return <ThemeContext value={DARK}>{children}</ThemeContext>;
}

export function useDarkTheme(): boolean {
  return useContext(ThemeContext).darkTheme;
}

/** For values that are not styles: an icon's colour, a placeholder picture, a refresh tint. */
export function useTheme<const Light, const Dark>(light: Light, dark: Dark): Light | Dark {
  return useDarkTheme() ? dark : light;
}

type Themed<Value> = (context: { theme: AppTheme }) => Value;

/** A style value, or a whole style, that differs between the themes. For use in `createStyles`. */
export function setTheme<const Light, const Dark>(light: Light, dark: Dark): Themed<Light | Dark> {
  return ({ theme }) => (theme.darkTheme ? dark : light);
}

type AnyStyle = ViewStyle | TextStyle | ImageStyle;
type OrThemed<Style> = { [Key in keyof Style]: Style[Key] | Themed<Style[Key]> };
type Definition =
  OrThemed<ViewStyle> | OrThemed<TextStyle> | OrThemed<ImageStyle> | Themed<AnyStyle>;

type Plain<Value> = Value extends Themed<infer Result> ? Result : Value;
type Styles<Definitions> = {
  [Name in keyof Definitions]: Definitions[Name] extends Themed<infer Style>
    ? Style
    : { [Key in keyof Definitions[Name]]: Plain<Definitions[Name][Key]> };
};

/**
 * Styles for both themes. Returns the hook that gives a component the styles of the theme it stands
 * in; they are worked out once for each theme, at the first use, not at every render.
 *
 *     const useStyles = createStyles({
 *       card: { padding: 16, backgroundColor: setTheme(COLORS.white, COLORS.background) },
 *     });
 */
export function createStyles<const Definitions extends Record<string, Definition>>(
  definitions: Definitions,
): () => Styles<Definitions> {
  let light: Styles<Definitions> | undefined;
  let dark: Styles<Definitions> | undefined;

  // biome-ignore lint/correctness/noComponentHookFactories: called once, where a module loads
  return function useStyles() {
    if (useDarkTheme()) {
      dark ??= resolve(definitions, DARK);
      return dark;
    }
    light ??= resolve(definitions, LIGHT);
    return light;
  };
}

function resolve<Definitions extends Record<string, Definition>>(
  definitions: Definitions,
  theme: AppTheme,
): Styles<Definitions> {
  const plain = (value: unknown) => (typeof value === 'function' ? value({ theme }) : value);
  const styles = Object.entries(definitions).map(([name, definition]) => [
    name,
    Object.fromEntries(
      Object.entries(plain(definition)).map(([key, value]) => [key, plain(value)]),
    ),
  ]);
  return StyleSheet.create(Object.fromEntries(styles)) as Styles<Definitions>;
}
