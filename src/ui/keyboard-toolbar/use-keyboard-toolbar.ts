import { create } from 'zustand';

import type { FormatActions } from './format-bar';

/** What the focused message field offers above the keyboard. */
export interface KeyboardToolbarBar extends FormatActions {
  /** The field's own, so that it takes back no other field's bar. */
  id: string;
}

interface KeyboardToolbar {
  bar: KeyboardToolbarBar | null;
  show: (bar: KeyboardToolbarBar) => void;
  hide: (id: string) => void;
}

export const useKeyboardToolbar = create<KeyboardToolbar>((set) => ({
  bar: null,
  show: (bar) => set({ bar }),
  hide: (id) => set((state) => (state.bar?.id === id ? { bar: null } : state)),
}));
