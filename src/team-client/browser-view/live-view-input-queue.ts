import type {
  BrowserViewInput,
  BrowserViewPointerInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';

/** What a person does in the picture of an agent's browser. */
export type LiveViewInput = BrowserViewInput;

export type LiveViewInputQueue = {
  push(input: LiveViewInput): void;
  /** Delivers at once what waits for the next frame. */
  flush(): void;
  /** Drops what waits. */
  clear(): void;
};

const FARTHEST = INPUT_LIMITS.browserCoordinate;

const sumOfDistances = (first: number, second: number) =>
  Math.max(-FARTHEST, Math.min(first + second, FARTHEST));

/** One input that does what two in a row do; null when the host has to see both. */
function merged(
  last: LiveViewInput | undefined,
  next: BrowserViewPointerInput,
): LiveViewInput | null {
  if (last?.type !== 'pointer' || last.action !== next.action) return null;
  if (next.action === 'move') return next;
  if (last.x !== next.x || last.y !== next.y) return null;
  return {
    ...next,
    deltaX: sumOfDistances(last.deltaX, next.deltaX),
    deltaY: sumOfDistances(last.deltaY, next.deltaY),
  };
}

/**
 * A finger moves faster than a host can follow: its moves and scrolls go out once for each frame that
 * is drawn. Everything else goes at once, after the moves before it.
 */
export function createLiveViewInputQueue(
  deliver: (inputs: LiveViewInput[]) => void,
  nextFrame: (callback: () => void) => () => void,
): LiveViewInputQueue {
  let pending: LiveViewInput[] = [];
  let cancelFrame: (() => void) | null = null;

  function stopWaiting(): void {
    cancelFrame?.();
    cancelFrame = null;
  }

  function flush(): void {
    stopWaiting();
    if (pending.length === 0) return;
    const inputs = pending;
    pending = [];
    deliver(inputs);
  }

  return {
    push(input) {
      if (input.type !== 'pointer' || (input.action !== 'move' && input.action !== 'wheel')) {
        pending.push(input);
        flush();
        return;
      }
      const together = merged(pending.at(-1), input);
      if (together !== null) pending.pop();
      pending.push(together ?? input);
      cancelFrame ??= nextFrame(() => {
        cancelFrame = null;
        flush();
      });
    },
    flush,
    clear() {
      stopWaiting();
      pending = [];
    },
  };
}
