import type { SystemDialog } from './native-side';
import {
  isLayer,
  isScreen,
  isTextInput,
  latest,
  prop,
  type Screen,
  textOf,
  type ViewNode,
} from './screen';

/** Something in front that has a name: what a screen reader would stop at, or a text. */
export type Item = {
  node: ViewNode;
  role: string;
  name: string;
  isDisabled: boolean;
  /** Whether it is selected, checked or open, in the words of the app. */
  state: string;
  /** What stands in a field. */
  value?: string;
};

/** What a user could say of the screen: the system's dialog if there is one, else the app's views. */
export type Front = { dialog: SystemDialog | undefined; items: readonly Item[] };

/** The texts within, as a screen reader reads them in a row. */
function textsIn(node: ViewNode): string[] {
  if (/^RCT(Virtual)?Text$/.test(node.kind)) return [textOf(node)];
  return node.children.filter(isShown).flatMap(textsIn);
}

const isShown = (node: ViewNode): boolean =>
  prop(node, 'display') !== 'none' &&
  prop(node, 'opacity') !== 0 &&
  node.props.accessibilityElementsHidden !== true &&
  node.props.importantForAccessibility !== 'no-hide-descendants' &&
  !(isLayer(node) && node.props.visible === false);

/** Of a stack only the last screen is in front, of a set of tabs the active one. */
function shownChildren(node: ViewNode): ViewNode[] {
  const screens = node.children.filter(isScreen);
  if (screens.length === 0) return node.children.filter(isShown);
  const active = screens.filter((screen) => screen.props.activityState !== 0 && isShown(screen));
  return active.slice(-1);
}

/** A sheet that iOS lays over the whole app, unlike a screen that only takes the place of another. */
const isPresented = (node: ViewNode) =>
  isScreen(node) && !['push', undefined].includes(node.props.stackPresentation as string);

function layersIn(node: ViewNode): ViewNode[] {
  const within = shownChildren(node).flatMap(layersIn);
  return isLayer(node) ? [node, ...within] : within;
}

function topLayer(screen: Screen): ViewNode | undefined {
  const layer = latest(screen.roots.flatMap(layersIn));
  if (layer?.kind !== 'RNSFullWindowOverlay') return layer;
  return latest([layer, ...screensInFront(screen).filter(isPresented)]);
}

const STATES = ['selected', 'checked', 'expanded', 'busy'];

function toItem(node: ViewNode): Item {
  const { accessibilityLabel, accessibilityRole, role, placeholder } = node.props;
  const states = (node.props.accessibilityState ?? {}) as Record<string, unknown>;
  const isField = isTextInput(node);
  const name = accessibilityLabel ?? (isField ? placeholder : textsIn(node).join(' '));
  return {
    node,
    name: String(name ?? ''),
    role: String(accessibilityRole ?? role ?? (isField ? 'field' : '')),
    isDisabled: states.disabled === true || (isField && node.props.editable === false),
    state: STATES.filter((state) => states[state] === true).join(' '),
    ...(isField && { value: node.native.text ?? '' }),
  };
}

function collect(node: ViewNode): Item[] {
  const isGroup = node.props.accessible === true || isTextInput(node);
  const within = shownChildren(node).flatMap(collect);
  if (isGroup || node.props.accessibilityLabel) return [toItem(node), ...within];
  return node.kind === 'RCTText' ? [toItem(node)] : within;
}

export function readFront(screen: Screen, dialogs: readonly SystemDialog[]): Front {
  const layer = topLayer(screen);
  const roots = layer ? [layer] : screen.roots.filter(isShown);
  return {
    dialog: dialogs.at(-1),
    items: roots.flatMap(collect).filter(({ name }) => name !== ''),
  };
}

/** One line for each thing, as `npm run phone` prints it. */
export function describeFront({ dialog, items }: Front): string {
  if (dialog) {
    const buttons = dialog.buttons.map(({ label }) => `[${label}]`).join(' ');
    return [`The phone asks: ${dialog.title}`, dialog.message, buttons].filter(Boolean).join('\n');
  }
  const groups = items.filter(
    (item) =>
      !items.some(
        (other) => other !== item && other.node.children.length > 0 && holds(other.node, item.node),
      ),
  );
  return groups
    .map(({ role, name, state, isDisabled, value }) => {
      const notes = [state, isDisabled && 'disabled'].filter(Boolean).join(', ');
      const shown = value === undefined ? name : `${name}: "${value}"`;
      return `${role ? `${role}: ` : ''}${shown}${notes ? ` (${notes})` : ''}`;
    })
    .join('\n');
}

const holds = (node: ViewNode, other: ViewNode): boolean =>
  node.children.some((child) => child.tag === other.tag || holds(child, other));

/** The screen that a swipe from the edge takes away: the last of the innermost stack with more than one. */
export function screenToLeave(screen: Screen): ViewNode | undefined {
  const find = (node: ViewNode): ViewNode | undefined => {
    const within = shownChildren(node)
      .map(find)
      .findLast((each) => each !== undefined);
    const screens = node.children.filter(isScreen);
    return within ?? (screens.length > 1 ? screens.at(-1) : undefined);
  };
  return screen.roots.map(find).findLast((each) => each !== undefined);
}

/** From the outermost to the one within all others. */
export function screensInFront({ roots }: Pick<Screen, 'roots'>): ViewNode[] {
  const inFrontOf = (nodes: readonly ViewNode[]): ViewNode[] =>
    nodes.map(find).findLast((screens) => screens.length > 0) ?? [];
  const find = (node: ViewNode): ViewNode[] => {
    const within = inFrontOf(shownChildren(node));
    return isScreen(node) ? [node, ...within] : within;
  };
  return inFrontOf(roots);
}
