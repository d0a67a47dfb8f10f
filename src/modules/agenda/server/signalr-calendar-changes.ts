import { atMost } from '#/core/at-most';
import { accessTokenFactory, type TokenSource } from '#/core/sessions/access-token-factory';
import type { SyncChange } from '#/core/sync/sync-engine';
import { onReturnToApp } from '#/platform/on-return-to-app';

import { connectHub } from './connect-hub';

/** Gets null when anything may have changed. */
type Listener = (change: SyncChange | null) => void;

/** The last one stays, for as long as it takes: a device at the reception may stand there all day. */
const RETRY_DELAYS_MS = [0, 2_000, 5_000, 10_000];
/** A sync waits no longer than this for the connection. */
const MAX_OPENING_MS = 1_000;
/** One that the server closes sooner counts as a failure, or it would be opened again without a pause. */
const STEADY_MS = 10_000;

/** Tells of changes in a company's agenda, over one connection that lasts until the last listener leaves. */
export class SignalRCalendarChanges {
  private readonly listeners = new Set<Listener>();
  private connection: { companyId: string; opening: Promise<unknown>; end: () => void } | null = null;

  constructor(
    private readonly apiBaseUrl: string,
    private readonly tokens: TokenSource,
    private readonly connect: (
      ...args: Parameters<typeof connectHub>
    ) => Pick<ReturnType<typeof connectHub>, 'on' | 'onclose' | 'start' | 'stop'> = connectHub,
    private readonly onForeground: (listener: () => void) => () => void = onReturnToApp,
  ) {}

  /** Gives the function that ends it. A listener for another company ends the connection for the former one. */
  subscribe(companyId: string, listener: Listener): () => void {
    if (this.connection?.companyId !== companyId) this.disconnect();
    this.listeners.add(listener);
    this.connection ??= { companyId, ...this.keepConnected(companyId) };
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size === 0) this.disconnect();
    };
  }

  /** A sync that waits for this misses no change between its answer and the first notice. */
  async opened(): Promise<void> {
    // Screens ask a moment before the layout around them subscribes.
    await Promise.resolve();
    await this.connection?.opening;
  }

  private disconnect(): void {
    this.connection?.end();
    this.connection = null;
  }

  private keepConnected(companyId: string): { opening: Promise<unknown>; end: () => void } {
    const validToken = accessTokenFactory(this.tokens, companyId);
    const connection = this.connect(
      `${this.apiBaseUrl}/hubs/calendar`,
      async () => (await validToken()) ?? '',
    );
    const openingEnd = Date.now() + MAX_OPENING_MS;
    let isOver = false;
    let failures = 0;
    let isConnected = false;
    let connectedAt = 0;
    let retry: ReturnType<typeof setTimeout> | undefined;

    const start = async () => {
      retry = undefined;
      try {
        await connection.start();
      } catch {
        startLater();
        // What is shown grows old from here on, and says so once its sync has failed too.
        if (isConnected && !isOver) this.notify(null);
        isConnected = false;
        return;
      }
      isConnected = true;
      connectedAt = Date.now();
      // Changes were missed meanwhile.
      if (failures > 0 || connectedAt >= openingEnd) this.notify(null);
    };
    const startLater = () => {
      if (isOver) return;
      const delay = RETRY_DELAYS_MS[Math.min(failures, RETRY_DELAYS_MS.length - 1)];
      failures += 1;
      retry = setTimeout(() => void start(), delay);
    };

    connection.on('calendarChanged', (change: SyncChange) => this.notify(change));
    connection.onclose(() => {
      if (Date.now() - connectedAt >= STEADY_MS) failures = 0;
      startLater();
    });
    const stopListening = this.onForeground(() => {
      this.notify(null);
      if (retry === undefined) return;
      clearTimeout(retry);
      void start();
    });
    const end = () => {
      isOver = true;
      clearTimeout(retry);
      stopListening();
      connection.stop().catch(() => {});
    };
    return { opening: atMost(MAX_OPENING_MS, start()), end };
  }

  private notify(change: SyncChange | null): void {
    for (const listener of [...this.listeners]) listener(change);
  }
}
