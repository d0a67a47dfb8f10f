import vm from 'node:vm';

export type Engine = ReturnType<typeof createEngine>;

/**
 * A JavaScript engine as phones have it: the language and timers, and nothing else that browsers or Node.js know.
 * `onError` gets what its code throws and doesn't catch.
 */
export function createEngine(onError: (error: any) => void) {
  const context = vm.createContext();
  const world = vm.runInContext('globalThis', context);
  const timers = new Set<NodeJS.Timeout>();

  const run = <Result>(task: () => Result): Result | undefined => {
    try {
      return task();
    } catch (error) {
      onError(error);
    }
  };
  const starting =
    (start: typeof setTimeout | typeof setInterval) =>
    (task: (...args: any[]) => void, ms = 0, ...args: unknown[]) => {
      const timer = start(() => run(() => task(...args)), ms);
      timers.add(timer);
      return timer;
    };
  const startTimeout = starting(setTimeout);

  Object.assign(world, {
    setTimeout: startTimeout,
    setInterval: starting(setInterval),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (draw: (now: number) => void) => startTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    TextEncoder,
    atob,
    btoa,
    // Node.js tells the test runner of promises that fail unheard.
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
  });
  return {
    world,
    run,
    setTimeout: startTimeout,
    load: (script: vm.Script) => run(() => script.runInContext(context)),
    /** Makes a plain object of this engine, which one of Node.js isn't to its code. */
    own: (value: object) => world.JSON.parse(JSON.stringify(value)),
    end: () => timers.forEach(clearTimeout),
  };
}
