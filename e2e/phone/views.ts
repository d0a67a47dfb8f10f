import type { Engine } from './engine';

export interface View {
  tag: number;
  type: string;
  props: Record<string, any>;
  children: View[];
  /** What React knows it by. */
  instance: object;
  /** By this key, react-native-worklets tells what is native from the app's own objects. */
  REANIMATED_MAGIC_KEY: true;
}

export const SCREEN = { x: 0, y: 0, width: 390, height: 844 };
const INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
/** For React, which draws at once what follows from a touch. */
const [DISCRETE, DEFAULT] = [2, 32];

/**
 * Stands in for the native half of React Native's renderer (Fabric): it keeps the tree of views. Nothing is laid out or
 * drawn, so each view is as large as the screen.
 */
export function createViews({ world, run, own, setTimeout }: Engine) {
  let roots: View[] = [];
  let listener: (instance: object, event: string, body: object) => void;
  let priority = DEFAULT;
  const known = new Set<number>();

  const tell = (view: View, event: string, body: object) => {
    priority = DISCRETE;
    run(() => listener(view.instance, event, own({ target: view.tag, ...body })));
    priority = DEFAULT;
  };
  const tellSize = (view: View) => {
    if (view.props.onLayout) tell(view, 'topLayout', { layout: SCREEN });
    const isProvider = view.type === 'RNCSafeAreaProvider';
    if (isProvider) tell(view, 'topInsetsChange', { frame: SCREEN, insets: INSETS });
  };

  const ui = {
    createNode: (tag: number, type: string, _root: number, props: object, instance: object): View => ({
      tag,
      type,
      props: { ...props },
      children: [],
      instance,
      REANIMATED_MAGIC_KEY: true,
    }),
    cloneNodeWithNewProps: (view: View, props: object) => ({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildren: (view: View) => ({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) =>
      ui.cloneNodeWithNewChildren(ui.cloneNodeWithNewProps(view, props)),
    appendChild: (parent: View, child: View) => parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => set.push(child),
    completeRoot(_root: number, set: View[]) {
      roots = set;
      setTimeout(() => {
        const added = within(...roots).filter(({ tag }) => !known.has(tag));
        for (const { tag } of added) known.add(tag);
        added.forEach(tellSize);
      });
    },
    registerEventHandler: (given: typeof listener) => (listener = given),
    dispatchCommand() {},
    setIsJSResponder() {},
    unstable_DiscreteEventPriority: DISCRETE,
    unstable_DefaultEventPriority: DEFAULT,
    unstable_getCurrentEventPriority: () => priority,
  };
  world.nativeFabricUIManager = ui;
  return { tell, roots: () => roots };
}

/** These views and all that lies in them, but for what is hidden, or a screen that isn't open. */
export function within(...views: View[]): View[] {
  const shown = views.filter(({ props }) => props.display !== 'none' && props.activityState !== 0);
  return shown.flatMap((view) => [view, ...within(...view.children)]);
}

export function textOf({ props, children }: View): string {
  return props.text ?? children.map(textOf).join('');
}
