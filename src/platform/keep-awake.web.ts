import type { KeepAwake } from './keep-awake';

const locks = new Map<string, Promise<WakeLockSentinel>>();

/** A browser lets go by itself when its page is hidden. */
export const keepAwake: KeepAwake = {
  async hold(tag) {
    const lock = navigator.wakeLock.request('screen');
    locks.set(tag, lock);
    await lock;
  },
  async release(tag) {
    const lock = locks.get(tag);
    locks.delete(tag);
    await (await lock)?.release();
  },
};
