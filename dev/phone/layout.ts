/*
 * Works out how high a view tree gets at a given width. `heightOf` has `nodeOf` build a Yoga node
 * for each view, with the props copied over by `setStyle` through two tables: one for values that
 * are words, one for sizes. A text becomes a leaf whose size `extentOf` estimates from its number
 * of letters and its font size. Yoga then lays the tree out, and the height is remembered for that
 * view object.
 */
import Yoga, { Edge, Gutter, MeasureMode, type Node } from 'yoga-layout';
import type { ViewNode } from './screen';

// How high the app's views are: the engine that lays them out on phones, and texts about as long as there.

type Size = number | 'auto' | `${number}%`;

/** Of the size of the font. */
const LETTER_WIDTH = 0.52;
const LINE_HEIGHT = 1.2;

/**
 * Yoga's default export holds its constants next to its classes, hence `unknown`: `setStyle` takes
 * only the numbers.
 */
const CONSTANTS = new Map<string, unknown>(Object.entries(Yoga));

/** By the first part of the engine's own names for their values, such as `ALIGN_FLEX_START`. */
const WORDS: Record<string, readonly [string, (node: Node, value: number) => void]> = {
  alignContent: ['ALIGN', (node, value) => node.setAlignContent(value)],
  alignItems: ['ALIGN', (node, value) => node.setAlignItems(value)],
  alignSelf: ['ALIGN', (node, value) => node.setAlignSelf(value)],
  display: ['DISPLAY', (node, value) => node.setDisplay(value)],
  flexDirection: ['FLEX_DIRECTION', (node, value) => node.setFlexDirection(value)],
  flexWrap: ['WRAP', (node, value) => node.setFlexWrap(value)],
  justifyContent: ['JUSTIFY', (node, value) => node.setJustifyContent(value)],
  position: ['POSITION_TYPE', (node, value) => node.setPositionType(value)],
};

/**
 * Only the setters for width, height, flex basis and margin are handed `auto`; the limits,
 * paddings and positions skip it and keep Yoga's default.
 */
const SIZES: Record<string, (node: Node, value: Size) => void> = {
  aspectRatio: (node, value) => node.setAspectRatio(Number(value)),
  columnGap: (node, value) => node.setGap(Gutter.Column, Number(value)),
  flex: (node, value) => node.setFlex(Number(value)),
  flexBasis: (node, value) => node.setFlexBasis(value),
  flexGrow: (node, value) => node.setFlexGrow(Number(value)),
  flexShrink: (node, value) => node.setFlexShrink(Number(value)),
  gap: (node, value) => node.setGap(Gutter.All, Number(value)),
  height: (node, value) => node.setHeight(value),
  maxHeight: (node, value) => value !== 'auto' && node.setMaxHeight(value),
  maxWidth: (node, value) => value !== 'auto' && node.setMaxWidth(value),
  minHeight: (node, value) => value !== 'auto' && node.setMinHeight(value),
  minWidth: (node, value) => value !== 'auto' && node.setMinWidth(value),
  rowGap: (node, value) => node.setGap(Gutter.Row, Number(value)),
  width: (node, value) => node.setWidth(value),
};
const EDGES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', 'All'];
// Adds four entries for each edge: `Left` gives `marginLeft`, `paddingLeft`, `borderLeftWidth` and
// `left`. `All` loses its name in the first three, which gives `margin`, `padding` and
// `borderWidth`.
for (const name of EDGES) {
  const edge = Edge[name as keyof typeof Edge];
  const side = name === 'All' ? '' : name;
  SIZES[`margin${side}`] = (node, value) => node.setMargin(edge, value);
  SIZES[`padding${side}`] = (node, value) => value !== 'auto' && node.setPadding(edge, value);
  SIZES[`border${side}Width`] = (node, value) => node.setBorder(edge, Number(value));
  SIZES[name.toLowerCase()] = (node, value) => value !== 'auto' && node.setPosition(edge, value);
}

function setStyle(node: Node, name: string, value: unknown): void {
  const [kind, setWord] = WORDS[name] ?? [];
  if (kind && typeof value === 'string') {
    // `space-between` for `justifyContent` becomes `JUSTIFY_SPACE_BETWEEN`. A word that Yoga has
    // no constant for sets nothing.
    const known = CONSTANTS.get(`${kind}_${value.toUpperCase().replaceAll('-', '_')}`);
    if (typeof known === 'number') setWord?.(node, known);
  } else if (typeof value === 'number' || /^(auto|[\d.]+%)$/.test(String(value))) {
    // Props without an entry, such as `opacity` or `fontSize`, have no part in the layout and are
    // passed over.
    SIZES[name]?.(node, value as Size);
  }
}

type Extent = { width: number; line: number; breaks: number };

/** How long a text is on one line, how high its highest line, and how often it breaks by itself. */
function extentOf({ kind, props, children }: ViewNode, inherited = 14): Extent {
  // A nested text without a font size of its own takes that of the text around it.
  const size = Number(props.fontSize ?? inherited);
  if (kind === 'RCTRawText') {
    const text = String(props.text ?? '');
    // Ten letters at size 14 are 10 × 14 × 0.52 = 72.8 wide.
    const width = text.length * size * LETTER_WIDTH;
    return { width, line: size * LINE_HEIGHT, breaks: text.split('\n').length - 1 };
  }
  const parts = children.map((child) => extentOf(child, size));
  // The text's own font counts too, so a text without children still has a line of some height.
  const highest = Math.max(size * LINE_HEIGHT, ...parts.map(({ line }) => line));
  return {
    width: parts.reduce((sum, { width }) => sum + width, 0),
    line: Number(props.lineHeight ?? highest),
    breaks: parts.reduce((sum, { breaks }) => sum + breaks, 0),
  };
}

function nodeOf(view: ViewNode): Node {
  const node = Yoga.Node.create();
  for (const [name, value] of Object.entries(view.props)) setStyle(node, name, value);
  if (view.kind !== 'RCTText') {
    view.children.forEach((child, place) => {
      node.insertChild(nodeOf(child), place);
    });
    return node;
  }
  // A text's children aren't inserted as nodes, because Yoga allows none under a node that
  // measures itself.
  const { width, line, breaks } = extentOf(view);
  // A missing `numberOfLines` and a 0 both mean no limit.
  const mostLines = Number(view.props.numberOfLines) || Number.POSITIVE_INFINITY;
  node.setMeasureFunc((available, mode) => {
    const room = mode === MeasureMode.Undefined ? width : available;
    // A text 364 wide in a room of 200 takes 2 lines, and one line break in it makes 3. The inner
    // `max` keeps a room of 0 from dividing by zero, the outer one gives an empty text its one
    // line.
    const lines = Math.max(1, Math.ceil(width / Math.max(1, room))) + breaks;
    return {
      width: mode === MeasureMode.Exactly ? room : Math.min(width, room),
      height: Math.min(mostLines, lines) * line,
    };
  });
  return node;
}

/** A view never changes: the next state of the app has another one. */
const heights = new WeakMap<ViewNode, number>();

/** How high a view of that width is for all that it holds. */
export function heightOf(view: ViewNode, width: number): number {
  const known = heights.get(view);
  if (known !== undefined) return known;
  const parent = Yoga.Node.create();
  const node = nodeOf(view);
  // Overrides the view's own `position`: an absolute view would stand outside the parent's flow
  // and not be stretched to its width.
  node.setPositionType(Yoga.POSITION_TYPE_RELATIVE);
  parent.insertChild(node, 0);
  parent.calculateLayout(width, undefined);
  const height = node.getComputedHeight();
  // Yoga's nodes lie outside the garbage collector's reach, so they are freed by hand, after the
  // height has been read.
  parent.freeRecursive();
  heights.set(view, height);
  return height;
}
