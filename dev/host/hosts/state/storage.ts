/*
 * Works out what a host stores, in total by category and in rows for agents, chats and files.
 * Files come from two places: those attached to messages, read from the chats on each call, and
 * the others, which `#store` records here. `usage` narrows both to what the caller sees and asks
 * for, and passes them through `#listed`, which removes doubles and marks deleted files as
 * missing. Sizes of workspaces, runtimes and free space are constants; caches and logs shrink only
 * through `clear`.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  type AgentStorageRow,
  type ChatStorageRow,
  type ClearableStorageCategory,
  type GetStorageUsageInput,
  STORAGE_LIMITS,
  type StorageCategory,
  type StorageCategoryUsage,
  type StorageUsage,
  type StoredFileEntry,
} from '#/contracts/hosts/storage-usage';
import type { AgentChat } from '../../conversation/state/agent-chat';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { Refusal } from '../../refusal';
import { SAMPLE_FILES, sampleFile } from '../../sample/files';
import { OTHER_FILES } from '../../sample/storage';

const MIB = 1024 ** 2;
const FREE_BYTES = 44 * 1024 * MIB;
const WORKSPACE_BYTES = 180 * MIB;

/**
 * Takes one byte for each UTF-16 unit of the texts in `latest`.
 */
const textBytes = ({ conversation }: AgentChat) =>
  conversation.latest.reduce((sum, { text }) => sum + text.length, 0);

/** A missing file takes no room. */
const bytesOf = (files: readonly StoredFileEntry[]) =>
  files.reduce((sum, { size, status }) => sum + (status === 'missing' ? 0 : size), 0);

/** What a host keeps on its disk, by what it is, whose it is, and file by file. */
export class Storage {
  /** What people can throw away. */
  readonly #clearable = new Map<ClearableStorageCategory, number>([
    ['caches', 412 * MIB],
    ['logs', 36 * MIB],
  ]);
  /** Beside the files of messages. */
  readonly #others: StoredFileEntry[] = [];
  /** Missing files that nobody wants to see listed. */
  readonly #forgotten = new Set<string>();
  /**
   * Only a forced scan moves this time. The files are gathered anew on each call regardless.
   */
  #scannedAt = now();

  constructor(private readonly host: HostState) {
    for (const { name, agentId, isMissing, isKept } of OTHER_FILES[host.content.name] ?? []) {
      const id = this.#store(name, agentId, { deletable: !isKept });
      // Stored first and deleted afterwards, so that the entry stays in `#others` and is listed as
      // missing.
      if (isMissing) host.attachments.delete(id);
    }
  }

  /** So many files that agents have made, or one of them alone. */
  fill(count: number, agentId?: string): void {
    const { agents } = this.host;
    for (let number = 0; number < count; number++) {
      const name = SAMPLE_FILES[number % SAMPLE_FILES.length] ?? '';
      // Without a given agent the files go round: with two agents, three files belong to the
      // first, the second and the first again. On a host without agents they belong to nobody.
      const owner = agentId ?? agents[number % agents.length]?.id ?? null;
      this.#store(name, owner, { name: `${number + 1} ${name}` });
    }
  }

  #store(sample: string, agentId: string | null, members: Partial<StoredFileEntry>): string {
    const { attachments } = this.host;
    const file = attachments.add({ ...sampleFile(sample), ...members });
    attachments.attach([file.id]);
    // The members come last so that they win over the defaults, as `deletable` does for sample
    // files that are kept.
    this.#others.push({
      ...file,
      source: 'generated',
      agentId,
      conversation: null,
      messageId: null,
      createdAt: now(),
      status: 'available',
      deletable: true,
      ...members,
    });
    return file.id;
  }

  /** A message still names its file, which is missing then; deleted once more, that goes from the list too. */
  delete(fileId: string): void {
    const { attachments } = this.host;
    // Has to be read before the deletion below, or the first call would already forget a message's
    // file. Files in `#others` have no message that names them, so they leave the list on the
    // first call.
    const isMissing = attachments.isDeleted(fileId);
    if (isMissing || this.#others.some(({ id }) => id === fileId)) this.#forgotten.add(fileId);
    if (!isMissing) attachments.delete(fileId);
  }

  usage(
    { scope, agentId, conversationId, force }: GetStorageUsageInput,
    sees: (agentId: string) => boolean,
  ): StorageUsage {
    if (force) this.#scannedAt = now();
    const chats = this.host.chats.filter(
      ({ agent, conversation }) =>
        sees(agent.id) &&
        (!agentId || agent.id === agentId) &&
        (!conversationId || conversation.threadId === conversationId),
    );
    // The whole host may be empty, but a single agent or chat may not. One that the caller can't
    // see is refused in the same way as one that doesn't exist.
    if (scope !== 'host' && chats.length === 0)
      throw new Refusal(404, 'The host has nothing of this kind.');
    // The other files belong to no conversation, so they drop out when one is asked for. Files
    // without an owner are visible to everybody.
    const others = conversationId
      ? []
      : this.#others.filter((file) => file.agentId === null || sees(file.agentId));
    // Asking for one agent also drops the files without an owner.
    const ofScope = others.filter((file) => !agentId || file.agentId === agentId);
    const files = this.#listed([...ofScope, ...chats.flatMap((chat) => this.#filesOf(chat))]);
    // A file in the chats of two agents takes room for each of them.
    const rows = chats.map((chat) => {
      // Files without an owner match no agent, so they count in the breakdown but in no row.
      const own = others.filter((file) => file.agentId === chat.agent.id);
      return chatRow(chat, this.#listed([...own, ...this.#filesOf(chat)]));
    });
    // The breakdown counts all files, while the lists are cut to their limits; `truncated`
    // compares the lengths before the cut. An agent's row adds its workspace to that of its chat:
    // 20 MiB of texts and files become 200 MiB.
    return {
      scope,
      agentId: agentId ?? null,
      conversationId: conversationId ?? null,
      scannedAt: this.#scannedAt,
      freeBytes: FREE_BYTES,
      breakdown: this.#breakdown(files, chats, scope === 'host'),
      agents: [
        ...rows.map(({ agentId, bytes, fileCount }) => ({
          agentId,
          bytes: bytes + WORKSPACE_BYTES,
          fileCount,
          conversationCount: 1,
        })),
        ...this.#removedAgents(files),
      ],
      conversations: rows.slice(0, STORAGE_LIMITS.conversations),
      files: files.slice(0, STORAGE_LIMITS.files),
      truncated: files.length > STORAGE_LIMITS.files || rows.length > STORAGE_LIMITS.conversations,
    };
  }

  clear(category: ClearableStorageCategory): void {
    // The category stays in the map, so it is still reported, with 0 bytes.
    this.#clearable.set(category, 0);
  }

  #breakdown(
    files: readonly StoredFileEntry[],
    chats: readonly AgentChat[],
    isWholeHost: boolean,
  ): StorageCategoryUsage[] {
    const fixed = (category: StorageCategory, bytes: number) => ({
      category,
      bytes,
      removable: false,
    });
    const bytesFrom = (source: StoredFileEntry['source']) =>
      bytesOf(files.filter((file) => file.source === source));
    const ofAgents = [
      fixed('workspaces', chats.length * WORKSPACE_BYTES),
      fixed('attachments', bytesFrom('attachment')),
      fixed('generated', bytesFrom('generated')),
      fixed(
        'chats',
        chats.map(textBytes).reduce((sum, bytes) => sum + bytes, 0),
      ),
    ];
    // Runtimes, caches and logs belong to no single agent, so they appear only for the whole host.
    if (!isWholeHost) return ofAgents;
    const clearable = [...this.#clearable].map(([category, bytes]) => ({
      category,
      bytes,
      removable: true,
    }));
    return [...ofAgents, fixed('runtimes', 1310 * MIB), ...clearable];
  }

  /** Each once, also when several messages have it; the largest first. */
  #listed(entries: readonly StoredFileEntry[]): StoredFileEntry[] {
    // Of several entries with one id the last wins. In `usage` those of messages come after the
    // others and so take precedence.
    const byId = new Map(entries.map((entry) => [entry.id, entry]));
    return [...byId.values()]
      .filter(({ id }) => !this.#forgotten.has(id))
      .map((entry) => ({
        ...entry,
        status: this.host.attachments.isDeleted(entry.id) ? ('missing' as const) : entry.status,
      }))
      .sort((one, other) => other.size - one.size);
  }

  /** What they have left on the disk. */
  #removedAgents(files: readonly StoredFileEntry[]): AgentStorageRow[] {
    // Checked against all agents of the host and not just the visible ones, so that an agent
    // hidden from the caller isn't taken for a removed one.
    const known = new Set(this.host.agents.map(({ id }) => id));
    const removed = files.filter(({ agentId }) => agentId !== null && !known.has(agentId));
    return [...new Set(removed.map(({ agentId }) => agentId ?? ''))].map((agentId) => {
      const own = removed.filter((file) => file.agentId === agentId);
      // Two files of 10 and 20 bytes give one row with 30 bytes and 2 files. If the larger one is
      // missing, the row has 10 bytes but still 2 files.
      return { agentId, bytes: bytesOf(own), fileCount: own.length, conversationCount: 0 };
    });
  }

  #filesOf({ agent, conversation }: AgentChat): StoredFileEntry[] {
    const { threadId: id, latest } = conversation;
    // Whatever a user sent is an attachment, and what any other author sent counts as generated.
    // The message's id gets another name here, so that it doesn't overwrite the id of the file
    // when both are merged.
    const entryOf = ({ author, id: messageId, createdAt }: ConversationMessage) => ({
      source: author === 'user' ? ('attachment' as const) : ('generated' as const),
      agentId: agent.id,
      conversation: { id, title: agent.name },
      messageId,
      createdAt,
      deletable: true,
    });
    return latest.flatMap(({ attachments = [], ...message }) =>
      attachments.map((file) => ({
        ...file,
        ...entryOf(message),
        status: 'available' as const,
      })),
    );
  }
}

/**
 * Leaves the workspace out, which `usage` adds only to the agent's row. Missing files count in
 * `fileCount` but add no bytes.
 */
function chatRow(chat: AgentChat, own: readonly StoredFileEntry[]): ChatStorageRow {
  const { agent, conversation } = chat;
  return {
    id: conversation.threadId,
    title: agent.name,
    agentId: agent.id,
    bytes: textBytes(chat) + bytesOf(own),
    fileCount: own.length,
    messageCount: conversation.latest.length,
  };
}
