/*
 * Carries agents between hosts in a zip with one JSON file. `export` writes it from the host's
 * present state. `stage` reads and checks such a file, keeps its content in memory under a random
 * token and answers with a preview, and `apply` or `discard` then uses up that token. Messages,
 * descriptions and models travel themselves, while skills, routines, memories and files travel
 * only as counts. Imported agents are made anew on the receiving host.
 */
import { randomUUID } from 'node:crypto';
import { rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import {
  type ConversationMessage,
  isConversationMessage,
} from '#/contracts/conversation/conversation-messages';
import type {
  ApplyInstanceTransferInput,
  ExportInstanceInput,
  InstanceTransferPreview,
  InstanceTransferSummary,
  RemoteInstanceTransferResult,
  TransferAgent,
} from '#/contracts/hosts/instance-transfer';
import { isAgentProvider } from '#/contracts/providers/agent-providers';
import { parseJson } from '#/contracts/values/parse-json';
import { integerFrom, listOf, nullableOf, recordGuard } from '#/contracts/values/record-guard';
import { isBoolean, isIdentifier, isString } from '#/contracts/values/value-guards';
import { AgentMemories } from '../../agents/state/agent-memories';
import { newAgent } from '../../agents/state/new-agent';
import { readArchive, writeArchive } from '../../archive';
import { Routines } from '../../automation/state/routines';
import type { StoredFile } from '../../connection/incoming-files';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { HostSettings } from './host-settings';
import { HostUpdates } from './host-updates';

const CONTENT_FILE = 'host.json';
const WARNINGS = ['Passwords and sign-ins are not part of an export.'];

/**
 * What the preview shows of an agent, and what `apply` needs to make it again.
 */
type ArchivedAgent = Omit<TransferAgent, 'avatarUrl' | 'avatarHue'> &
  Pick<AgentSummary, 'description' | 'model'> & {
    /** The other host may know one that this one doesn't. */
    provider: string;
    messages: ConversationMessage[];
  };

/**
 * The JSON inside the zip. `export` writes it and `isArchive` checks it, so a new field concerns
 * both.
 */
type Archive = {
  appVersion: string;
  exportedAt: string;
  timezone: string | null;
  hasSettings: boolean;
  agents: ArchivedAgent[];
};

/** Agents and settings that move from one host to another, in a file that a person carries. */
export class InstanceTransfer {
  /**
   * Archives by token. Each stays until it is applied or discarded.
   */
  readonly #staged = new Map<string, Archive>();
  /** The name of an agent that can't be imported, as if it needed what this host does not have. */
  unfit: string | null = null;

  constructor(private readonly host: HostState) {}

  /** How many archives wait for somebody to decide. */
  get waiting(): number {
    return this.#staged.size;
  }

  get summary(): InstanceTransferSummary {
    return { agents: this.host.agents.map((agent) => this.#contentsOf(agent)) };
  }

  export({ agentIds, includeFiles, includeSettings }: ExportInstanceInput): StoredFile {
    const agents = agentIds.map((agentId): ArchivedAgent => {
      const { agent, conversation } = this.host.chat(agentId);
      const { description, provider, model } = agent;
      const contents = this.#contentsOf(agent);
      // Spread after `contents`, so that the zeros win over the real counts when files are not
      // wanted.
      const files = includeFiles ? {} : { fileCount: 0, fileBytes: 0 };
      // Messages are always written. Whether they become chats is decided in `apply`, by
      // `includeChats`.
      const messages = [...conversation.latest];
      return { ...contents, ...files, description, provider, model, messages };
    });
    const archive: Archive = {
      appVersion: this.host.of(HostUpdates).status.currentVersion,
      exportedAt: now(),
      timezone: this.host.of(HostSettings).time.timezone,
      hasSettings: includeSettings,
      agents,
    };
    const name = `${this.host.content.name}-${now().slice(0, 10)}.zip`;
    // The random file name keeps two exports of the same day apart on disk, although people see
    // the same name for both.
    const path = join(this.host.folder, `${randomUUID()}.zip`);
    writeArchive(path, CONTENT_FILE, Buffer.from(JSON.stringify(archive)));
    return { path, name, mimeType: 'application/zip', size: statSync(path).size };
  }

  stage(file: StoredFile | null): InstanceTransferPreview {
    const content = file && readArchive(file.path, CONTENT_FILE);
    // Goes before the check, so that a file refused below does not stay on disk either.
    if (file) rmSync(file.path, { force: true });
    const archive = content && parseJson(content.toString());
    // Without a file, `archive` is null here and is refused like content of the wrong shape.
    if (!isArchive(archive)) throw new Refusal(400, 'Choose the export of a server.');
    const token = randomUUID();
    this.#staged.set(token, archive);
    // A name that is already taken is only pointed out in the preview. `apply` does not leave such
    // an agent out.
    const names = new Set(this.host.agents.map(({ name }) => name));
    const { appVersion, exportedAt, hasSettings, agents } = archive;
    return {
      token,
      appVersion,
      exportedAt,
      agents: agents.map((agent) => ({
        ...agent,
        key: agent.id,
        avatarUrl: null,
        nameExists: names.has(agent.name),
      })),
      hasSettings,
      warnings: WARNINGS,
    };
  }

  apply({
    token,
    keys,
    includeSettings,
    includeChats = false,
  }: ApplyInstanceTransferInput): RemoteInstanceTransferResult {
    const archive = existing(this.#staged.get(token), 'The archive is no longer there.');
    // The token is used up before anything changes on the host, so an archive can't be applied
    // twice.
    this.discard(token);
    // Comes before the agents, so a time zone that this host refuses ends the import before any
    // agent is added. Null makes the host follow its computer.
    if (includeSettings) this.host.of(HostSettings).setTimezone(archive.timezone);
    // The keys are the agents' ids in the archive, as the preview gave them out. A key that
    // matches none is ignored.
    const asked = archive.agents.filter(({ id }) => keys.includes(id));
    const chosen = asked.filter(
      ({ provider, name }) => isAgentProvider(provider) && name !== this.unfit,
    );
    const agents = chosen.map(({ name, title, description, provider, model, messages }) => {
      // Every chosen agent has passed this check already. It is repeated to narrow `provider` from
      // any string to a known one.
      const runtime = isAgentProvider(provider) && { provider, model };
      const agent = newAgent({ name, title, description, ...runtime });
      const chat = this.host.addAgent(agent, ['I have arrived. Where were we?']);
      if (includeChats) {
        // The ids that the other host gave to the message and its turn are left out of what the
        // new chat gets.
        for (const { id: _, turnId: __, ...line } of messages) chat.add(line);
        chat.publish();
      }
      return { agentId: agent.id, name };
    });
    // Counts only the chats of imported agents, not those of skipped ones.
    const messages = chosen.flatMap((agent) => agent.messages);
    return {
      agents,
      skipped: asked
        .filter((agent) => !chosen.includes(agent))
        .map(({ id: key, name }) => ({
          key,
          name,
          reason: 'The server does not know the provider of this agent.',
        })),
      signIn: this.#signedOut(chosen.map(({ provider }) => provider)),
      warnings: WARNINGS,
      ...(includeChats && {
        chats: {
          threads: chosen.length,
          messages: messages.length,
          attachments: messages.flatMap(({ attachments = [] }) => attachments).length,
          failed: [],
        },
      }),
    };
  }

  discard(token: string): void {
    if (!this.#staged.delete(token)) throw new Refusal(404, 'The archive is no longer there.');
  }

  #contentsOf({ id, name, title, avatarSeed, avatarHue }: AgentSummary): TransferAgent {
    const { skills, conversation } = this.host.chat(id);
    // Files are the attachments of the latest messages, so one that is attached twice counts
    // twice.
    const files = conversation.latest.flatMap(({ attachments = [] }) => attachments);
    return {
      id,
      name,
      title,
      avatarSeed,
      avatarHue,
      avatarUrl: null,
      skillCount: skills.length,
      routineCount: this.host.of(Routines).of({ kind: 'agent', id }).length,
      memoryCount: this.host.of(AgentMemories).of(id).length,
      fileCount: files.length,
      fileBytes: files.reduce((sum, { size }) => sum + size, 0),
    };
  }

  /** The providers that these agents need, and the host can't use yet. */
  #signedOut(needed: readonly string[]) {
    // Without a list of providers in the status, none counts as available, and every known one
    // that is needed is named.
    const { providers = [] } = this.host.content.status;
    const available = new Set(
      providers.filter(({ state }) => state === 'available').map(({ id }) => id),
    );
    // The set names a provider once, however many agents need it. If two agents need one that is
    // signed out and a third needs an available one, the answer has a single entry.
    return [...new Set(needed)].filter(isAgentProvider).filter((id) => !available.has(id));
  }
}

const count = integerFrom(0);

/**
 * `export` does not write the four counts in the second object, so its archives have to pass
 * without them.
 */
const isArchivedAgent = recordGuard<ArchivedAgent>(
  {
    id: isIdentifier,
    name: isString,
    title: isString,
    description: isString,
    provider: isString,
    model: isString,
    avatarSeed: isString,
    skillCount: count,
    routineCount: count,
    memoryCount: count,
    fileCount: count,
    fileBytes: count,
    messages: listOf(isConversationMessage),
  },
  { threadCount: count, messageCount: count, chatFileCount: count, chatFileBytes: count },
);

/** Anybody can write such a file. */
const isArchive = recordGuard<Archive>({
  appVersion: isString,
  exportedAt: isString,
  timezone: nullableOf(isString),
  hasSettings: isBoolean,
  agents: listOf(isArchivedAgent),
});
