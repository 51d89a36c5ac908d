import { createElement, Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { openURL } from '@/platform/links/openURL';
import { RegularText, SemiBoldText, type TextProps } from '@/ui/Text/Text';
import { createLink, type Piece, splitLinks } from './splitLinks';

type LinkProps = { text: string; color: string };

const ChatLinkText = (props: TextProps) => (
  <SemiBoldText role="link" {...props} style={styles.link} />
);

function ChatUrlLink({ text, color }: LinkProps) {
  const { navigate } = useNavigation();
  const open = () => navigate('WebView', { source: { uri: createLink(text) } });
  return (
    <ChatLinkText testID="url" color={color} onPress={open}>
      {text}
    </ChatLinkText>
  );
}

const ChatDeepLink = ({ text, color }: LinkProps) => (
  <ChatLinkText testID="deepLink" color={color} onPress={() => openURL(text.trim())}>
    {t('chat.clickHere')}
  </ChatLinkText>
);

const draw = ({ kind, text }: Piece, color: string) => {
  switch (kind) {
    case 'url':
      return <ChatUrlLink text={text} color={color} />;
    case 'deepLink':
      return <ChatDeepLink text={text} color={color} />;
    case 'text':
      return text;
  }
};

/** A message's text, with its web addresses and the app's own links to tap on. */
export function MessageText({ text, textColor }: { text?: string; textColor: string }) {
  if (text === undefined) {
    return null;
  }
  const pieces = splitLinks(text).map(piece => draw(piece, textColor));
  // As separate children they need no keys.
  return <RegularText color={textColor}>{createElement(Fragment, null, ...pieces)}</RegularText>;
}

const styles = StyleSheet.create({
  link: { fontSize: 13, lineHeight: 18, textDecorationLine: 'underline' },
});
