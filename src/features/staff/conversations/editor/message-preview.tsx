import { View } from 'react-native';

import { composeMessage, type MessageVariable, previewLines } from '#/modules/conversations';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { TextLine } from './text-line';

interface MessagePreviewProps {
  header: string | null;
  body: string;
  buttons?: readonly string[];
  footer: string | null;
  variables: readonly MessageVariable[] | null;
  testID: string;
}

/** A message as it will reach a client, with a sample for each variable. */
export function MessagePreview({ header, body, buttons, footer, variables, testID }: MessagePreviewProps) {
  const styles = useStyles();
  const message = composeMessage(header, body, buttons, footer);
  const isEmpty = !message.header && !message.body && message.options.length === 0 && !message.footer;
  const samples = new Map(variables?.map(({ token, sample }) => [token, sample]));
  const plainLine = (text: string) =>
    previewLines(text, samples)[0]!
      .map((span) => span.text)
      .join('');
  return (
    <View style={styles.panel} testID={testID}>
      <View style={[styles.bubble, isEmpty && styles.unseen]}>
        {message.header ? <Text style={[styles.text, styles.bold]}>{plainLine(message.header)}</Text> : null}
        {previewLines(message.body, samples).map((spans, index) => (
          <TextLine key={index} spans={spans} style={styles.text} />
        ))}
        {message.options.map((option) => (
          <Text key={option} style={[styles.text, styles.bold]}>
            {option}
          </Text>
        ))}
        {message.footer ? (
          <Text style={[styles.text, styles.italic]}>{plainLine(message.footer)}</Text>
        ) : null}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  panel: {
    padding: spacing.md,
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceAlt,
  },
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '90%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radii.md,
    borderTopLeftRadius: 2,
    backgroundColor: colors.chatBubble,
  },
  // It keeps its room, so that nothing jumps at the first letter.
  unseen: { opacity: 0 },
  text: { fontSize: 15, lineHeight: 21, color: colors.chatBubbleText },
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
}));
