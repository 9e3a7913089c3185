import {
  type ConversationMessage,
  type ConversationPage,
  isConversationPage,
} from '#/contracts/conversation/conversation-messages';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { Database, DatabaseValue } from '#/platform/database';
import type { ConversationWindow } from '../workspace-types';
import { tryCacheDatabase } from './cache-database';
import { WriteBehind } from './write-behind';

/** The latest messages of each conversation. */
export const CACHED_MESSAGES = 50;
export const WRITE_DELAY_MS = 500;

/** What is to become of an agent's stored conversation: null deletes it. */
type Change = { serverId: string; agentId: string; window: ConversationWindow | null };

/** The messages that an agent has in the database. They are never changed in place. */
type Stored = { threadId: string | null; messages: readonly ConversationMessage[] };

const AGENT_ROWS = 'WHERE server_id = ? AND agent_id = ?';

/** Keeps the latest part of each agent's conversation, for its chat to show before the server answers. */
export class MessageCache {
  readonly #changes = new Map<string, Change>();
  /** By the database, since another one knows nothing of them, and agent. */
  #stored = new WeakMap<Database, Map<string, Stored>>();
  readonly #writing = new WriteBehind(WRITE_DELAY_MS, () => this.flush());

  /** Cheap enough for every change of a window: only the last one within the delay is written. */
  write(serverId: string, window: ConversationWindow): void {
    this.#change({ serverId, agentId: window.agentId, window });
  }

  read(serverId: string, agentId: string): ConversationPage | null {
    const change = this.#changes.get(changeKey(serverId, agentId));
    return change
      ? change.window
      : tryCacheDatabase((database) => readPage(database, serverId, agentId));
  }

  purgeAgent(serverId: string, agentId: string): void {
    this.#change({ serverId, agentId, window: null });
  }

  purgeServer(serverId: string): void {
    for (const [key, change] of this.#changes) {
      if (change.serverId === serverId) this.#changes.delete(key);
    }
    this.#stored = new WeakMap();
    tryCacheDatabase((database) =>
      database.transaction(() => {
        for (const table of ['messages', 'conversation_meta']) {
          database.run(`DELETE FROM ${table} WHERE server_id = ?`, [serverId]);
        }
      }),
    );
  }

  flush(): void {
    const changes = [...this.#changes];
    this.discardPending();
    if (changes.length === 0) return;
    tryCacheDatabase((database) => {
      const before = this.#stored.get(database);
      // Should the transaction fail, all is written again.
      this.#stored.delete(database);
      const stored = new Map(before);
      database.transaction(() => {
        for (const [key, change] of changes) {
          const now = applyChange(database, change, stored.get(key));
          if (now) stored.set(key, now);
          else stored.delete(key);
        }
      });
      this.#stored.set(database, stored);
    });
  }

  discardPending(): void {
    this.#writing.cancel();
    this.#changes.clear();
  }

  #change(change: Change): void {
    this.#changes.set(changeKey(change.serverId, change.agentId), change);
    this.#writing.plan();
  }
}

export const messageCache = new MessageCache();

const changeKey = (serverId: string, agentId: string) => JSON.stringify([serverId, agentId]);

/** Gives what the agent then has. A reply that is being written changes a single row. */
function applyChange(
  database: Database,
  { serverId, agentId, window }: Change,
  before: Stored | undefined,
): Stored | null {
  const agent = [serverId, agentId];
  database.run(`DELETE FROM conversation_meta ${AGENT_ROWS}`, agent);
  const isContinued = before !== undefined && before.threadId === window?.threadId;
  if (!isContinued) database.run(`DELETE FROM messages ${AGENT_ROWS}`, agent);
  if (window === null) return null;

  const { threadId, revision } = window;
  const messages = window.messages.slice(-CACHED_MESSAGES);
  const row = [...agent, threadId ?? ''];
  database.run('INSERT INTO conversation_meta VALUES (?, ?, ?, ?, ?, ?)', [
    ...row,
    revision,
    Date.now(),
    JSON.stringify(pageWithoutMessages(window, messages)),
  ]);
  const known = new Set(isContinued ? before.messages : []);
  const ids = new Set(messages.map(({ id }) => id));
  for (const { id } of known) {
    if (ids.has(id)) continue;
    database.run(`DELETE FROM messages ${AGENT_ROWS} AND message_id = ?`, [...agent, id]);
  }
  const changed = messages.filter((message) => !known.has(message));
  if (changed.length > 0) {
    // One statement: on a phone, each call costs more than a row.
    database.run(
      `INSERT OR REPLACE INTO messages VALUES ${changed.map(() => '(?, ?, ?, ?, ?, ?, ?)').join()}`,
      changed.flatMap((message): DatabaseValue[] => [
        ...row,
        message.id,
        message.createdAt,
        revision,
        JSON.stringify(message),
      ]),
    );
  }
  return { threadId, messages };
}

/** The page around the messages. Their ids stand in for them: times don't tell their order. */
function pageWithoutMessages(
  window: ConversationWindow,
  kept: readonly ConversationMessage[],
): Record<string, unknown> {
  const { agentId, threadId, activeTurnId, revision, readState, references, pageInfo } = window;
  const referred = kept.flatMap(({ replyToMessageId, exchange }) => [
    replyToMessageId,
    exchange?.replyToMessageId,
  ]);
  return {
    agentId,
    threadId,
    activeTurnId,
    revision,
    readState,
    // Those of a long chat would be many times as large as what is kept of it.
    references: Object.fromEntries(
      referred.flatMap((id) => {
        const reference = id ? references[id] : undefined;
        return reference ? [[reference.id, reference]] : [];
      }),
    ),
    // A cursor belongs to the first message that the server sent, and not to the first one kept.
    pageInfo: {
      hasOlder: pageInfo.hasOlder || kept.length < window.messages.length,
      olderCursor: null,
    },
    messages: kept.map(({ id }) => id),
  };
}

function readPage(database: Database, serverId: string, agentId: string): ConversationPage | null {
  const agent = [serverId, agentId];
  const meta = database.first<{ json: string }>(
    `SELECT json FROM conversation_meta ${AGENT_ROWS}`,
    agent,
  );
  const page: unknown = meta && JSON.parse(meta.json);
  if (!isDynamicRecord(page) || !Array.isArray(page.messages)) return null;
  const rows = database.all<{ message_id: string; json: string }>(
    `SELECT message_id, json FROM messages ${AGENT_ROWS}`,
    agent,
  );
  const messages = new Map(rows.map(({ message_id, json }) => [message_id, JSON.parse(json)]));
  const whole = { ...page, messages: page.messages.map((id) => messages.get(id)) };
  // What an earlier version of the app has stored may lack what this one needs.
  return isConversationPage(whole) ? whole : null;
}
