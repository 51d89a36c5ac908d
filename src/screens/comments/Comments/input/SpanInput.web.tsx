import { useState } from 'react';
import { Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { noFocusRing } from '@/theme/fragments';
import { type SpanInputProps, useFieldStyles } from './spanField';

/**
 * A text area draws no spans. A copy of the text lies under it, which gives it its height and
 * thickens the mentions: a bold face would be wider than the letters above.
 */
export function SpanInput({ text, nodes, onEdit, ...props }: SpanInputProps) {
  const field = useFieldStyles();
  const [scrolled, setScrolled] = useState(0);
  const stroke = { color: 'transparent', WebkitTextStroke: `0.9px ${field.text.color}` };
  return (
    <View style={[field.frame, styles.frame]}>
      <Text aria-hidden style={[field.text, styles.copy, { top: -scrolled }]}>
        {nodes.map(node =>
          node.type === 'tag' ? (
            <Text key={node.start} style={stroke}>
              {node.value}
            </Text>
          ) : (
            node.value
          ),
        )}
        {/* Keeps an empty last line as high as any other. */}
        {'\u200b'}
      </Text>
      <TextInput
        {...props}
        multiline
        blurOnSubmit
        enterKeyHint="send"
        value={text}
        onChangeText={onEdit}
        onScroll={({ target }) => setScrolled(target instanceof Element ? target.scrollTop : 0)}
        style={[field.text, styles.area, noFocusRing]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  copy: { color: 'transparent' },
  area: {
    ...StyleSheet.absoluteFill,
    // A scroll bar would break the lines elsewhere than in the copy.
    ...Platform.select({ web: { scrollbarWidth: 'none' } }),
  },
});
