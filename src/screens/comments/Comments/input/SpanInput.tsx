import { useEffect, useState } from 'react';
import { TextInput } from 'react-native';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { type SpanInputProps, useFieldStyles } from './spanField';

/** A field of several lines that draws its mentions in bold. The return key submits. */
export function SpanInput({ text, nodes, onEdit, ...props }: SpanInputProps) {
  const styles = useFieldStyles();
  // React Native takes an edit back only in a field with a `value`, which can't also hold spans: so
  // the field has a value for one render.
  const [isRefused, setRefused] = useState(false);
  useEffect(() => {
    if (isRefused) {
      setRefused(false);
    }
  }, [isRefused]);
  const isPlain = isRefused || text === '';
  return (
    <TextInput
      {...props}
      multiline
      returnKeyType="send"
      submitBehavior="blurAndSubmit"
      textAlignVertical="bottom"
      underlineColorAndroid="transparent"
      allowFontScaling={false}
      value={isPlain ? text : undefined}
      onChangeText={edited => setRefused(!onEdit(edited))}
      style={[styles.frame, styles.text]}
    >
      {isPlain ? null : (
        <RegularText>
          {nodes.map(node =>
            node.type === 'tag' ? <BoldText key={node.start}>{node.value}</BoldText> : node.value,
          )}
        </RegularText>
      )}
    </TextInput>
  );
}
