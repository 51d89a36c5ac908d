import { type ReactNode, type Ref, useRef } from 'react';
import {
  type BlurEvent,
  ScrollView,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  TouchableHighlight,
  View,
  type ViewInstance,
} from 'react-native';
import type { PlaceDetails, Suggestion } from '@/platform/places/types';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';
import { useSuggestions } from './useSuggestions';

/** Takes a picked address. A text that it returns becomes the field's value. */
export type OnAddressSelect = (
  suggestion: Suggestion,
  details: PlaceDetails,
  // biome-ignore lint/suspicious/noConfusingVoidType: most handlers return nothing
) => string | undefined | void;

type Props = Omit<TextInputProps, 'onPress'> & {
  inputRef?: Ref<TextInputInstance>;
  onPress?: OnAddressSelect;
  rightButton?: ReactNode;
};

/** A text field that proposes street addresses while one is typed. */
export function GooglePlacesAutoInput({
  inputRef,
  onPress,
  rightButton,
  onChangeText = () => {},
  onBlur,
  ...textField
}: Props) {
  const styles = useStyles();
  const { suggestions, ask, close, pick } = useSuggestions();
  const list = useRef<ViewInstance>(null);

  const closeUnlessInList = (event: BlurEvent) => {
    // Only a browser says where the focus goes. On phones a tap in the list leaves it in the field.
    const { relatedTarget } = event.nativeEvent as { relatedTarget?: unknown };
    const node = list.current as { contains?(other: unknown): boolean } | null;
    if (!relatedTarget || !node?.contains?.(relatedTarget)) {
      close();
    }
  };

  const choose = async (suggestion: Suggestion) => {
    onChangeText(suggestion.description);
    const details = await pick(suggestion);
    const text = details && onPress?.(suggestion, details);
    if (text) {
      onChangeText(text);
    }
  };

  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <TextInput
          {...textField}
          ref={inputRef}
          onChangeText={text => {
            onChangeText(text);
            ask(text);
          }}
          onBlur={event => {
            closeUnlessInList(event);
            onBlur?.(event);
          }}
        />
        {rightButton}
      </View>
      {suggestions.length > 0 && (
        <ScrollView ref={list as never} keyboardShouldPersistTaps="handled" style={styles.list}>
          {suggestions.map((suggestion, index) => (
            <TouchableHighlight
              key={suggestion.place_id}
              accessibilityRole="button"
              underlayColor={COLORS.dimmed}
              onPress={() => choose(suggestion)}
              onBlur={closeUnlessInList}
              style={[styles.suggestion, index > 0 && styles.separator]}
            >
              <RegularText numberOfLines={1} style={styles.text}>
                {suggestion.description}
              </RegularText>
            </TouchableHighlight>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const useStyles = createStyles({
  container: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  // Takes back the right padding of the box around it.
  list: { maxHeight: 172, marginRight: -12, paddingRight: 12 },
  suggestion: { height: 43, paddingVertical: 12 },
  separator: { borderTopWidth: 1, borderTopColor: setTheme(COLORS.white, COLORS.grey11) },
  text: { lineHeight: 19, color: setTheme(COLORS.black, COLORS.white) },
});
