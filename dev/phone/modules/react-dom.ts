/*
 * Answers the browser-like questions about a view from the played screen. Sizes and positions come
 * from screen.frame, and parents and children are given to the app as handles, not as the screen's
 * own nodes.
 */
import type { PlayModule } from '../native-side';

/** What code may ask of a view in the words of a browser. */
export const dom: PlayModule = ({ screen, engine }) => {
  const { nativeFabricUIManager } = engine.global as {
    nativeFabricUIManager: Record<string, (...args: unknown[]) => unknown>;
  };
  // Taken once, when the module is made, so the engine must have its nativeFabricUIManager by
  // then.
  const { measure, measureInWindow, measureLayout, setNativeProps } = nativeFabricUIManager;
  const frame = (node: never) => screen.frame(node);
  return {
    measure,
    measureInWindow,
    measureLayout,
    setNativeProps,
    compareDocumentPosition: () => 0,
    isConnected: (node: { tag: number }) => screen.node(node.tag) !== undefined,
    getBoundingClientRect: (node: never) => {
      const { x, y, width, height } = frame(node);
      return [x, y, width, height];
    },
    getInnerSize: (node: never) => [frame(node).width, frame(node).height],
    // The same as the inner size, in keeping with a scroll position fixed at 0: content counts as
    // no larger than its view.
    getScrollSize: (node: never) => [frame(node).width, frame(node).height],
    getScrollPosition: () => [0, 0],
    getBorderWidth: () => [0, 0, 0, 0],
    getOffset: () => [null, 0, 0],
    getTagName: (node: { kind: string }) => `RN:${node.kind}`,
    getParentNode: (node: never) => screen.parent(node)?.handle ?? null,
    getChildNodes: (node: { children: { handle: unknown }[] }) =>
      node.children.map(({ handle }) => handle),
    linkRootNode: () => null,
  };
};
