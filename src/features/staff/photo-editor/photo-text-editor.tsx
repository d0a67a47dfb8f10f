import { useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useReducer, useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { captureError } from '#/core/monitoring';
import { optimizePhotoForUpload } from '#/core/photos/optimize-photo-for-upload';
import { useT } from '#/core/texts/use-t';
import { captureView } from '#/platform/capture-view';
import { AppWindow } from '#/ui/kit/app-window';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';

import { BOTTOM_BAR_HEIGHT, canvasSize } from './canvas-size';
import { DraggableTextBlock } from './draggable-text-block';
import { editorReducer, type GestureKind, startEditor, type TextBlockPatch } from './editor-state';
import { newTextBlock, type TextBlock } from './text-block';
import { fitToCanvas } from './text-block-geometry';
import { TextEditOverlay } from './text-edit-overlay';
import { TrashTarget } from './trash-target';

/** How close to its middle a finger is over the trash. */
const TRASH_RADIUS = 52;

export interface PhotoTextEditorResult {
  /** `imageUri` itself when no text is left on the photo, and else a new JPEG file. */
  uri: string;
  /** Of the canvas, in points. */
  width: number;
  height: number;
  /** For opening the photo again with its texts. */
  blocks: TextBlock[];
}

interface PhotoTextEditorProps {
  /** The photo without any text. */
  imageUri: string;
  initialBlocks?: TextBlock[];
  /** Width ÷ height of what is published. */
  aspectRatio?: number;
  onDone: (result: PhotoTextEditorResult) => void;
  onCancel: () => void;
}

/** Lays texts over a photo, in front of everything else for as long as it is drawn. */
export function PhotoTextEditor(props: PhotoTextEditorProps) {
  const { imageUri, initialBlocks = [], aspectRatio = 1, onDone, onCancel } = props;
  const t = useT();
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [{ blocks, draft, gestures, overTrash }, dispatch] = useReducer(
    editorReducer,
    initialBlocks,
    startEditor,
  );
  const [isPhotoShown, setPhotoShown] = useState(false);
  const [isBusy, setBusy] = useState(false);
  /** The texts that couldn't be put on the photo. */
  const [failed, setFailed] = useState<TextBlock[]>();

  const roomNow = canvasSize(useWindowDimensions(), insets, aspectRatio);
  const [canvas, setCanvas] = useState(roomNow);
  // In some browsers the keyboard takes its room from the window: the photo mustn't shrink while a text is written.
  if (!draft && (canvas.width !== roomNow.width || canvas.height !== roomNow.height)) setCanvas(roomNow);

  const picture = useRef<View>(null);
  const bar = useRef<View>(null);
  const overlay = useRef<{ commit: () => void }>(null);
  const trashCenter = useSharedValue({ x: 0, y: 0 });
  const measureTrash = () =>
    bar.current?.measureInWindow((left, top, width, height) =>
      trashCenter.set({ x: left + width / 2, y: top + height / 2 }),
    );

  const onTap = (id: string) => dispatch({ type: 'tap', id });
  const onGestureKind = (id: string, kind: GestureKind) => {
    measureTrash();
    dispatch({ type: 'gestureKind', id, kind });
  };
  const onTrashHover = (id: string, isOver: boolean) => dispatch({ type: 'trashHover', id, isOver });
  const onGestureEnd = (id: string) => dispatch({ type: 'gestureEnd', id });
  const onChange = (id: string, patch: TextBlockPatch) => dispatch({ type: 'change', id, patch });
  const onTurn = (id: string, angle: number) => dispatch({ type: 'turn', id, angle });

  const startNewText = () => dispatch({ type: 'write', block: newTextBlock(canvas) });
  const handleDone = async () => {
    if (blocks.length === 0) {
      onDone({ uri: imageUri, ...canvas, blocks });
      return;
    }
    setBusy(true);
    setFailed(undefined);
    try {
      const uri = await optimizePhotoForUpload(await captureView(picture.current!, canvas));
      onDone({ uri, ...canvas, blocks });
    } catch (error) {
      captureError(error);
      setFailed(blocks);
    }
    setBusy(false);
  };
  const goBack = () => {
    if (draft) overlay.current?.commit();
    else if (!isBusy) onCancel();
  };

  const kinds = Object.values(gestures);
  const isIdle = !draft && kinds.length === 0;
  const hint = failed === blocks ? 'failed' : blocks.length > 0 ? 'hint-edit' : 'hint-add';
  // A photo that isn't there yet would be missing behind the texts.
  const mustWait = isBusy || (blocks.length > 0 && !isPhotoShown);
  return (
    <AppWindow
      visible={isFocused}
      animationType="slide"
      // While it slides in, the trash isn't in its place.
      onShow={measureTrash}
      onRequestClose={goBack}
    >
      <StatusBar style="light" />
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.stage}>
          <View style={[styles.canvas, canvas]}>
            {/* What is published has square corners. */}
            <View
              ref={picture}
              collapsable={false}
              style={[styles.picture, canvas, isBusy && styles.untouchable]}
              testID="photo-text-editor-canvas"
            >
              {/* Android can't capture what the kit's `Photo` draws. Nor may it take a smaller copy, or fade it in. */}
              <Image
                source={{ uri: imageUri }}
                resizeMethod="scale"
                fadeDuration={0}
                onLoad={() => setPhotoShown(true)}
                style={canvas}
              />
              {blocks.map(
                (block) =>
                  block.id !== draft?.id && (
                    <DraggableTextBlock
                      key={block.id}
                      block={block}
                      canvasWidth={canvas.width}
                      canvasHeight={canvas.height}
                      fading={overTrash.includes(block.id)}
                      trashCenter={trashCenter}
                      trashRadius={TRASH_RADIUS}
                      onTap={onTap}
                      onGestureKind={onGestureKind}
                      onTrashHover={onTrashHover}
                      onGestureEnd={onGestureEnd}
                      onChange={onChange}
                      onTurn={onTurn}
                    />
                  ),
              )}
            </View>
            {isIdle && (
              <View style={styles.controls}>
                <View style={styles.close}>
                  <IconButton
                    icon="close"
                    color="#FFFFFF"
                    label={t('quorvane.common.close')}
                    onPress={onCancel}
                    disabled={isBusy}
                    testID="photo-text-editor-close"
                  />
                </View>
                <Pressable
                  onPress={startNewText}
                  disabled={isBusy}
                  hitSlop={8}
                  testID="photo-text-editor-add-text"
                  style={styles.add}
                >
                  <Text style={styles.letters}>Aa</Text>
                  <Text style={styles.addLabel}>{t('quorvane.editor.text')}</Text>
                </Pressable>
              </View>
            )}
          </View>
        </View>
        <View ref={bar} collapsable={false} onLayout={measureTrash} style={styles.bar}>
          {kinds.includes('drag') && <TrashTarget isHit={overTrash.length > 0} />}
          {isIdle && (
            <View style={styles.row}>
              <Text numberOfLines={2} aria-live="polite" style={styles.hint}>
                {t(`quorvane.editor.${hint}`)}
              </Text>
              <Pressable
                onPress={() => void handleDone()}
                disabled={mustWait}
                testID="photo-text-editor-done"
                style={[styles.done, mustWait && styles.waiting]}
              >
                <Text style={styles.doneText}>
                  {t(mustWait ? 'quorvane.common.one-moment' : 'quorvane.common.done')}
                </Text>
              </Pressable>
            </View>
          )}
        </View>
        {draft && (
          <TextEditOverlay
            key={draft.id}
            ref={overlay}
            initial={fitToCanvas(draft, canvas.width)}
            onDone={(block, size) => dispatch({ type: 'commitDraft', block, size, canvas })}
          />
        )}
      </View>
    </AppWindow>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  canvas: { overflow: 'hidden', borderRadius: 14 },
  picture: {
    overflow: 'hidden',
    // Browsers would scroll it to a text that hangs over its edge and gets the focus. Phones don't know these two.
    ...({ overflowX: 'clip', overflowY: 'clip' } as ViewStyle),
    backgroundColor: '#111111',
  },
  untouchable: { pointerEvents: 'none' },
  controls: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    padding: spacing.md,
    pointerEvents: 'box-none',
  },
  close: { padding: spacing.sm, borderRadius: radii.pill, backgroundColor: 'rgba(0,0,0,0.35)' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radii.md,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  letters: { color: '#FFFFFF', fontSize: fontSizes.heading, fontWeight: '800' },
  addLabel: { color: '#FFFFFF', fontSize: fontSizes.caption, fontWeight: '600' },
  bar: { height: BOTTOM_BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  row: {
    width: '100%',
    maxWidth: 720,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
  },
  hint: { flex: 1, color: 'rgba(255,255,255,0.75)', fontSize: fontSizes.small },
  done: {
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
    borderRadius: radii.pill,
    backgroundColor: '#FFFFFF',
  },
  waiting: { opacity: 0.6 },
  doneText: { color: '#111111', fontSize: fontSizes.body, fontWeight: '700' },
});
