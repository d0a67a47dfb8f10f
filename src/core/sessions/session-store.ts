import { create } from 'zustand';

interface SessionState {
  hasSession: boolean;
  clientName: string | null;
  setSession(hasSession: boolean, clientName: string | null): void;
}

/** Whether a consumer is signed in, and under which name, for whoever draws by it. */
export const useSessionStore = create<SessionState>()((set) => ({
  hasSession: false,
  clientName: null,
  setSession: (hasSession, clientName) => set({ hasSession, clientName }),
}));
