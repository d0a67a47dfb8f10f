import { type EditorAction, editorReducer, startEditor } from './editor-state';
import { newTextBlock, type TextBlock } from './text-block';

const canvas = { width: 412, height: 412 };
const block = (id: string, changes: Partial<TextBlock> = {}): TextBlock => ({
  ...newTextBlock(canvas),
  id,
  text: id,
  ...changes,
});
const after = (blocks: TextBlock[], ...actions: EditorAction[]) =>
  actions.reduce(editorReducer, startEditor(blocks));
const patch = { x: 1, y: 2, fontSize: 20, rotation: 0 };

test('of two blocks that are held, the one over the trash is deleted', () => {
  const held: EditorAction[] = [
    { type: 'gestureKind', id: 'a', kind: 'drag' },
    { type: 'trashHover', id: 'a', isOver: true },
    { type: 'gestureKind', id: 'b', kind: 'drag' },
    { type: 'gestureEnd', id: 'b' },
    { type: 'change', id: 'b', patch },
  ];
  const onlyB = after([block('a'), block('b')], ...held);
  expect(onlyB.blocks).toMatchObject([{ id: 'a' }, { id: 'b', ...patch }]);
  expect(onlyB).toMatchObject({ gestures: { a: 'drag' }, overTrash: ['a'] });

  const drop: EditorAction[] = [
    { type: 'gestureEnd', id: 'a' },
    { type: 'change', id: 'a', patch },
  ];
  expect(drop.reduce(editorReducer, onlyB)).toMatchObject({
    blocks: [{ id: 'b' }],
    gestures: {},
    overTrash: [],
  });
});

test('a second finger takes a block back from the trash', () => {
  const { blocks } = after(
    [block('a')],
    { type: 'gestureKind', id: 'a', kind: 'drag' },
    { type: 'trashHover', id: 'a', isOver: true },
    { type: 'gestureKind', id: 'a', kind: 'pinch' },
    { type: 'gestureEnd', id: 'a' },
  );
  expect(blocks).toHaveLength(1);
});

test.each([
  [
    'a new text comes into the middle',
    [],
    '  Hola\n',
    { width: 140, height: 46 },
    { text: 'Hola', x: 136, y: 183 },
  ],
  [
    'a new text that is too wide begins at the edge',
    [],
    'Hola',
    { width: 500, height: 46 },
    { x: 0, y: 183 },
  ],
  ['a changed text keeps its corner', [block('a')], 'Hola', { width: 200, height: 50 }, { x: 300, y: 20 }],
  ['a changed text stays within reach', [block('a')], 'Hola', { width: 300, height: 50 }, { x: 262, y: 20 }],
  ['an empty text is none', [block('a')], ' \n', { width: 60, height: 46 }, undefined],
])('%s', (_name, blocks, text, size, result) => {
  const draft = block('a', { text, x: 300, y: 20 });
  const state = after(
    blocks,
    { type: 'write', block: draft },
    { type: 'commitDraft', block: draft, size, canvas },
  );
  expect(state.draft).toBeNull();
  expect(state.blocks).toEqual(result ? [expect.objectContaining(result)] : []);
});
