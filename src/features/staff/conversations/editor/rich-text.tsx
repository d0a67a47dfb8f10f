import { View } from 'react-native';

import { previewLines } from '#/modules/conversations';

import { TextLine } from './text-line';

interface RichTextProps {
  text: string;
  color: string;
  size?: number;
}

/** A message with its formatting, and with its variables as they are written. */
export function RichText({ text, color, size = 14 }: RichTextProps) {
  return (
    <View>
      {previewLines(text, new Map()).map((spans, index) => (
        <TextLine key={index} spans={spans} style={{ color, fontSize: size, lineHeight: size + 6 }} />
      ))}
    </View>
  );
}
