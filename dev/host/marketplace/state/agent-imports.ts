/*
 * Takes an uploaded archive, offers a preview under a random token, and then applies or discards
 * it once. Of the upload only the first bytes are checked before it is deleted; the preview and
 * the imported agents come from the sample archive. Between the calls nothing but the token is
 * kept.
 */
import { randomUUID } from 'node:crypto';
import { closeSync, openSync, readSync, rmSync } from 'node:fs';
import type {
  AgentImportPreview,
  ApplyAgentImportInput,
  RemoteAgentImportResult,
} from '#/contracts/marketplace/agent-import';
import { newAgent } from '../../agents/state/new-agent';
import { Channels } from '../../channels/state/channels';
import type { StoredFile } from '../../connection/incoming-files';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { Refusal } from '../../refusal';
import { ARCHIVE } from '../../sample/import-archive';

const ZIP_MAGIC = 'PK\u0003\u0004';

/** Archives of other agent apps, from their upload until a person has decided. */
export class AgentImports {
  readonly #staged = new Set<string>();

  constructor(private readonly host: HostState) {}

  /** How many archives wait for somebody to decide. */
  get waiting(): number {
    return this.#staged.size;
  }

  stage(file: StoredFile | null): AgentImportPreview {
    // The check opens the file, so it has to come before the removal below.
    if (!file || !isArchive(file)) throw new Refusal(400, 'Choose an archive of exported agents.');
    rmSync(file.path, { force: true });
    const token = randomUUID();
    this.#staged.add(token);
    // Taken names are only reported in the preview. apply does not turn down an agent for its
    // name.
    const names = new Set(this.host.agents.map(({ name }) => name));
    return {
      token,
      sourceApp: ARCHIVE.sourceApp,
      exportedAt: now(),
      agents: ARCHIVE.agents.map(({ problem, ...agent }) => ({
        ...agent,
        avatarUrl: null,
        nameExists: names.has(agent.name),
      })),
      channels: ARCHIVE.channels,
      warnings: ARCHIVE.warnings,
    };
  }

  apply({ token, keys, channelKeys }: ApplyAgentImportInput): RemoteAgentImportResult {
    // Uses up the token first, which also refuses an unknown one. The same archive can therefore
    // not be applied twice.
    this.discard(token);
    const chosen = ARCHIVE.agents.filter(({ key }) => keys.includes(key));
    // From the key in the archive to the id of the new agent. Agents with a problem get no entry,
    // and the result and the channels below depend on that.
    const ids = new Map<string, string>();
    for (const { key, name, title, description, problem } of chosen) {
      if (problem) continue;
      const { agent } = this.host.addAgent(newAgent({ name, title, description }), [
        'Hello again! I have unpacked everything.',
      ]);
      ids.set(key, agent.id);
    }
    const channels = ARCHIVE.channels.filter(({ key }) => channelKeys.includes(key));
    // A channel needs all its members. If it lists a and b, and b was not chosen or has a problem,
    // the channel is skipped with a reason.
    const isComplete = (channel: (typeof channels)[number]) =>
      channel.memberKeys.every((key) => ids.has(key));
    return {
      agents: chosen.flatMap(({ key, name }) => {
        const agentId = ids.get(key);
        return agentId ? { agentId, name } : [];
      }),
      skipped: chosen.flatMap(({ key, name, problem: reason }) =>
        reason ? { key, name, reason } : [],
      ),
      channels: channels.filter(isComplete).map(({ name, title, memberKeys, leadKey }) => {
        // Only complete channels get here, so each key has an id and the empty string merely
        // satisfies the type.
        const members = memberKeys.map((key) => ({ agentId: ids.get(key) ?? '' }));
        // A channel without a lead, or with one that was not imported, is created with null.
        const leadAgentId = ids.get(leadKey ?? '') ?? null;
        return this.host
          .of(Channels)
          .create({ name, title, instructions: '', members, leadAgentId });
      }),
      skippedChannels: channels
        .filter((channel) => !isComplete(channel))
        .map(({ key, name }) => ({ key, name, reason: 'Not all of its agents were imported.' })),
      warnings: ARCHIVE.warnings,
    };
  }

  discard(token: string): void {
    if (!this.#staged.delete(token)) throw new Refusal(404, 'The archive is no longer there.');
  }
}

function isArchive({ path }: StoredFile): boolean {
  // The buffer starts with zeros, so a file shorter than the four bytes cannot match.
  const head = Buffer.alloc(ZIP_MAGIC.length);
  const file = openSync(path, 'r');
  readSync(file, head);
  closeSync(file);
  // latin1 turns each byte into exactly one character, which makes the comparison exact.
  return head.toString('latin1') === ZIP_MAGIC;
}
