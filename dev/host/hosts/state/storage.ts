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
import { LEFT_BEHIND } from '../../sample/storage';

const MIB = 1024 ** 2;
const FREE_BYTES = 44 * 1024 * MIB;
const WORKSPACE_BYTES = 180 * MIB;

const total = (sizes: readonly { bytes: number }[]) =>
  sizes.reduce((sum, { bytes }) => sum + bytes, 0);

/** What a host keeps on its disk, by what it is, whose it is, and file by file. */
export class Storage {
  /** What people can throw away. */
  readonly #clearable = new Map<ClearableStorageCategory, number>([
    ['caches', 412 * MIB],
    ['logs', 36 * MIB],
  ]);
  /** Beside the files of messages. */
  readonly #others: StoredFileEntry[] = [];
  #scannedAt = now();

  constructor(private readonly host: HostState) {
    const left = LEFT_BEHIND.get(host.content.name);
    for (const name of left?.files ?? []) this.#store(name, left?.agentId ?? null);
  }

  /** So many files that agents have made. */
  fill(count: number): void {
    const { agents } = this.host;
    for (let number = 0; number < count; number++) {
      const name = SAMPLE_FILES[number % SAMPLE_FILES.length] ?? '';
      this.#store(name, agents[number % agents.length]?.id ?? null, `${number + 1} ${name}`);
    }
  }

  #store(sample: string, agentId: string | null, name = sample): void {
    const { attachments } = this.host;
    const { id } = attachments.add({ ...sampleFile(sample), name });
    const [file] = attachments.attach([id]);
    if (!file) return;
    this.#others.push({
      ...file,
      source: 'workspace',
      agentId,
      conversation: null,
      messageId: null,
      createdAt: now(),
      status: 'available',
      deletable: true,
    });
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
    if (chats.length === 0) throw new Refusal(404, 'The host has nothing of this kind.');
    const others = conversationId ? [] : this.#others.filter((file) => this.#isThere(file, sees));
    const ofScope = others.filter((file) => !agentId || file.agentId === agentId);
    const files = [...ofScope, ...chats.flatMap((chat) => this.#filesOf(chat))].sort(
      (one, other) => other.size - one.size,
    );
    const rows = chats.map((chat) => chatRow(chat, files));
    return {
      scope,
      agentId: agentId ?? null,
      conversationId: conversationId ?? null,
      scannedAt: this.#scannedAt,
      freeBytes: FREE_BYTES,
      breakdown: this.#breakdown(files, rows, scope === 'host'),
      agents: [
        ...rows.map(({ agentId, bytes, fileCount }) => ({
          agentId,
          bytes: bytes + WORKSPACE_BYTES,
          fileCount,
          conversationCount: 1,
        })),
        ...this.#removedAgents(ofScope),
      ],
      conversations: rows.slice(0, STORAGE_LIMITS.conversations),
      files: files.slice(0, STORAGE_LIMITS.files),
      truncated: files.length > STORAGE_LIMITS.files || rows.length > STORAGE_LIMITS.conversations,
    };
  }

  clear(category: ClearableStorageCategory): void {
    this.#clearable.set(category, 0);
  }

  #breakdown(
    files: readonly StoredFileEntry[],
    rows: readonly ChatStorageRow[],
    isWholeHost: boolean,
  ): StorageCategoryUsage[] {
    const fixed = (category: StorageCategory, bytes: number) => ({
      category,
      bytes,
      removable: false,
    });
    const bytesFrom = (source: StoredFileEntry['source']) =>
      files.reduce((sum, file) => sum + (file.source === source ? file.size : 0), 0);
    const attachments = bytesFrom('attachment');
    const generated = bytesFrom('generated');
    const ofAgents = [
      fixed('workspaces', rows.length * WORKSPACE_BYTES),
      fixed('attachments', attachments),
      fixed('generated', generated),
      fixed('chats', total(rows) - attachments - generated),
    ];
    if (!isWholeHost) return ofAgents;
    const clearable = [...this.#clearable].map(([category, bytes]) => ({
      category,
      bytes,
      removable: true,
    }));
    return [...ofAgents, fixed('runtimes', 1310 * MIB), ...clearable];
  }

  #isThere({ id, agentId }: StoredFileEntry, sees: (agentId: string) => boolean): boolean {
    return !this.host.attachments.isDeleted(id) && (agentId === null || sees(agentId));
  }

  /** What they have left on the disk. */
  #removedAgents(files: readonly StoredFileEntry[]): AgentStorageRow[] {
    const known = new Set(this.host.agents.map(({ id }) => id));
    const removed = files.filter(({ agentId }) => agentId !== null && !known.has(agentId));
    return [...new Set(removed.map(({ agentId }) => agentId ?? ''))].map((agentId) => {
      const own = removed.filter((file) => file.agentId === agentId);
      const bytes = own.reduce((sum, { size }) => sum + size, 0);
      return { agentId, bytes, fileCount: own.length, conversationCount: 0 };
    });
  }

  #filesOf({ agent, conversation }: AgentChat): StoredFileEntry[] {
    const { threadId: id, latest } = conversation;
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
        status: this.host.attachments.isDeleted(file.id) ? 'missing' : 'available',
      })),
    );
  }
}

function chatRow(
  { agent, conversation }: AgentChat,
  files: readonly StoredFileEntry[],
): ChatStorageRow {
  const own = files.filter(({ agentId }) => agentId === agent.id);
  const text = conversation.latest.reduce((sum, message) => sum + message.text.length, 0);
  return {
    id: conversation.threadId,
    title: agent.name,
    agentId: agent.id,
    bytes: text + own.reduce((sum, { size }) => sum + size, 0),
    fileCount: own.length,
    messageCount: conversation.latest.length,
  };
}
