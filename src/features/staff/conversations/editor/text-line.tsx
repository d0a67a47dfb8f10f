import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { TextSpan } from '#/modules/conversations';
import { Text } from '#/ui/kit/text';

import { areSameSpans } from './are-same-spans';
import { emphasisStyle } from './run-style';

interface TextLineProps {
  spans: readonly TextSpan[];
  style: StyleProp<TextStyle>;
}

/** One line of a message. An empty one is as high as the others. */
export const TextLine = memo(function TextLine({ spans, style }: TextLineProps) {
  return (
    <Text style={style}>
      {spans.length === 0
        ? ' '
        : spans.map((span, index) => (
            <Text key={index} style={emphasisStyle(span)}>
              {span.text}
            </Text>
          ))}
    </Text>
  );
}, areSameSpans);
