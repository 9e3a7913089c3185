import type * as expoSecureStore from 'expo-secure-store';

type PhoneStore = Pick<
  typeof expoSecureStore,
  'getItem' | 'setItem' | 'getItemAsync' | 'setItemAsync' | 'deleteItemAsync'
>;

/** iOS has refused entries above 2048 bytes. */
const PART_BYTES = 2000;

/** Begins the entries that stand for something else than their own text. */
const MARK = 'secure-store/';
const DELETED = `${MARK}deleted`;

/**
 * The phone's name for a key. The phone takes letters, digits, ".", "-" and "_" only: a key made of
 * them keeps its name, any other gets one that begins with "_" and no other key has.
 */
export function entryName(key: string): string {
  if (/^[A-Za-z0-9.-][A-Za-z0-9._-]*$/.test(key)) return key;
  const escaped = key.replace(
    /[^A-Za-z0-9.-]/g,
    (unit) => `_${unit.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return `_${escaped}`;
}

function utf8Size(character: string): number {
  const code = character.codePointAt(0) ?? 0;
  if (code < 0x80) return 1;
  if (code < 0x800) return 2;
  return code < 0x10000 ? 3 : 4;
}

/** No part is longer than the phone takes, and none ends inside a character. */
function splitText(text: string): string[] {
  const parts: string[] = [];
  let start = 0;
  let end = 0;
  let bytes = 0;
  for (const character of text) {
    const size = utf8Size(character);
    if (bytes + size > PART_BYTES) {
      parts.push(text.slice(start, end));
      start = end;
      bytes = 0;
    }
    end += character.length;
    bytes += size;
  }
  if (end > start) parts.push(text.slice(start));
  return parts;
}

const partName = (id: string, index: number) => `__part.${id}.${index}`;

/** The names of the parts that a stored text stands for; null for a text that stands for itself. */
function partNames(stored: string): string[] | null {
  const [, id, count] = /^secure-store\/parts\/([^/]+)\/(\d+)$/.exec(stored) ?? [];
  if (id === undefined) return null;
  return Array.from({ length: Number(count) }, (_, index) => partName(id, index));
}

/**
 * Entries of any key and length in a phone's store, all under the same options.
 *
 * A long text lies in parts under names used only once. Its own entry, which names them, is written
 * last and in one step: whatever stops a write, the entry holds the whole old text or the whole new
 * one. Parts are read and written synchronously, so that no other call comes in between.
 */
export function createEntryStore(
  phone: PhoneStore,
  options: expoSecureStore.SecureStoreOptions,
  newId: () => string,
) {
  const removeParts = (names: readonly string[]) =>
    Promise.all(names.map((name) => phone.deleteItemAsync(name, options)));

  /** Nobody waits for these; a part that stays behind is never read again. */
  function dropParts(names: readonly string[]): void {
    removeParts(names).catch(() => {});
  }

  /** What the entry holds now. An unreadable one counts as a text, since it can still be replaced. */
  function currentParts(name: string): string[] {
    try {
      return partNames(phone.getItem(name, options) ?? '') ?? [];
    } catch {
      return [];
    }
  }

  function getItem(key: string): string | null {
    const stored = phone.getItem(entryName(key), options);
    if (stored === null || stored === DELETED) return null;
    const parts = partNames(stored)?.map((name) => phone.getItem(name, options));
    if (parts?.includes(null)) throw new Error('A part of the stored text is missing.');
    return parts ? parts.join('') : stored;
  }

  function setParts(key: string, parts: readonly string[]): void {
    const name = entryName(key);
    const id = newId();
    const replaced = currentParts(name);
    const written: string[] = [];
    try {
      for (const [index, part] of parts.entries()) {
        written.push(partName(id, index));
        phone.setItem(partName(id, index), part, options);
      }
      phone.setItem(name, `${MARK}parts/${id}/${parts.length}`, options);
    } catch (error) {
      dropParts(written);
      throw error;
    }
    dropParts(replaced);
  }

  /** Whether the phone can keep the text as it is; iOS may lose an empty one. */
  const fits = (parts: readonly string[]) => parts.length === 1 && !parts[0]?.startsWith(MARK);

  return {
    getItem,

    setItem(key: string, text: string): void {
      const parts = splitText(text);
      if (!fits(parts)) {
        setParts(key, parts);
        return;
      }
      const replaced = currentParts(entryName(key));
      phone.setItem(entryName(key), text, options);
      dropParts(replaced);
    },

    /**
     * The phone deletes only in its own time, and might then take a text that was stored after this
     * call. So the entry stays, and says that it is deleted.
     */
    deleteItem(key: string): void {
      const name = entryName(key);
      const replaced = currentParts(name);
      phone.setItem(name, DELETED, options);
      dropParts(replaced);
    },

    async getItemAsync(key: string): Promise<string | null> {
      const stored = await phone.getItemAsync(entryName(key), options);
      return stored?.startsWith(MARK) ? getItem(key) : stored;
    },

    async setItemAsync(key: string, text: string): Promise<void> {
      const parts = splitText(text);
      if (!fits(parts)) {
        setParts(key, parts);
        return;
      }
      const replaced = currentParts(entryName(key));
      await phone.setItemAsync(entryName(key), text, options);
      dropParts(replaced);
    },

    async deleteItemAsync(key: string): Promise<void> {
      const name = entryName(key);
      const replaced = currentParts(name);
      await phone.deleteItemAsync(name, options);
      await removeParts(replaced);
    },
  };
}
