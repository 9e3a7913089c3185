import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Engine } from './engine';
import { heightOf } from './layout';
import { startWebPage } from './web-pages';

export type Frame = { x: number; y: number; width: number; height: number };

/** What the app has drawn at one place. A change makes a new one, which shares its `native` part. */
export type ViewNode = {
  readonly tag: number;
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  children: ViewNode[];
  /** React's own view of it, to which events go. */
  readonly handle: unknown;
  readonly native: NativeView;
};

/** What a view knows beyond what the app tells it. */
type NativeView = {
  /** Set past React, by animations. */
  direct: Record<string, unknown>;
  text?: string;
  /** What of the app's text a field has taken last. It keeps its own until the app draws another one. */
  takenText: string;
  /** Where the caret is, counted from the end of the text: there it stays when the app changes the text. */
  caretFromEnd: number;
  eventCount: number;
  /** Grows from view to view: of two layers, the one that has come later lies above. */
  place: number;
  /** Gives a message to the page in a web view. */
  postToPage?: (message: string) => void;
};

type Handler = (handle: unknown, type: string, event: unknown) => void;
type Props = Record<string, unknown>;

export const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
export const INSETS = { top: 47, right: 0, bottom: 34, left: 0 };

const PRIORITIES = { Discrete: 1, Continuous: 2, Default: 3, Idle: 4 };
const DISCRETE = /Touch|Change$|Press|Focus|Blur|Submit|Editing|Click/;

export const isScreen = ({ kind }: ViewNode) => /^RNS(Modal)?Screen$/.test(kind);
const isModal = ({ kind }: ViewNode) => /ModalHostView$/.test(kind);
export const isLayer = (node: ViewNode) => isModal(node) || node.kind === 'RNSFullWindowOverlay';
export const isTextInput = ({ kind }: ViewNode) => /TextInput/.test(kind);

/** Of several views, the one that has come last. */
export const latest = (nodes: readonly ViewNode[]): ViewNode | undefined =>
  nodes.reduce<ViewNode | undefined>(
    (top, node) => (top && top.native.place > node.native.place ? top : node),
    undefined,
  );

/** What the view shows, animations included. */
export const prop = (node: ViewNode, name: string): unknown =>
  node.native.direct[name] ?? node.props[name];

/** What the app has drawn as text within a view. */
export function textOf({ kind, props, children }: ViewNode): string {
  if (kind === 'RCTRawText') return String(props.text ?? '');
  return children.map(textOf).join('');
}

const number = (value: unknown, otherwise: number) =>
  typeof value === 'number' ? value : otherwise;

/** No view is placed here, but each has a size: the one that it names, the window's, or that of what it holds. */
export function frameOf(node: ViewNode): Frame {
  const fills = ['flex', 'flexGrow', 'bottom'].some((name) => typeof prop(node, name) === 'number');
  const width = number(prop(node, 'width'), WINDOW.width);
  const own = prop(node, 'height');
  const height = typeof own === 'number' ? own : fills ? WINDOW.height : heightOf(node, width);
  return { x: 0, y: 0, width, height };
}

/** An address like "file://place/picture.png" names a file of another machine. */
const isFileThere = (uri: string) => uri.startsWith('file:///') && existsSync(fileURLToPath(uri));

/** The views of the app and their events, as the renderer of React Native sees them. */
export class Screen {
  #roots: ViewNode[] = [];
  #mounted = new Map<number, ViewNode>();
  #handler: Handler | undefined;
  #priority = PRIORITIES.Default;
  #focused: number | null = null;
  #views = 0;
  /** What the views that are being mounted tell the app: phones tell it all in one task. */
  #mountingNews: (() => void)[] | null = null;
  readonly #engine: Engine;
  readonly #system: 'android' | 'ios';
  /** Told when another field has the keyboard, or none. */
  onFocus: () => void = () => {};

  constructor(engine: Engine, system: 'android' | 'ios') {
    this.#engine = engine;
    this.#system = system;
    engine.global.nativeFabricUIManager = this.#manager();
  }

  get roots(): readonly ViewNode[] {
    return this.#roots;
  }

  get focused(): ViewNode | undefined {
    return this.#focused === null ? undefined : this.#mounted.get(this.#focused);
  }

  node(tag: number): ViewNode | undefined {
    return this.#mounted.get(tag);
  }

  /** What a node has become since. */
  current(node: ViewNode): ViewNode {
    return this.#mounted.get(node.tag) ?? node;
  }

  find(isWanted: (node: ViewNode) => boolean): ViewNode | undefined {
    return [...this.#mounted.values()].find(isWanted);
  }

  findLast(isWanted: (node: ViewNode) => boolean): ViewNode | undefined {
    return [...this.#mounted.values()].findLast(isWanted);
  }

  /** What covers the whole app, such as a sheet. */
  topLayer(): ViewNode | undefined {
    const layers = [...this.#mounted.values()].filter(isLayer);
    return latest(layers.filter(({ props }) => props.visible !== false));
  }

  frame(node: ViewNode): Frame {
    return frameOf(this.current(node));
  }

  parent(node: ViewNode): ViewNode | undefined {
    return [...this.#mounted.values()].find(({ children }) =>
      children.some(({ tag }) => tag === node.tag),
    );
  }

  send(node: ViewNode, type: string, event: object = {}): void {
    const tell = () => {
      const isMounted = this.#mounted.has(node.tag);
      this.#priority = DISCRETE.test(type) ? PRIORITIES.Discrete : PRIORITIES.Default;
      try {
        const detail = this.#engine.give({ target: node.tag, ...event });
        if (isMounted) this.#handler?.(node.handle, type, detail);
      } finally {
        this.#priority = PRIORITIES.Default;
      }
    };
    if (this.#mountingNews) this.#mountingNews.push(tell);
    else this.#engine.enqueue(tell);
  }

  focus(node: ViewNode): void {
    if (this.#focused === node.tag) return;
    this.blur();
    this.#focused = node.tag;
    this.send(node, 'topFocus');
    this.onFocus();
  }

  blur(): void {
    const node = this.focused;
    this.#focused = null;
    if (!node) return;
    this.send(node, 'topEndEditing', { text: node.native.text ?? '' });
    this.send(node, 'topBlur');
    this.onFocus();
  }

  #commit(roots: ViewNode[]): void {
    const before = this.#mounted;
    const mounted = new Map<number, ViewNode>();
    const add = (node: ViewNode) => {
      mounted.set(node.tag, node);
      node.children.forEach(add);
    };
    roots.forEach(add);
    this.#roots = roots;
    this.#mounted = mounted;
    const news: (() => void)[] = [];
    this.#mountingNews = news;
    for (const [tag, node] of mounted) this.#tellOfMounting(node, before.get(tag));
    this.#mountingNews = null;
    this.#engine.enqueue(...news);
    if (this.#focused !== null && !mounted.has(this.#focused)) {
      this.#focused = null;
      this.onFocus();
    }
  }

  /** Without these notices the app's libraries wait for ever. */
  #tellOfMounting(node: ViewNode, before: ViewNode | undefined): void {
    if (node === before) return;
    const { direct } = node.native;
    for (const name of Object.keys(direct)) {
      if (node.props[name] !== before?.props[name]) delete direct[name];
    }
    if (isTextInput(node)) this.#takeText(node);
    if (isModal(node) && before && before.props.visible !== false && node.props.visible === false) {
      if (this.#system === 'ios') this.send(node, 'topDismiss');
    }
    const frame = frameOf(node);
    const old = before && frameOf(before);
    if (node.props.onLayout && (frame.width !== old?.width || frame.height !== old.height)) {
      this.send(node, 'topLayout', { layout: frame });
    }
    if (before) return;
    this.#views += 1;
    node.native.place = this.#views;
    if (node.kind === 'RNCSafeAreaProvider') {
      this.send(node, 'topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...size } });
    }
    if (isScreen(node)) {
      this.send(node, 'topWillAppear');
      this.send(node, 'topAppear');
    }
    if (isModal(node) && node.props.visible !== false) this.send(node, 'topShow');
    if (isTextInput(node) && node.props.autoFocus) this.focus(node);
    this.#showImage(node);
    // Of pages from outside, the phone runs nothing.
    if (node.props.messagingEnabled === true) this.#startPage(node);
  }

  #startPage(node: ViewNode): void {
    const { html } = node.props.newSource as { html: string };
    const page = startWebPage(html, (data) => this.send(node, 'topMessage', { data }));
    node.native.postToPage = page.post;
  }

  /** Every picture is there at once, unless its file is gone. */
  #showImage(node: ViewNode): void {
    const { width, height } = frameOf(node);
    if (node.kind === 'RCTImageView') {
      this.send(node, 'topLoadStart');
      this.send(node, 'topLoad', { source: { uri: '', width, height } });
      this.send(node, 'topLoadEnd');
    }
    if (node.kind.endsWith('_ExpoImage')) {
      const [{ uri = '' } = {}] = (node.props.source ?? []) as { uri?: string }[];
      if (uri.startsWith('file:') && !isFileThere(uri)) {
        this.send(node, 'topError', { error: 'The file does not exist.' });
        return;
      }
      const source = { url: '', width, height, mediaType: null, isAnimated: false };
      this.send(node, 'topLoadStart');
      this.send(node, 'topLoad', { cacheType: 'none', source });
      this.send(node, 'topDisplay');
    }
  }

  /** The text of a field is its value, or the styled text within it. */
  #takeText(node: ViewNode): void {
    const { native, props } = node;
    const text = `${props.text ?? ''}${textOf(node)}`;
    if (text === native.takenText) return;
    if (number(props.mostRecentEventCount, 0) < native.eventCount) return;
    native.takenText = text;
    native.text = text;
  }

  #command(node: ViewNode, name: string, args: readonly unknown[]): void {
    if (name === 'focus') this.focus(node);
    if (name === 'blur' && this.#focused === node.tag) this.blur();
    if (name === 'postMessage') node.native.postToPage?.(String(args[0]));
    if (name === 'setTextAndSelection') {
      const [eventCount, text, caret] = args;
      if (Number(eventCount) < node.native.eventCount) return;
      if (typeof text === 'string') node.native.text = text;
      const { length } = node.native.text ?? '';
      if (Number(caret) >= 0) node.native.caretFromEnd = Math.max(0, length - Number(caret));
    }
  }

  #manager(): object {
    const create = (
      tag: number,
      kind: string,
      _: number,
      props: Props | null,
      handle: unknown,
    ) => ({
      tag,
      kind,
      props: props ?? {},
      children: [],
      handle,
      native: { direct: {}, takenText: '', caretFromEnd: 0, eventCount: 0, place: 0 },
    });
    /** A property that is null has gone back to what it is by itself. */
    const merge = (old: Readonly<Props>, changed: Props | null) => {
      const left = Object.entries({ ...old, ...changed }).filter(([, value]) => value !== null);
      return Object.fromEntries(left);
    };
    type TellFrame = (...frame: number[]) => void;
    const measure = (node: ViewNode): number[] => {
      const { x, y, width, height } = this.frame(node);
      return [x, y, width, height];
    };
    // At once, so that the app can place a list's rows together.
    const tellFrame = (node: ViewNode, tell: TellFrame) => tell(...measure(node));
    const functions = {
      createNode: create,
      cloneNode: (node: ViewNode) => ({ ...node, children: [...node.children] }),
      cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => ({
        ...node,
        children: [...children],
      }),
      cloneNodeWithNewProps: (node: ViewNode, props: Props) => ({
        ...node,
        children: [...node.children],
        props: merge(node.props, props),
      }),
      cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...rest: (Props | ViewNode[])[]) => ({
        ...node,
        children: rest.length > 1 ? [...(rest[0] as ViewNode[])] : [],
        props: merge(node.props, rest.at(-1) as Props),
      }),
      appendChild(parent: ViewNode, child: ViewNode) {
        parent.children.push(child);
        return parent;
      },
      createChildSet: () => ({ nodes: [] }),
      appendChildToSet: (set: { nodes: ViewNode[] }, child: ViewNode) => {
        set.nodes.push(child);
      },
      completeRoot: (_: number, set: { nodes: ViewNode[] } | ViewNode[]) =>
        this.#commit('nodes' in set ? set.nodes : [...set]),
      registerEventHandler: (handler: Handler) => {
        this.#handler = handler;
      },
      dispatchCommand: (node: ViewNode, name: string, args: unknown[]) =>
        this.#command(this.current(node), name, args),
      setNativeProps: (node: ViewNode, props: Props) => {
        Object.assign(node.native.direct, props);
      },
      // Here a view's place in its parent and in the window is the same.
      measure: (node: ViewNode, tell: TellFrame) =>
        tellFrame(node, (x = 0, y = 0, ...rest) => tell(x, y, ...rest, x, y)),
      measureInWindow: tellFrame,
      measureLayout: (node: ViewNode, _: ViewNode, __: () => void, tell: TellFrame) =>
        tellFrame(node, tell),
      getBoundingClientRect: (node: ViewNode) => this.#engine.give(measure(node)),
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.#mounted.get(tag) ?? null,
      findNodeAtPoint: (_: ViewNode, __: number, ___: number, tell: (handle: null) => void) =>
        tell(null),
      compareDocumentPosition: () => 0,
      configureNextLayoutAnimation: () => {},
      sendAccessibilityEvent: () => {},
      setIsJSResponder: () => {},
      unstable_getCurrentEventPriority: () => this.#priority,
    };
    const manager = this.#engine.give({}) as Record<string, unknown>;
    for (const [name, body] of Object.entries(functions)) {
      manager[name] = this.#engine.make.makeFunction(name, (_, args) =>
        (body as (...args: unknown[]) => unknown)(...args),
      );
    }
    for (const [name, value] of Object.entries(PRIORITIES)) {
      manager[`unstable_${name}EventPriority`] = value;
    }
    return manager;
  }
}

const size = { width: WINDOW.width, height: WINDOW.height };
