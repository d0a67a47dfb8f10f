import { readFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import vm from 'node:vm';

import type { Database } from 'node-sqlite3-wasm';

import { PHONE_API, PHONE_CRASH_REPORTS } from '../../scripts/build-phone-apps';

import { createEngine } from './engine';
import { installNativeModules, unanswered } from './native-modules';
import { createUiThread } from './ui-thread';
import { createViews, SCREEN, textOf, type View, within } from './views';

/** What the app waits for, as react-native-gesture-handler knows it. */
interface Gesture {
  type: string;
  config: object;
  /** The tag of the view that it is made on. */
  on?: number;
}

/** The states of a gesture. */
const [BEGAN, ACTIVE, ENDED] = [2, 4, 5];

const scripts = new Map<string, vm.Script>();

/**
 * A phone without a screen. It runs the built app, with React Native's own JavaScript in it, and stands in for all that
 * is native. What people press and read is named by its test id, its label or its text.
 */
export class Phone {
  /** What the app keeps on the phone: texts by key, secret or not, and databases by file. */
  readonly texts = new Map<string, string>();
  readonly databases = new Map<string, Database>();
  /** What went wrong in the app, by message. */
  private readonly errors = new Map<string, Error>();
  private app?: ReturnType<Phone['open']>;

  constructor(
    readonly platform: 'android' | 'ios',
    private readonly file: string,
    private readonly server: string,
  ) {}

  /** Opens the app anew, at an address if one is given. */
  start(path = ''): void {
    this.end();
    this.app = this.open(`quorvane://${path}`);
  }

  /** Ends the app as the system does, without a word to it. */
  end(): void {
    this.app?.end();
  }

  async throwErrors(): Promise<void> {
    if (this.errors.size === 0) return;
    // What led to the others may be told last.
    await sleep(1000);
    const cause = [...this.errors.values()].reduceRight((last, error) =>
      Object.assign(error, { cause: last }),
    );
    this.errors.clear();
    throw new Error('The app has failed.', { cause });
  }

  /** Waits until it is there and nothing changes any more: nobody is quicker. Of several, it is the uppermost. */
  async find(name: string): Promise<View> {
    const { roots } = this.app!.views;
    let [shown, pauses] = [roots(), 0];
    for (const end = Date.now() + 15_000; Date.now() < end; await sleep(20)) {
      await this.throwErrors();
      pauses = shown === roots() ? pauses + 1 : 0;
      shown = roots();
      const view = pauses > 5 && this.shown(name);
      if (view) return view;
    }
    const texts = within(...shown).filter(({ type }) => type === 'RCTText');
    throw new Error(
      `Nothing is called "${name}". There is: ${texts.map(textOf).join(' | ')}
       The phone gave no answer to: ${[...unanswered].join(', ')}`,
    );
  }

  /** What is there at this moment. */
  shown(name: string): View | undefined {
    return within(...this.app!.views.roots()).findLast((view) => {
      const { testID, accessibilityLabel } = view.props;
      return (
        [testID, accessibilityLabel].includes(name) || (view.type === 'RCTText' && textOf(view) === name)
      );
    });
  }

  async read(name: string): Promise<string> {
    return textOf(await this.find(name));
  }

  async type(name: string, text: string): Promise<void> {
    await this.find(name);
    for (const [index, character] of [...text].entries()) {
      const field = this.shown(name)!;
      const typed = textOf(field) + character;
      const selection = { start: typed.length, end: typed.length };
      this.app!.views.tell(field, 'topChange', { text: typed, selection, eventCount: index + 1 });
      await sleep(0);
    }
  }

  async tap(name: string): Promise<void> {
    const view = await this.find(name);
    // Each view has a place of its own: a tap soon after another in the same place would be taken for a mistake.
    const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 30 * view.tag, timestamp: Date.now() };
    const { tell } = this.app!.views;
    tell(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    tell(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    this.gesture('Tap', view, [{ x: SCREEN.width / 2 }]);
  }

  /** Draws a finger so far from the middle, to one side or down. */
  async drag(name: string, { right = 0, down = 0 }): Promise<void> {
    const steps = [0, 0.5, 1].map((part) => ({
      x: SCREEN.width / 2 + part * right,
      absoluteY: part * down,
      translationX: part * right,
      translationY: part * down,
      velocityX: 0,
      velocityY: 0,
    }));
    this.gesture('Pan', await this.find(name), steps, right ? 'failOffsetXStart' : 'failOffsetYStart');
  }

  /** Zooms to twice the size. */
  async pinch(name: string): Promise<void> {
    const steps = [1, 1.5, 2].map((scale) => ({ scale, focalX: 0, focalY: 0 }));
    this.gesture('Pinch', await this.find(name), steps);
  }

  /** Tells whoever waits for it on the view, in it or around it, and doesn't give up at such a movement. */
  private gesture(kind: string, view: View, steps: object[], givesUp = ''): void {
    const { gestures, ui, views } = this.app!;
    // Buttons hear of taps without one.
    let isHeard = kind === 'Tap';
    for (const [handlerTag, { type, config, on }] of gestures) {
      const area = within(...views.roots()).find(({ tag }) => tag === on);
      if (!area || type !== `${kind}GestureHandler` || givesUp in config) continue;
      if (!within(area).includes(view) && !within(view).includes(area)) continue;

      isHeard = true;
      const change = (step: object, oldState: number, state: number) =>
        ui.tell(area, 'onGestureHandlerStateChange', { handlerTag, oldState, state, ...step });
      change(steps[0]!, 0, BEGAN);
      change(steps[0]!, BEGAN, ACTIVE);
      for (const step of steps)
        ui.tell(area, 'onGestureHandlerEvent', { handlerTag, state: ACTIVE, ...step });
      change(steps.at(-1)!, ACTIVE, ENDED);
    }
    if (!isHeard) throw new Error(`Nothing waits for a ${kind} there.`);
  }

  private open(url: string) {
    const engine = createEngine(this.fail);
    const uiEngine = createEngine(this.fail);
    const views = createViews(engine);
    const ui = createUiThread(engine, uiEngine);
    const gestures = new Map<number, Gesture>();
    installNativeModules(engine, this, url, {
      ...ui.modules,
      RNGestureHandlerModule: {
        createGestureHandler: (type: string, tag: number, config: object) =>
          gestures.set(tag, { type, config }),
        attachGestureHandler: (tag: number, on: number) => Object.assign(gestures.get(tag)!, { on }),
        updateGestureHandler: (tag: number, config: object) => Object.assign(gestures.get(tag)!, { config }),
        dropGestureHandler: (tag: number) => gestures.delete(tag),
      },
    });
    const callable: Record<string, () => any> = {};
    Object.assign(engine.world, {
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, get: () => unknown) => (callable[name] = get),
      RN$handleException: (error: Error, isFatal: boolean) => {
        if (isFatal) this.fail(error);
        return true;
      },
      __nativeComponentRegistry__hasComponent: () => true,
    });
    const script =
      scripts.get(this.file) ?? new vm.Script(readFileSync(this.file, 'utf8'), { filename: this.file });
    scripts.set(this.file, script);
    engine.load(script);
    engine.run(() => callable.AppRegistry!().runApplication('main', { rootTag: 1 }));
    const end = () => [engine, uiEngine].forEach((each) => each.end());
    return { views, ui, gestures, end };
  }

  /** The app's network, in which there is only the server. */
  async fetch(url: string, options: RequestInit): Promise<Response> {
    if (!url.startsWith(PHONE_CRASH_REPORTS)) return fetch(url.replace(PHONE_API, this.server), options);
    const [, , report] = new TextDecoder().decode(options.body as Uint8Array).split('\n');
    for (const { type, value, stacktrace } of JSON.parse(report!).exception?.values ?? []) {
      const calls = stacktrace.frames.map(
        (call: any) => `\n    at ${call.function} (${this.file}:${call.lineno}:${call.colno})`,
      );
      this.fail({ message: value, stack: `${type}: ${value}${calls.reverse().join('')}` });
    }
    return new Response();
  }

  /** The app's errors are none of Node.js, which would say little of them. */
  private fail = ({ message, stack }: Pick<Error, 'message' | 'stack'>): void => {
    this.errors.set(message, Object.assign(new Error(message), { stack }));
  };
}
