import { useState } from 'react';

interface Opened<Row> {
  /** As it was when it was opened; null for a new one. */
  record: Row | null;
  /** What a new one begins as. */
  copied?: Row;
}

/** Which record of a list has its sheet open, if any. */
export function useOpenedRecord<Row extends { id: string }>(list: readonly Row[]) {
  const [opened, setOpened] = useState<Opened<Row> | null>(null);
  return {
    opened: opened && {
      ...opened,
      key: `${opened.record?.id}/${opened.copied?.id}`,
      // One that colleagues have deleted meanwhile stays what it is, and isn't made anew.
      record: list.find(({ id }) => id === opened.record?.id) ?? opened.record,
    },
    open: (record: Row) => setOpened({ record }),
    openNew: (copied?: Row) => setOpened({ record: null, copied }),
    close: () => setOpened(null),
  };
}
