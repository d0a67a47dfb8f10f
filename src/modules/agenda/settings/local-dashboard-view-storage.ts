import type { KeyValueStorage } from '#/platform/key-value-storage';

const KEY = 'quorvane.agenda.dashboard-view';

/** Whose day somebody looks at first: the whole business's or their own. */
export type DashboardView = 'business' | 'mine';

export class LocalDashboardViewStorage {
  constructor(private readonly storage: KeyValueStorage) {}

  async get(): Promise<DashboardView | null> {
    const text = await this.storage.getItem(KEY);
    return text === 'business' || text === 'mine' ? text : null;
  }

  set(view: DashboardView): Promise<void> {
    return this.storage.setItem(KEY, view);
  }
}
