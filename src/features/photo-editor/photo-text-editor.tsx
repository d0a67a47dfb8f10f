import { StatusBar } from 'expo-status-bar';
import { Modal, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { Button } from '#/ui/kit/button';
import { IconButton } from '#/ui/kit/icon-button';
import { Photo } from '#/ui/kit/photo';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { BOTTOM_BAR_HEIGHT, canvasSize } from './canvas-size';
import type { TextBlock } from './text-block';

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
export function PhotoTextEditor({
  imageUri,
  initialBlocks = [],
  aspectRatio = 1,
  onDone,
  onCancel,
}: PhotoTextEditorProps) {
  const t = useT();
  const styles = useStyles();
  const { onMedia } = useColors();
  const insets = useSafeAreaInsets();
  const canvas = canvasSize(useWindowDimensions(), insets, aspectRatio);

  return (
    <Modal statusBarTranslucent navigationBarTranslucent animationType="slide" onRequestClose={onCancel}>
      <StatusBar style="light" />
      {/* Android's modals know no gestures without a root of their own. */}
      <GestureHandlerRootView
        style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
      >
        <View style={styles.stage}>
          <View style={[styles.canvas, canvas]}>
            <Photo source={imageUri} style={canvas} />
            <View style={styles.close}>
              <IconButton
                icon="close"
                color={onMedia}
                label={t('quorvane.common.close')}
                onPress={onCancel}
                testID="photo-text-editor-close"
              />
            </View>
          </View>
        </View>
        <View style={styles.bar}>
          <Button
            title={t('quorvane.common.done')}
            onPress={() => onDone({ uri: imageUri, ...canvas, blocks: initialBlocks })}
            testID="photo-text-editor-done"
          />
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

const useStyles = makeStyles(({ mediaBg }) => ({
  screen: { flex: 1, backgroundColor: mediaBg },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  canvas: { overflow: 'hidden', borderRadius: 14, backgroundColor: '#111111' },
  close: { position: 'absolute', top: spacing.md, left: spacing.md },
  bar: {
    height: BOTTOM_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: spacing.lg,
  },
}));
