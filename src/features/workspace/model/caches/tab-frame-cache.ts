import { addressPart } from '#/contracts/values/address-part';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord, isNumber } from '#/contracts/values/value-guards';
import { deleteCachedTexts, readCachedText, writeCachedText } from './cached-texts';
import { WriteBehind } from './write-behind';

export const TAB_FRAME_ROWS = 50;
/** The longest frame, in characters of its JSON text. */
export const TAB_FRAME_BYTES = 32_768;
export const TAB_FRAME_MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;
export const TAB_FRAME_WRITE_DELAY_MS = 1000;

export type TabFrameScope = {
  serverId: string;
  /** Names the signed-in account. */
  account: string;
};

/** The rows that a tab showed last, and since when they are the same, in milliseconds since 1970. */
export type TabFrame<Row> = { savedAt: number; rows: Row[] };

const KEY_PREFIX = 'tab-frame.v1.';
const serverPrefix = (serverId: string) => `${KEY_PREFIX}${addressPart(serverId)}.`;
const frameKey = ({ serverId, account }: TabFrameScope, tab: string) =>
  `${serverPrefix(serverId)}${addressPart(account)}.${addressPart(tab)}`;

/** The frame's text with as many of the rows as fit; null when not even one does. */
export function boundedFrame(rows: readonly unknown[], savedAt: number): string | null {
  let kept = rows.slice(0, TAB_FRAME_ROWS);
  for (;;) {
    const text = JSON.stringify({ savedAt, rows: kept });
    if (text.length <= TAB_FRAME_BYTES) return text;
    if (kept.length <= 1) return null;
    kept = kept.slice(0, Math.floor(kept.length * 0.75));
  }
}

/** Keeps what each home tab showed last, for it to show again before its server answers. */
export class TabFrameCache {
  /** Frames to be written, by key. */
  readonly #pending = new Map<string, string>();
  /** The rows last taken, by key: tabs hand over the same ones again and again. */
  readonly #known = new Map<string, string>();
  readonly #writing = new WriteBehind(TAB_FRAME_WRITE_DELAY_MS, () => this.flush());

  /** `decodeRow` gives null for a row to be left out. */
  read<Row>(
    scope: TabFrameScope,
    tab: string,
    decodeRow: (row: unknown) => Row | null,
  ): TabFrame<Row> | null {
    const key = frameKey(scope, tab);
    const frame = parseJson(this.#pending.get(key) ?? readCachedText(key) ?? '');
    if (!isDynamicRecord(frame)) return null;
    const { savedAt, rows } = frame;
    if (!isNumber(savedAt) || !Array.isArray(rows)) return null;
    if (Date.now() - savedAt > TAB_FRAME_MAX_AGE_MS) return null;
    try {
      const decoded = rows.slice(0, TAB_FRAME_ROWS).map(decodeRow);
      return { savedAt, rows: decoded.filter((row) => row !== null) };
    } catch {
      // Stored by an earlier version of the app, whose rows were others.
      return null;
    }
  }

  write(scope: TabFrameScope, tab: string, rows: readonly unknown[]): void {
    const key = frameKey(scope, tab);
    const text = JSON.stringify(rows.slice(0, TAB_FRAME_ROWS));
    if (text === this.#known.get(key)) return;
    const frame = boundedFrame(rows, Date.now());
    if (frame === null) return;
    this.#known.set(key, text);
    this.#pending.set(key, frame);
    this.#writing.plan();
  }

  flush(): void {
    this.#writing.cancel();
    const frames = [...this.#pending];
    this.#pending.clear();
    for (const [key, frame] of frames) {
      // The same rows are to be written when they come again.
      if (!writeCachedText(key, frame)) this.#known.delete(key);
    }
  }

  purgeServer(serverId: string): void {
    const prefix = serverPrefix(serverId);
    for (const frames of [this.#pending, this.#known]) {
      for (const key of frames.keys()) if (key.startsWith(prefix)) frames.delete(key);
    }
    deleteCachedTexts(prefix);
  }

  discardPending(): void {
    this.#writing.cancel();
    this.#pending.clear();
    this.#known.clear();
  }
}

export const tabFrames = new TabFrameCache();
