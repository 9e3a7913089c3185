/*
 * Plays native animations without the steps between. Each animated node is just a number in
 * values, by its tag. An animation is a timer that sets the final number and then reports its end,
 * and running holds the way to stop it by its id. Connections between nodes and views are accepted
 * and ignored.
 */
import type { PlayModule } from '../native-side';
import { listens } from './react-basics';

type Animation = { frames?: number[]; toValue?: number };
type AnimationEnd = (result: object) => void;

/** React Native's own animations: they take their time, and end where they should. */
export const animations: PlayModule = ({ engine }) => {
  const values = new Map<number, number>();
  const running = new Map<number, () => void>();
  const ignored = [
    'startOperationBatch',
    'finishOperationBatch',
    'updateAnimatedNodeConfig',
    'startListeningToAnimatedNodeValue',
    'stopListeningToAnimatedNodeValue',
    'connectAnimatedNodes',
    'disconnectAnimatedNodes',
    'connectAnimatedNodeToView',
    'connectAnimatedNodeToShadowNodeFamily',
    'disconnectAnimatedNodeFromView',
    'restoreDefaultValues',
    'addAnimatedEventToView',
    'removeAnimatedEventFromView',
    'setAnimatedNodeOffset',
    'flattenAnimatedNodeOffset',
    'extractAnimatedNodeOffset',
  ];
  return {
    ...Object.fromEntries(ignored.map((name) => [name, () => {}])),
    ...listens,
    createAnimatedNode: (tag: number, { value }: { value?: number }) =>
      void values.set(tag, value ?? 0),
    dropAnimatedNode: (tag: number) => void values.delete(tag),
    getValue: (tag: number, tell: (value: number) => void) => tell(values.get(tag) ?? 0),
    setAnimatedNodeValue: (tag: number, value: number) => void values.set(tag, value),
    startAnimatingNode(
      id: number,
      tag: number,
      { frames = [], toValue = 0 }: Animation,
      tell: AnimationEnd,
    ) {
      const end = (finished: boolean) => {
        clearTimeout(timer);
        running.delete(id);
        if (finished) values.set(tag, toValue);
        // An animation stopped early keeps the value from before: halfway from 0 to 1, it reports
        // 0.
        const value = values.get(tag) ?? 0;
        // The callback belongs to the app's engine, so it is queued there with a result made for
        // that engine.
        engine.enqueue(() => tell(engine.give({ finished, value }) as object));
      };
      // Takes 16 ms a frame, so 30 frames last 480 ms. Without frames it still ends later and not
      // within this call.
      const timer = setTimeout(() => end(true), frames.length * 16);
      running.set(id, () => end(false));
    },
    // Does nothing for an id that is unknown or has ended, so the end is told once.
    stopAnimation: (id: number) => running.get(id)?.(),
  };
};
