import {
  deleteCachedTexts,
  readCachedText,
  saveCachedTexts,
  writeCachedText,
} from './cached-texts';
import { WriteBehind } from './write-behind';

const WRITE_DELAY_MS = 300;
const KEY_PREFIX = 'draft.v1.';

/** Keeps what the user has begun to write, for when the phone ends the app meanwhile. */
class DraftCache {
  /** What gives the text of each place that has changed since it was last written. */
  readonly #changed = new Map<string, () => string>();
  readonly #writing = new WriteBehind(WRITE_DELAY_MS, () => this.flush());

  /** Empty where nothing is kept. A place is a JSON text. */
  read(place: string): string {
    return readCachedText(`${KEY_PREFIX}${place}`) ?? '';
  }

  /** `text` is asked when it is written. */
  changed(place: string, text: () => string): void {
    this.#changed.set(place, text);
    this.#writing.plan();
  }

  flush(): void {
    this.#writing.cancel();
    const changed = [...this.#changed];
    this.#changed.clear();
    for (const [place, text] of changed) {
      const key = `${KEY_PREFIX}${place}`;
      const latest = text();
      const isKept = latest === '' ? deleteCachedTexts(key) : writeCachedText(key, latest);
      // Somebody else may be at the database for a moment: it then goes with the next change.
      if (!isKept) this.#changed.set(place, text);
    }
    saveCachedTexts();
  }

  discardPending(): void {
    this.#writing.cancel();
    this.#changed.clear();
  }
}

export const drafts = new DraftCache();
