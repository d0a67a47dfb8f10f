import type { Size } from './canvas-size';
import type { TextBlock } from './text-block';
import { keepReachable, snapRotation } from './text-block-geometry';

/** One finger drags, and may drop the block on the trash; two also scale and turn it. */
export type GestureKind = 'drag' | 'pinch';

export type TextBlockPatch = Pick<TextBlock, 'x' | 'y' | 'fontSize' | 'rotation' | 'canvasWidth'>;

export interface EditorState {
  /** Later ones lie above earlier ones. */
  blocks: TextBlock[];
  /** Is being written, and not drawn on the photo meanwhile. A new one isn't among the others yet. */
  draft: TextBlock | null;
  /** By the ids of the blocks that fingers hold. There may be several. */
  gestures: Readonly<Record<string, GestureKind>>;
  /** The ids of the blocks that would drop on the trash now. */
  overTrash: readonly string[];
}

export type EditorAction =
  | { type: 'write'; block: TextBlock }
  | { type: 'tap'; id: string }
  | { type: 'commitDraft'; block: TextBlock; size: Size | null; canvas: Size }
  | { type: 'gestureKind'; id: string; kind: GestureKind }
  | { type: 'trashHover'; id: string; isOver: boolean }
  | { type: 'gestureEnd'; id: string }
  | { type: 'change'; id: string; patch: TextBlockPatch }
  | { type: 'turn'; id: string; angle: number };

export function startEditor(blocks: TextBlock[]): EditorState {
  return { blocks, draft: null, gestures: {}, overTrash: [] };
}

/** Takes what the fingers report in its order: a block that was dropped on the trash is gone before its last move. */
export function editorReducer(state: EditorState, action: EditorAction): EditorState {
  const { blocks, gestures, overTrash } = state;
  switch (action.type) {
    case 'write':
      return { ...state, draft: action.block };
    case 'tap':
      return { ...state, draft: blocks.find(({ id }) => id === action.id) ?? null };
    case 'commitDraft':
      return { ...state, draft: null, blocks: withDraft(blocks, action) };
    case 'gestureKind':
      return {
        ...state,
        gestures: { ...gestures, [action.id]: action.kind },
        overTrash: action.kind === 'pinch' ? without(overTrash, action.id) : overTrash,
      };
    case 'trashHover': {
      const others = without(overTrash, action.id);
      return { ...state, overTrash: action.isOver ? [...others, action.id] : others };
    }
    case 'gestureEnd': {
      const { [action.id]: _ended, ...held } = gestures;
      return {
        ...state,
        blocks: overTrash.includes(action.id) ? blocks.filter(({ id }) => id !== action.id) : blocks,
        gestures: held,
        overTrash: without(overTrash, action.id),
      };
    }
    case 'change':
      return { ...state, blocks: changed(blocks, action.id, () => action.patch) };
    case 'turn':
      return {
        ...state,
        blocks: changed(blocks, action.id, ({ rotation = 0 }) => ({
          rotation: snapRotation(rotation + action.angle),
        })),
      };
  }
}

/** Always with a new record: it also tells the block to forget how far it was dragged. */
function changed(
  blocks: TextBlock[],
  id: string,
  patchFor: (block: TextBlock) => Partial<TextBlock>,
): TextBlock[] {
  return blocks.map((block) => (block.id === id ? { ...block, ...patchFor(block) } : block));
}

function without(ids: readonly string[], id: string): readonly string[] {
  return ids.filter((each) => each !== id);
}

/** `size` is that of the draft's box, if it is known. */
function withDraft(
  blocks: TextBlock[],
  { block, size, canvas }: { block: TextBlock; size: Size | null; canvas: Size },
): TextBlock[] {
  const text = block.text.trim();
  if (!text) return blocks.filter(({ id }) => id !== block.id);

  const isNew = blocks.every(({ id }) => id !== block.id);
  const written = {
    ...block,
    text,
    ...(size && (isNew ? centered(size, canvas) : inPlace(block, size, canvas))),
  };
  return isNew ? [...blocks, written] : blocks.map((each) => (each.id === block.id ? written : each));
}

function centered(size: Size, canvas: Size) {
  return {
    x: Math.max(0, (canvas.width - size.width) / 2),
    y: Math.max(0, (canvas.height - size.height) / 2),
  };
}

/** The box grows to the right and downwards. */
function inPlace({ x, y }: TextBlock, size: Size, canvas: Size) {
  return keepReachable({ center: { x: x + size.width / 2, y: y + size.height / 2 }, size, canvas });
}
