import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { DarkThemeProvider } from '@/theme/theme';
import { BoldText, RegularText, Title } from './Text';

const look = 'Look';

function styleOf(text: ReactElement) {
  render(text);
  return StyleSheet.flatten(screen.getByText(look).props.style);
}

const plain = { fontFamily: 'Montserrat-Regular', fontSize: 14, color: '#000' };

test.each([
  ['plain', <RegularText key="">{look}</RegularText>, plain],
  [
    'plain in the dark',
    <DarkThemeProvider key="">
      <RegularText>{look}</RegularText>
    </DarkThemeProvider>,
    { ...plain, color: '#fff' },
  ],
  [
    'a size of 0 and an empty colour',
    <RegularText key="" fontSize={0} color="">
      {look}
    </RegularText>,
    { ...plain, fontSize: 0 },
  ],
  [
    'a style over the properties',
    <BoldText key="" fontSize={20} color="red" style={{ fontSize: 12 }}>
      {look}
    </BoldText>,
    { fontFamily: 'Montserrat-Bold', fontSize: 12, color: 'red' },
  ],
  [
    'a title keeps its own size and colour',
    <Title key="" fontSize={30} color="red">
      {look}
    </Title>,
    {
      fontFamily: 'Montserrat-SemiBold',
      fontSize: 18,
      lineHeight: 22,
      textAlign: 'center',
      color: '#404040',
    },
  ],
])('%s', (_, text, style) => {
  expect(styleOf(text)).toEqual(style);
});

test('the system text size never applies', () => {
  const insistent = { allowFontScaling: true };
  render(<RegularText {...insistent}>{look}</RegularText>);
  expect(screen.getByText(look).props.allowFontScaling).toBe(false);
});
