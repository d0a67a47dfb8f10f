/** Gets the token that the rejected request carried, which may be that of an earlier session. */
type Listener = (token: string | null) => void;

/** Tells that the server no longer accepts an identity's session. */
export class SessionRejectedSignal {
  private readonly listeners = new Set<Listener>();

  notify(token: string | null): void {
    for (const listener of this.listeners) listener(token);
  }

  subscribe(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  }
}
