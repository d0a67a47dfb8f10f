import { randomFillSync } from 'node:crypto';

import { Database } from 'node-sqlite3-wasm';

import { expo as manifest } from '../../app.json';

import type { Engine } from './engine';
import type { Phone } from './phone';
import { SCREEN } from './views';

/** They only have to be there: nothing comes of what they are asked. When one is missing, the app's error names it. */
const SILENT = `
  AccessibilityInfo AccessibilityManager ImageLoader KeyboardObserver NativeDOMCxx StatusBarManager
  WebSocketModule FileSystem ExpoApplication ExpoAsset ExpoCryptoAES ExpoFontLoader ExpoGlassEffect
  ExpoImage ExpoLocation ExpoUI ExpoWebBrowser ExpoBackgroundNotificationTasksModule ExpoBadgeModule
  ExpoNotificationCategoriesModule ExpoNotificationChannelGroupManager ExpoNotificationChannelManager
  ExpoNotificationPermissionsModule ExpoNotificationPresenter ExpoNotificationScheduler ExpoNotificationsEmitter
  ExpoNotificationsHandlerModule ExpoPushTokenManager NotificationsServerRegistrationModule
`;

/** What the app has called without an answer. */
export const unanswered = new Set<string>();

/** What the native classes of Expo's modules extend. */
class NativeObject {
  constructor() {
    return answering(new.target.name, this);
  }
}

/** Stands in for the native modules of React Native, Expo and other packages, as far as the tests need them. */
export function installNativeModules(
  { world, run, own }: Engine,
  phone: Phone,
  url: string,
  others: Record<string, object>,
): void {
  const { platform, texts, databases } = phone;
  const screen = { ...SCREEN, scale: 1, fontScale: 1 };
  const dimensions = { window: screen, screen, windowPhysicalPixels: screen, screenPhysicalPixels: screen };

  class NativeDatabase extends NativeObject {
    readonly engine: Database;
    constructor(file: string) {
      super();
      this.engine = databases.get(file) ?? new Database();
      databases.set(file, this.engine);
    }
    execAsync = async (script: string) => this.engine.exec(script);
    prepareAsync = async (statement: NativeStatement, sql: string) => (statement.sql = sql);
  }

  class NativeStatement extends NativeObject {
    sql = '';
    private rows: Record<string, unknown>[] = [];
    async runAsync({ engine }: NativeDatabase, params: Record<string, never>) {
      this.rows = engine.all(this.sql, Object.values(params));
      return { firstRowValues: Object.values(this.rows[0] ?? {}) };
    }
    getColumnNamesAsync = async () => Object.keys(this.rows[0] ?? {});
    getAllAsync = async () => this.rows.slice(1).map((row) => Object.values(row));
  }

  class NativeResponse extends NativeObject {
    response!: Response;
    get status() {
      return this.response.status;
    }
    get _rawHeaders() {
      return [...this.response.headers];
    }
    text = () => this.response.text();
  }

  class NativeRequest extends NativeObject {
    constructor(private readonly answer: NativeResponse) {
      super();
    }
    async start(address: string, { method, headers }: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
      this.answer.response = await phone
        .fetch(address, { method, headers, body })
        .catch((error) => Promise.reject(new world.Error(error)));
    }
  }

  const known: Record<string, object> = {
    ...others,
    AppState: { getConstants: () => ({ initialAppState: 'active' }) },
    DeviceInfo: { getConstants: () => own({ Dimensions: dimensions }) },
    PlatformConstants: { getConstants: () => ({ reactNativeVersion: {} }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file://' }) },
    NativeMicrotasksCxx: {
      queueMicrotask: (task: () => void) => void Promise.resolve().then(() => run(task)),
    },
    // Each animation is at its end at once.
    [platform === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      startAnimatingNode: (_id: number, _node: number, _config: object, onEnd: (result: object) => void) =>
        world.setTimeout(onEnd, 0, { finished: true }),
    },
    [platform === 'ios' ? 'LinkingManager' : 'IntentAndroid']: { getInitialURL: async () => url },
    ExpoLinking: { getLinkingURL: () => url },
    ExponentConstants: { manifest: JSON.stringify(manifest), executionEnvironment: 'bare' },
    ExpoUpdates: { manifestString: '{}' },
    ExpoLocalization: { getLocales: () => [{ languageTag: 'es' }] },
    ExpoCrypto: { getRandomValues: randomFillSync },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => texts.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => texts.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => texts.delete(key),
    },
    RNCAsyncStorage: {
      multiGet: (keys: string[], give: (error: null, entries: unknown[]) => void) =>
        give(
          null,
          keys.map((key) => [key, texts.get(key) ?? null]),
        ),
      multiSet(entries: [string, string][], end: () => void) {
        for (const [key, value] of entries) texts.set(key, value);
        end();
      },
      multiRemove(keys: string[], end: () => void) {
        for (const key of keys) texts.delete(key);
        end();
      },
    },
    ExpoSQLite: { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '' },
    ExpoFetchModule: { NativeRequest, NativeResponse },
  };
  for (const name of SILENT.trim().split(/\s+/)) known[name] = {};
  const modules = new Proxy(known, { get: (_, name: string) => known[name] && answering(name, known[name]) });
  world.nativeModuleProxy = modules;
  world.expo = {
    modules,
    EventEmitter: NativeObject,
    NativeModule: NativeObject,
    SharedObject: NativeObject,
    SharedRef: NativeObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}

/** Gives the module an answer to all else that it is asked: none, in the form that the app waits for. */
export function answering<Module extends object>(module: string, known: Module): Module {
  return new Proxy<any>(known, {
    get(_, name, self) {
      if (name in known || typeof name === 'symbol' || name === 'then') return Reflect.get(known, name, self);
      // No arrow: the app takes some for classes.
      return function () {
        unanswered.add(`${module}.${name}`);
        if (name === 'addListener') return { remove() {} };
        if (name === 'getConstants') return {};
        return name.endsWith('Async') ? Promise.resolve() : undefined;
      };
    },
  });
}
