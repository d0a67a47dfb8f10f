import { type CSSProperties, memo } from 'react';
import { View } from 'react-native';

import type { TextSpan } from '#/modules/conversations';
import { Text } from '#/ui/kit/text';
import { TextInput } from '#/ui/kit/text-input';
import type { Palette } from '#/ui/theme/palette';
import { useColors } from '#/ui/theme/use-colors';

import { areSameSpans } from './are-same-spans';
import { roleStyle } from './run-style';
import type { StyledInputProps } from './styled-input';

import './styled-input.css';

/** Browsers draw an input's text in one style: a formatted copy lies beneath it, and its own letters are invisible. */
export function StyledInput({ spans, frameStyle, style, ...props }: StyledInputProps) {
  const colors = useColors();
  return (
    <View style={frameStyle}>
      <div className="styled-input" style={{ caretColor: colors.text }}>
        <Text aria-hidden style={style}>
          {linesOf(spans).map((line, index) => (
            <CopiedLine key={index} spans={line} style={colors} />
          ))}
        </Text>
        <TextInput {...props} value={spans.map(({ text }) => text).join('')} multiline style={style} />
      </div>
    </View>
  );
}

function linesOf(spans: readonly TextSpan[]): TextSpan[][] {
  const lines: TextSpan[][] = [[]];
  for (const span of spans) {
    const [first, ...others] = span.text.split('\n').map((text) => ({ ...span, text }));
    lines.at(-1)!.push(first!);
    lines.push(...others.map((part) => [part]));
  }
  return lines;
}

const CopiedLine = memo(function CopiedLine({ spans, style }: { spans: TextSpan[]; style: Palette }) {
  return (
    <div>
      {spans.map((span, index) => (
        <span key={index} style={{ ...emphasis(span), ...(roleStyle(span, style) as CSSProperties) }}>
          {span.text}
        </span>
      ))}
      {/* An empty line has its height too. */}
      {'\u200B'}
    </div>
  );
}, areSameSpans);

/** A bold face would be wider than the input's letters. */
function emphasis({ bold, italic, strike }: TextSpan): CSSProperties {
  return {
    ...(bold && { WebkitTextStroke: '0.04em' }),
    ...(italic && { fontStyle: 'italic' }),
    ...(strike && { textDecorationLine: 'line-through' }),
  };
}
