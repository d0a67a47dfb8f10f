/** Gets the token that it is about; of a rejected request the one that it carried, perhaps of an earlier session. */
type Listener = (token: string | null) => void;

/** Tells what has happened to an identity's token. */
export class TokenSignal {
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
