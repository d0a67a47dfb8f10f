import type { Engine } from './engine';
import { answering } from './native-modules';
import type { View } from './views';

/** What one engine hands to the other, which makes an object of its own of it. */
class Copy {
  readonly __serializableRef = true;
  constructor(readonly make: (engine: Engine) => any) {}
}

type Copies = Record<string, Copy>;

/**
 * Stands in for the native halves of react-native-worklets and Reanimated. Gestures and animations run on an engine of
 * their own, the UI thread's: whatever can't be copied there, or is called there and stayed in the app, ends the app.
 */
export function createUiThread(app: Engine, ui: Engine) {
  const listeners = new Map<number, { worklet: Copy; event: string; tag: number }>();
  let lastListener = 0;

  const run = (...worklets: (() => void)[]) => {
    for (const worklet of worklets) ui.run(worklet);
    ui.run(ui.world.__callMicrotasks);
  };

  const workletsFor = (home: Engine) => ({
    ...copying(home),
    /** The functions that unpack copies: each comes with its file and its source map. */
    loadUnpackers(...codes: string[]) {
      for (let at = 0; at < codes.length; at += 3) ui.world.eval(`(${codes[at]})`).call({ __closure: {} });
    },
    /** A shared value, which the UI thread has. The app reaches for it there. */
    createShareable: (_host: number, initial: Copy, _isEager: boolean, onHost: Copy) =>
      once(() => ui.world.__shareableHostUnpacker(initial.make(ui), onHost.make(ui))),
    runOnUISync: (worklet: Copy) => worklet.make(ui)()?.make(home),
    runOnRuntimeSyncWithId: (_id: number, worklet: Copy) => worklet.make(ui)()?.make(home),
    scheduleOnUI: (worklets: Copy) => ui.setTimeout(() => run(...worklets.make(ui))),
    scheduleOnRN: (task: Copy, args?: Copy) =>
      app.setTimeout(() => task.make(app)(...(args?.make(app) ?? []))),
    setDynamicFeatureFlag() {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  });

  for (const [name, copy] of Object.entries(copying(ui))) ui.world[`_${name}`] = copy;
  Object.assign(ui.world, {
    global: ui.world,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __workletsModuleProxy: workletsFor(ui),
    __nativeRequestAnimationFrame: ui.world.requestAnimationFrame,
    _getAnimationTimestamp: () => performance.now(),
    _updateProps() {},
    _dispatchCommand() {},
    _maybeFlushUIUpdatesQueue() {},
  });

  const reanimated = answering('Reanimated', {
    registerEventHandler(worklet: Copy, event: string, tag: number) {
      listeners.set(++lastListener, { worklet, event, tag });
      return lastListener;
    },
    unregisterEventHandler: (id: number) => listeners.delete(id),
  });
  return {
    modules: {
      WorkletsModule: {
        installTurboModule: () => (app.world.__workletsModuleProxy = workletsFor(app)),
      },
      ReanimatedModule: {
        installTurboModule: () => (app.world.__reanimatedModuleProxy = reanimated),
      },
    },
    tell({ tag }: View, event: string, body: object) {
      const asked = [...listeners.values()].filter((other) => other.tag === tag && other.event === event);
      for (const { worklet } of asked) run(() => worklet.make(ui)(performance.now(), ui.own(body)));
    },
  };
}

/** What stays the same object within an engine. */
function once(make: (engine: Engine) => unknown): Copy {
  const made = new Map<Engine, unknown>();
  return new Copy((engine) => {
    if (!made.has(engine)) made.set(engine, make(engine));
    return made.get(engine);
  });
}

/** How each kind of value leaves the engine that it is in. */
function copying(home: Engine) {
  const same = (value?: unknown) => new Copy(() => value);
  const filled = (create: (engine: Engine) => object) => (copies: Copies | Copy[]) =>
    new Copy((engine) => {
      const parts = Object.entries(copies).map(([name, copy]) => [name, copy.make(engine)]);
      return Object.assign(create(engine), Object.fromEntries(parts));
    });
  const object = filled(({ world }) => new world.Object());
  const unpacked = (copies: Copies) =>
    once((engine) => engine.world.__valueUnpacker(object(copies).make(engine)));
  return {
    createSerializableUndefined: () => same(),
    createSerializableNull: () => same(null),
    createSerializableBoolean: same,
    createSerializableNumber: same,
    createSerializableString: same,
    createSerializableHostObject: same,
    createSerializableRegExp: (source: string, flags: string) =>
      new Copy(({ world }) => new world.RegExp(source, flags)),
    createSerializableSet: (items: Copy[]) =>
      new Copy((engine) => new engine.world.Set(items.map((item) => item.make(engine)))),
    createSerializableArray: filled(({ world }) => new world.Array()),
    createSerializableObject: object,
    createSerializableLEGACY: object,
    createSerializableInitializer: unpacked,
    createSerializableWorklet: unpacked,
    createSerializableNonWorkletFunction(task: () => unknown) {
      const copy: Copy = new Copy((engine) =>
        engine === home ? task : Object.assign(engine.world.__remoteFunctionUnpacker(task.name), copy),
      );
      return copy;
    },
  };
}
