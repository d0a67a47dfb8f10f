import type { ComponentProps } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import type { TextSpan } from '#/modules/conversations';
import { Text } from '#/ui/kit/text';
import { TextInput } from '#/ui/kit/text-input';
import { useColors } from '#/ui/theme/use-colors';

import { emphasisStyle, roleStyle } from './run-style';

export interface StyledInputProps extends Omit<ComponentProps<typeof TextInput>, 'value' | 'multiline'> {
  /** The whole text, in runs that are drawn alike. */
  spans: readonly TextSpan[];
  frameStyle: StyleProp<ViewStyle>;
  /** The text's. */
  style: StyleProp<TextStyle>;
}

/** An input of several lines that shows its text formatted while it is written. */
export function StyledInput({ spans, frameStyle, style, ...props }: StyledInputProps) {
  const colors = useColors();
  return (
    <View style={frameStyle}>
      <TextInput {...props} multiline style={style}>
        {spans.map((span, index) => (
          <Text key={index} style={[emphasisStyle(span), roleStyle(span, colors)]}>
            {span.text}
          </Text>
        ))}
      </TextInput>
    </View>
  );
}
