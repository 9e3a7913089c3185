import { parseJson } from '#/contracts/values/parse-json';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { createJsonFile } from '#/shared/lib/json-file';
import type { OutboxMessage } from './outbox-types';
import { decodePersistedOutbox } from './persisted-outbox';

/**
 * What is sent before the saved outbox can be read: in a browser, the page before this one may take seconds to let go
 * of it. Each run of the app has a file of its own for that.
 */
export function createEarlyMessages(folder: string) {
  const own = createJsonFile(folder, random.uuid());
  /** Not the whole folder: another tab may have just written there. */
  const known = new Set([own.address]);

  return {
    save: own.save,

    /** What earlier runs have left, in the order of writing. */
    read(): OutboxMessage[] {
      if (!files.exists(folder)) return [];
      const others = files.list(folder).filter(({ address }) => address !== own.address);
      const saved = others.flatMap(({ address }) => {
        known.add(address);
        const { messages } = decodePersistedOutbox(parseJson(files.readText(address)));
        return messages.map((message) => [message.clientMessageId, message] as const);
      });
      // One stands there twice if the app ended while it was being written.
      return [...new Map(saved).values()].sort(
        (one, other) => Date.parse(one.createdAt) - Date.parse(other.createdAt),
      );
    },

    /** The outbox has them all. */
    forget(): void {
      for (const address of known) files.delete(address);
      known.clear();
    },
  };
}
