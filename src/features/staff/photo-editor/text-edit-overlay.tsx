import { type Ref, useImperativeHandle, useState } from 'react';
import {
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { keepFocus } from '#/platform/keep-focus';
import { pressBeside } from '#/platform/press-beside';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { TextInput } from '#/ui/kit/text-input';
import { fontSizes, spacing } from '#/ui/theme/scales';

import type { Size } from './canvas-size';
import {
  TEXT_BLOCK_MAX_FONT_SIZE,
  TEXT_BLOCK_MIN_FONT_SIZE,
  TEXT_BLOCK_PADDING_X,
  TEXT_BLOCK_PADDING_Y,
  TEXT_BLOCK_RADIUS,
  type TextBlock,
} from './text-block';
import { boxStyleOf, caretColorFor, nextBackground, textLayerWidth, textStyleOf } from './text-block-style';
import { TextLookRows } from './text-look-rows';
import { VerticalSizeSlider } from './vertical-size-slider';

/** What stays free beside a box that is as wide as the window allows. */
const SIDE_ROOM = 112;

interface TextEditOverlayProps {
  initial: TextBlock;
  /** Gets the size that the box takes on the photo, if it is known. */
  onDone: (block: TextBlock, size: Size | null) => void;
  /** For ways out other than the overlay's own. */
  ref?: Ref<{ commit: () => void }>;
}

/** Where a text is written and gets its looks. There is no way out without keeping them. */
export function TextEditOverlay({ initial, onDone, ref }: TextEditOverlayProps) {
  const t = useT();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [block, setBlock] = useState(initial);
  const [size, setSize] = useState<Size | null>(null);
  const [fit, setFit] = useState(1);

  const change = (patch: Partial<TextBlock>) => setBlock((current) => ({ ...current, ...patch }));
  const commit = () => onDone(block, size);
  useImperativeHandle(ref, () => ({ commit }));

  const fitInto = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const wanted = Math.min(1, (window.width - SIDE_ROOM) / layout.width);
    // Any smaller difference comes from rounding, and would lay it out for ever.
    if (Math.abs(wanted - fit) >= 0.005) setFit(wanted);
  };

  const { text, background, fontSize } = block;
  const placeholder = t('quorvane.editor.placeholder');
  const caretColor = caretColorFor(background);
  const toggle = TOGGLE_LOOKS[background];
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <View
        style={[
          styles.bar,
          {
            paddingTop: insets.top + spacing.sm,
            paddingLeft: insets.left + spacing.lg,
            paddingRight: insets.right + spacing.lg,
          },
        ]}
      >
        <View {...keepFocus}>
          <Pressable
            onPress={() => change({ background: nextBackground(background) })}
            hitSlop={8}
            testID="text-overlay-background"
            style={[styles.toggle, { backgroundColor: toggle.fill }]}
          >
            <Text style={[styles.letter, { color: toggle.letter }]}>A</Text>
          </Pressable>
        </View>
        <Pressable onPress={commit} hitSlop={12} testID="text-overlay-done" style={styles.done}>
          <Text style={styles.doneText}>{t('quorvane.common.done')}</Text>
        </Pressable>
      </View>

      <View style={styles.area}>
        <Pressable
          {...keepFocus}
          {...pressBeside(commit)}
          aria-label={t('quorvane.common.done')}
          testID="text-overlay-area"
          style={styles.beside}
        />
        <View style={[styles.layer, { width: textLayerWidth(window.width) }]}>
          <View onLayout={fitInto} style={[boxStyleOf(block), fit < 1 && { transform: [{ scale: fit }] }]}>
            {/* Gives the box its size: an input has none of its own. */}
            <Text aria-hidden style={[textStyleOf(block), styles.sizing]}>
              {text ? text.replace(/\n$/, '\n ') : placeholder}
            </Text>
            <TextInput
              autoFocus
              multiline
              value={text}
              onChangeText={(text) => change({ text })}
              aria-label={t('quorvane.editor.text')}
              placeholder={placeholder}
              placeholderTextColor={background === 'white' ? 'rgba(0,0,0,0.35)' : 'rgba(255,255,255,0.6)'}
              cursorColor={caretColor}
              selectionHandleColor={caretColor}
              selectionColor={`${caretColor}55`}
              testID="text-overlay-input"
              style={[textStyleOf(block), styles.input, { caretColor } as TextStyle]}
            />
          </View>
          {/* On the photo, the text lies without the space around it. */}
          <View
            aria-hidden
            onLayout={({ nativeEvent: { layout } }) =>
              setSize({ width: layout.width, height: layout.height })
            }
            style={[boxStyleOf(block), styles.measured]}
          >
            <Text style={textStyleOf(block)}>{text.trim()}</Text>
          </View>
        </View>
      </View>

      <View {...keepFocus} style={[styles.looks, { paddingBottom: insets.bottom }]}>
        <TextLookRows block={block} onChange={change} />
      </View>
      <View {...keepFocus} style={[styles.size, { top: insets.top + 90, left: insets.left + 14 }]}>
        <VerticalSizeSlider
          value={fontSize}
          min={TEXT_BLOCK_MIN_FONT_SIZE}
          max={TEXT_BLOCK_MAX_FONT_SIZE}
          height={220}
          label={t('quorvane.editor.text')}
          onChange={(fontSize) => change({ fontSize })}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

const TOGGLE_LOOKS = {
  none: { fill: 'transparent', letter: '#FFFFFF' },
  white: { fill: '#FFFFFF', letter: '#000000' },
  transparent: { fill: 'rgba(255,255,255,0.35)', letter: '#FFFFFF' },
};

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: 'rgba(0,0,0,0.6)' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: {
    minWidth: 34,
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFFFFF',
  },
  letter: { fontSize: fontSizes.title, fontWeight: '800' },
  done: { justifyContent: 'center', paddingHorizontal: spacing.sm },
  doneText: { color: '#FFFFFF', fontSize: fontSizes.title, fontWeight: '700' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // It lets no press show.
  beside: { ...StyleSheet.absoluteFill, borderRadius: 0, opacity: 1, boxShadow: 'none' },
  layer: { alignItems: 'center', pointerEvents: 'box-none' },
  sizing: { minWidth: 40, paddingRight: 2, opacity: 0 },
  // As large as the box, so that a browser's focus mark frames it.
  input: {
    ...StyleSheet.absoluteFill,
    paddingHorizontal: TEXT_BLOCK_PADDING_X,
    paddingVertical: TEXT_BLOCK_PADDING_Y,
    borderRadius: TEXT_BLOCK_RADIUS,
    overflow: 'hidden',
  },
  measured: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
  // Where the keyboard leaves little room, the slider reaches down to them.
  looks: { zIndex: 1 },
  size: { position: 'absolute', width: 36 },
});
