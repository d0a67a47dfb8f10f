import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useWhileOpen } from '#/ui/kit/form-area';

import { type DragControls, DragRow } from './drag-row';

interface DraggableListProps<Item extends { id: string }> {
  data: readonly Item[];
  /** Of every row. */
  rowHeight: number;
  disabled?: boolean;
  /** Gets all ids in their new order; the rows show it once `data` has it. */
  onReorder: (ids: string[]) => void;
  renderRow: (item: Item, index: number, controls: DragControls) => ReactNode;
  /** What screen readers call the two moves. */
  labels: { moveUp: string; moveDown: string };
  rowAccessibilityLabel?: (item: Item) => string;
}

interface Drag {
  id: string;
  /** Where the row was when it was lifted, and where it would drop now. */
  start: number;
  target: number;
}

/** A short list whose rows are put in order by their handles. */
export function DraggableList<Item extends { id: string }>(props: DraggableListProps<Item>) {
  const { data, rowHeight, disabled = false, onReorder, renderRow, labels, rowAccessibilityLabel } = props;
  const [drag, setDrag] = useState<Drag | null>(null);
  // The rows stay in the order of the data, which may change meanwhile; those that make room are only shifted.
  const lifted = data.findIndex(({ id }) => id === drag?.id);
  const last = data.length - 1;

  const move = useWhileOpen((from: number, to: number) => {
    if (disabled || from === to || from < 0 || to < 0 || to > last) return;
    const ids = data.map(({ id }) => id);
    ids.splice(to, 0, ...ids.splice(from, 1));
    onReorder(ids);
  });
  const slotAfter = (start: number, distance: number) =>
    Math.min(Math.max(start + Math.round(distance / rowHeight), 0), last);
  const shiftOf = (index: number) => {
    if (!drag || lifted < 0) return 0;
    if (index === lifted) return drag.start - lifted;
    if (index > lifted && index <= drag.target) return -1;
    return index < lifted && index >= drag.target ? 1 : 0;
  };

  return (
    <View>
      {data.map((item, index) => (
        <DragRow
          key={item.id}
          height={rowHeight}
          shift={shiftOf(index) * rowHeight}
          position={index + 1}
          count={data.length}
          disabled={disabled}
          label={rowAccessibilityLabel?.(item)}
          labels={labels}
          onStart={() => setDrag({ id: item.id, start: index, target: index })}
          onDrag={(distance) =>
            setDrag((current) => {
              if (!current) return null;
              const target = slotAfter(current.start, distance);
              return target === current.target ? current : { ...current, target };
            })
          }
          onRelease={(distance) => {
            setDrag(null);
            move(index, slotAfter(drag?.start ?? index, distance));
          }}
          onMove={(delta) => move(index, index + delta)}
        >
          {(controls) => renderRow(item, index, controls)}
        </DragRow>
      ))}
    </View>
  );
}
