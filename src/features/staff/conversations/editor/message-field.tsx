import { type ComponentRef, useContext, useEffect, useId, useRef, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import {
  BODY_MAX,
  filterPlainLine,
  FOOTER_MAX,
  HEADER_MAX,
  insertToken,
  type MessageVariable,
  type TextEdit,
  type TextSelection,
  toggleBullet,
  toggleMarker,
  toSpans,
  unknownTokens,
} from '#/modules/conversations';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useRefusingField, useWhileOpen } from '#/ui/kit/form-area';
import { keepCursor } from '#/ui/kit/keep-cursor';
import { TextInput } from '#/ui/kit/text-input';
import { FormatBar } from '#/ui/keyboard-toolbar/format-bar';
import { KeyboardToolbarSlotContext } from '#/ui/keyboard-toolbar/keyboard-toolbar-slot';
import { useKeyboardToolbar } from '#/ui/keyboard-toolbar/use-keyboard-toolbar';
import { useKeyboardVisible } from '#/ui/keyboard-toolbar/use-keyboard-visible';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { StyledInput } from './styled-input';
import { typeChange } from './type-change';
import { VariablePicker } from './variable-picker';

interface MessageFieldProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** What the text may use; null while nobody knows. */
  variables: readonly MessageVariable[] | null;
  /** Only a body has several lines and formats of its own. */
  kind: 'body' | 'header' | 'footer';
  placeholder?: string;
  editable?: boolean;
  testID: string;
}

const LIMITS = { body: BODY_MAX, header: HEADER_MAX, footer: FOOTER_MAX };

/** Where a business writes what its clients will receive. */
export function MessageField(props: MessageFieldProps) {
  const { label, value, onChange, variables, kind, placeholder, editable = true, testID } = props;
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const id = useId();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [isPicking, setIsPicking] = useState(false);
  /** What follows once the variables have gone: they keep the focus as long as they are there. */
  const afterPicking = useRef<() => void>(null);
  /** Null until the input tells of one in the present text: the end stands for it. */
  const lastSelection = useRef<TextSelection>(null);
  const ownText = useRef(value);
  /** Held until the input tells of another one. */
  const [imposedSelection, setImposedSelection] = useState<TextSelection>();

  const limit = LIMITS[kind];
  const isOver = value.length > limit;
  const allowed = variables && new Set(variables.map(({ token }) => token));
  const unknown = unknownTokens(value, allowed);
  const field = useRefusingField(isOver || unknown.length > 0);

  const write = (text: string) => {
    ownText.current = text;
    onChange(text);
  };
  useEffect(() => {
    // Somebody else has put another text here.
    if (value !== ownText.current) lastSelection.current = null;
    ownText.current = value;
  }, [value]);

  const apply = useWhileOpen((edit: (text: string, selection: TextSelection) => TextEdit) => {
    const end = { start: value.length, end: value.length };
    const { text, selection } = edit(value, lastSelection.current ?? end);
    lastSelection.current = selection;
    setImposedSelection(selection);
    input.current?.focus();
    typeChange(input.current, text, selection);
    write(text);
  });
  const formats = {
    formats: kind === 'body',
    onMarker: (marker: '*' | '_' | '~') => apply((...at) => toggleMarker(...at, marker)),
    onBullet: () => apply(toggleBullet),
    onVariable: () => {
      afterPicking.current = isFocused ? () => input.current?.focus() : null;
      setIsPicking(true);
    },
  };

  useEffect(() => {
    // React takes back what is typed while it draws.
    if (!isPicking) queueMicrotask(() => afterPicking.current?.());
  }, [isPicking]);

  const hasSlot = useContext(KeyboardToolbarSlotContext);
  const isKeyboardVisible = useKeyboardVisible();
  const isInSlot = hasSlot && editable && isFocused;
  useEffect(() => {
    // Each time anew, so that the bar acts on the present text.
    if (isInSlot) useKeyboardToolbar.getState().show({ id, ...formats });
  });
  useEffect(() => {
    if (isInSlot) return () => useKeyboardToolbar.getState().hide(id);
  }, [isInSlot, id]);

  const common = {
    ref: input,
    placeholder,
    placeholderTextColor: colors.textMuted,
    'aria-label': label,
    editable,
    selection: imposedSelection,
    onSelectionChange: ({ nativeEvent }: { nativeEvent: { selection: TextSelection } }) => {
      lastSelection.current = nativeEvent.selection;
      setImposedSelection(undefined);
    },
    onFocus: () => setIsFocused(true),
    onBlur: () => setIsFocused(false),
    testID,
  };
  const frame = [styles.frame, isFocused && styles.focused, (isOver || unknown.length > 0) && styles.invalid];

  return (
    <View ref={field} style={styles.field}>
      <View style={styles.labelRow}>
        <AppText bold style={styles.label}>
          {label}
        </AppText>
        {kind === 'body' ? null : (
          <AppText variant="caption" tone="secondary" style={styles.pill}>
            {t(`quorvane.message-editor.always-${kind === 'header' ? 'bold' : 'italic'}`)}
          </AppText>
        )}
        <AppText
          variant="caption"
          tone="muted"
          style={[styles.counter, value.length > 0.9 * limit && styles.nearLimit, isOver && styles.overLimit]}
          testID={`${testID}-counter`}
        >
          {`${value.length} / ${limit}`}
        </AppText>
      </View>
      {editable && !(isInSlot && isKeyboardVisible) ? (
        <FormatBar {...formats} testID={`${testID}-bar`} style={styles.bar} />
      ) : null}
      {kind === 'body' ? (
        <StyledInput
          {...common}
          spans={toSpans(value, allowed)}
          onChangeText={write}
          frameStyle={frame}
          style={[styles.text, styles.body]}
        />
      ) : (
        <TextInput
          {...common}
          value={value}
          returnKeyType="done"
          onChange={(event) => keepCursor(event, filterPlainLine(event.nativeEvent.text), filterPlainLine)}
          onChangeText={(text) => write(filterPlainLine(text))}
          style={[frame, styles.text, styles[kind]]}
        />
      )}
      {unknown.length > 0 ? (
        <FailureText testID={`${testID}-unknown`}>
          {t('quorvane.message-editor.unknown-variable', {
            tokens: unknown.map((name) => `{{${name}}}`).join(', '),
          })}
        </FailureText>
      ) : null}
      {isOver ? <FailureText>{t('quorvane.message-editor.too-long', { max: limit })}</FailureText> : null}
      {isPicking && editable && (
        <VariablePicker
          variables={variables ?? []}
          onPick={(token) => {
            afterPicking.current = () => apply((...at) => insertToken(...at, token));
            setIsPicking(false);
          }}
          onClose={() => setIsPicking(false)}
          testID={`${testID}-variables`}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  field: { gap: 6 },
  labelRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  label: { flexShrink: 1, fontSize: 14 },
  pill: {
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radii.pill,
    backgroundColor: colors.surfaceAlt,
  },
  counter: { marginLeft: 'auto', fontVariant: ['tabular-nums'] },
  nearLimit: { color: colors.warningText },
  overLimit: { color: colors.danger },
  bar: { paddingHorizontal: 0, borderTopWidth: 0, backgroundColor: 'transparent' },
  frame: {
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceMuted,
  },
  text: {
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: spacing.md,
    fontSize: 16,
    color: colors.text,
  },
  body: { minHeight: 120, lineHeight: 22, textAlignVertical: 'top' },
  header: { fontWeight: '700' },
  footer: { fontStyle: 'italic' },
  focused: { borderColor: colors.primary },
  invalid: { borderColor: colors.danger },
}));
