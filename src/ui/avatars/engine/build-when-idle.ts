import { whenIdle } from '#/shared/time/when-idle';

/** An app that is never idle gets its frames all the same, after this many milliseconds a batch. */
const LONGEST_WAIT_MS = 80;

/**
 * Works out a list a batch at a time, whenever the app has nothing else to do, and hands it over
 * once it is whole. The returned function cancels: nothing is handed over after it ran.
 */
export function buildWhenIdle<Item>(
  { count, batch }: { count: number; batch: number },
  itemAt: (index: number) => Item,
  onReady: (items: readonly Item[]) => void,
): () => void {
  const items: Item[] = [];
  let cancel = whenIdle(buildBatch, LONGEST_WAIT_MS);
  function buildBatch() {
    const end = Math.min(count, items.length + batch);
    while (items.length < end) items.push(itemAt(items.length));
    if (items.length < count) cancel = whenIdle(buildBatch, LONGEST_WAIT_MS);
    else onReady(items);
  }
  return () => cancel();
}
