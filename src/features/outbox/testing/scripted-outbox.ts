/*
 * Plays a phone and a server around an `OutboxStore`, so that a test can cut a run off at a chosen
 * point. Disk changes come in through spies on `files`, requests through the workspace handed to
 * `deliverOutboxMessage`. Both spend from one count of steps; once it is used up, disk changes
 * throw and requests stay open for good. A test sets `disk`, `now` and `outcomeOf`, calls `start`,
 * waits with `calm` and may start again on the same instance: the disk, `arrived`, `drafts` and
 * the receipts outlive a run.
 */
import { vi } from 'vitest';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { describeFile, writeComposerText } from '#/features/files/model/composer-files';
import { referencedError } from '#/features/workspace/api/send-team-request';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { TransportError } from '#/team-client/links/transport-error';
import { type DeliveryWorkspace, deliverOutboxMessage } from '../api/deliver-outbox-message';
import { createOutboxFiles } from '../model/outbox-files';
import { OutboxStore } from '../model/outbox-store';
import type { OutboxDraft, OutboxMessage, OutboxTarget } from '../model/outbox-types';

/**
 * Neither a result nor an error, so nothing after the `await` runs, as in an app that is gone.
 */
const never = () => new Promise<never>(() => {});
export const aMoment = () => new Promise<void>((resolve) => setImmediate(resolve));

/**
 * Taken before the spies are set, which call these: through `files` they would call themselves.
 */
const real = { ...files };

const HOST = 'studio';
const BLOCK_BYTES = 4096;
const HOST_MEMORY_MS = 12 * 3_600_000;
export const ONLINE: ReadonlySet<string> = new Set([HOST]);
export const mira: OutboxTarget = { kind: 'agent', serverId: HOST, agentId: 'mira' };
/**
 * Has no `kind` and no `timesSaid`, so it is not yet an `OutboxTarget`.
 */
export const thread = { serverId: HOST, agentId: 'mira', taskId: 'seating' };

const attachmentOf = (id: string): AttachmentSummary => ({
  id,
  name: id,
  size: 1,
  kind: 'file',
  mimeType: 'text/plain',
  previewKind: 'none',
  previewUrl: null,
});

/** How a request ends, if it does. After a "lost" or "late" one, the server has done what it asked for. */
export type Outcome = 'answered' | 'refused' | 'unsent' | 'lost' | 'late' | 'pending';

/**
 * "unsent" and "lost" share the code "disconnected" and differ only in the `unsent` flag;
 * "refused" has a status besides, and "late" is the one with "timeout".
 */
const failure = (outcome: Outcome) => {
  const status = outcome === 'refused' ? 400 : null;
  const code = outcome === 'late' ? 'timeout' : 'disconnected';
  const cause = new TransportError(code, '', { status, unsent: outcome === 'unsent' });
  return referencedError(`The request was ${outcome}.`, null, cause);
};

/**
 * For tests: a phone whose app can end after every single thing that it changes on the disk or asks of
 * the server, and be started again; and a server, which may not recognise a message that comes twice.
 */
export class ScriptedOutbox {
  /** What the server has, in its order. */
  readonly arrived: string[] = [];
  readonly drafts = new Set<string>();
  /** "full": files can still be deleted, and can grow to the end of their last block. */
  disk: 'well' | 'full' | 'broken' = 'well';
  now = Date.parse('2030-01-01');
  outcomeOf: (request: 'upload' | 'send') => Outcome = () => 'answered';
  #stepsLeft = Number.POSITIVE_INFINITY;
  /**
   * Stays the same over all starts of an instance, so that a new run finds what the last one
   * saved.
   */
  readonly accountKey = `https://account.example:${random.uuid()}`;
  readonly #receipts = new Map<string, { id: string; at: number }>();

  constructor(private readonly recognisesRepeats: boolean) {
    for (const folder of [files.documents, files.cache]) {
      for (const { address } of real.list(folder)) real.delete(address);
    }
    this.#watchDisk();
  }

  /** Starts the app, with its server online. What an earlier run of it was doing has ended. */
  async start(steps = Number.POSITIVE_INFINITY): Promise<OutboxStore> {
    const store = await this.open(steps);
    await store.load();
    store.setOnline(ONLINE);
    return store;
  }

  /** The same before it has read what is saved. */
  async open(steps = Number.POSITIVE_INFINITY): Promise<OutboxStore> {
    // With no steps left, the earlier run can't change anything more. The wait lets what is under
    // way run into that; without it, the old run could spend the steps of the new one.
    this.endAfter(0);
    await this.whenQuiet();
    this.endAfter(steps);
    const store = new OutboxStore({
      storage: createOutboxFiles(this.accountKey),
      deliver: (message, delivery) =>
        deliverOutboxMessage(() => this.#workspace as DeliveryWorkspace, message, delivery),
      describeError: String,
      randomId: random.uuid,
      now: () => this.now,
    });
    // As a chat does with what it shows.
    store.subscribe(() => {
      const sent = store.snapshot().messages.filter(({ state }) => state === 'sent');
      // Settles after the store has finished telling its subscribers, not in the middle of it. An
      // id may be passed again if another change comes first.
      if (sent.length > 0) queueMicrotask(() => store.settle(sent.map(idOf)));
    });
    return store;
  }

  endAfter(steps: number): void {
    this.#stepsLeft = steps;
  }

  get hasEnded(): boolean {
    return this.#stepsLeft <= 0;
  }

  /** Until nothing moves any more. */
  async calm(store: OutboxStore): Promise<readonly OutboxMessage[]> {
    const isMoving = () => store.snapshot().messages.some(({ state }) => state === 'sending');
    // In an ended app a message may stay "sending" for good, so the loop has to look at `hasEnded`
    // too.
    while (isMoving() && !this.hasEnded) await aMoment();
    await this.whenQuiet();
    return store.snapshot().messages;
  }

  async draft(text: string, fileNames: readonly string[] = []): Promise<OutboxDraft> {
    const { disk } = this;
    // Preparing a draft is not what a test of a full or broken disk is about, so the disk works
    // until the files are written.
    this.disk = 'well';
    const attachments = fileNames.map(async (name) => {
      const uri = await writeComposerText(name, name);
      return describeFile(uri, { id: name, name, mimeType: 'text/plain' });
    });
    const draft = { text, replyToMessageId: null, files: await Promise.all(attachments) };
    this.disk = disk;
    return draft;
  }

  /** Long enough for all that does not wait for something else. */
  async whenQuiet(): Promise<void> {
    for (let turn = 0; turn < 20; turn += 1) await aMoment();
  }

  /** Runs what has an effect outside the app's memory, unless the app has ended. */
  #step<Result>(action: () => Result): Result {
    if (this.hasEnded) throw new Error('The app has ended.');
    this.#stepsLeft -= 1;
    return action();
  }

  /**
   * The server acts before the app hears of it. With one step left, a message is stored, the count
   * falls to 0 and the answer never comes: the next run has to cope with that. An outcome without
   * effect, such as "refused", costs a step as well.
   */
  async #request<Result>(kind: 'upload' | 'send', action: () => Result): Promise<Result> {
    if (this.hasEnded) return never();
    const outcome = this.outcomeOf(kind);
    const isDone = ['answered', 'lost', 'late'].includes(outcome);
    const result = this.#step(() => (isDone ? action() : undefined));
    await aMoment();
    if (this.hasEnded || outcome === 'pending') return never();
    if (outcome !== 'answered') throw failure(outcome);
    return result as Result;
  }

  /**
   * Holds just these members behind a cast, so a delivery that calls another one fails only when
   * it runs.
   */
  readonly #workspace: Pick<
    DeliveryWorkspace,
    | 'canRetryMessage'
    | 'serverCapabilities'
    | 'uploadAttachment'
    | 'discardAttachment'
    | 'sendMessage'
    | 'sendAgentTaskMessage'
    | 'startAgentTask'
  > = {
    canRetryMessage: () => this.recognisesRepeats,
    serverCapabilities: () => [],
    uploadAttachment: (_agentId, { name }) =>
      this.#request('upload', () => {
        // The name serves as the draft's id, so two files of the same name are one draft here.
        this.drafts.add(name);
        return attachmentOf(name);
      }),
    discardAttachment: (_agentId, draftId) =>
      this.#request('upload', () => {
        this.drafts.delete(draftId);
      }),
    sendMessage: (_agentId, text, draftIds, _replyTo, _serverId, clientMessageId) =>
      this.#store(text, draftIds, clientMessageId),
    sendAgentTaskMessage: async ({ text, attachmentDraftIds, clientMessageId }) => {
      // A thread always tells the id, which not every server looks at.
      const id = this.recognisesRepeats ? clientMessageId : undefined;
      return { messageId: await this.#store(text, attachmentDraftIds, id), deliveries: [] };
    },
    startAgentTask: async ({ text, clientMessageId }) =>
      ({ id: await this.#store(text, [], clientMessageId) }) as AgentTask,
  };

  #store(
    text: string,
    draftIds: readonly string[] = [],
    clientMessageId?: string,
  ): Promise<string> {
    return this.#request('send', () => {
      // Looks for a repeat before it looks at the drafts: a known message gets its first id again,
      // even where its drafts are gone.
      const known = this.#receipts.get(clientMessageId ?? '');
      // After exactly 12 hours the id is forgotten, and the same message arrives a second time.
      if (known && this.now - known.at < HOST_MEMORY_MS) return known.id;
      const missing = draftIds.filter((id) => !this.drafts.has(id));
      if (missing.length > 0) throw new Error(`${missing} is not at the host.`);
      // "Hi" with the draft "a.txt" is listed as "Hi + a.txt".
      this.arrived.push([text, ...draftIds].join(' + '));
      const id = random.uuid();
      if (clientMessageId) this.#receipts.set(clientMessageId, { id, at: this.now });
      return id;
    });
  }

  #watchDisk(): void {
    // For what needs new room: works only on a disk that is well. `change` also works on a full
    // one. A failure of the disk costs no step.
    const write = (action: () => void) => {
      if (this.disk !== 'well') throw new Error('ENOSPC: no space left on device');
      this.#step(action);
    };
    const change = (action: () => void) => {
      if (this.disk === 'broken') throw new Error('EIO: i/o error');
      this.#step(action);
    };
    vi.spyOn(files, 'createFolder').mockImplementation((folder) => {
      // A folder that exists costs no step and works on any disk.
      if (!real.exists(folder)) write(() => real.createFolder(folder));
    });
    vi.spyOn(files, 'writeText').mockImplementation((file, text) => {
      // Two steps, so that the app can end between them and leave half a text behind.
      write(() => real.writeText(file, text.slice(0, text.length / 2)));
      write(() => real.writeText(file, text));
    });
    vi.spyOn(files, 'copyAsync').mockImplementation(async (from, to) => {
      // An end during the copy leaves an empty file under the final name, so its existence alone
      // proves nothing.
      write(() => real.writeText(to, ''));
      await aMoment();
      write(() => real.copy(from, to));
    });
    vi.spyOn(files, 'copy').mockImplementation((from, to) => write(() => real.copy(from, to)));
    vi.spyOn(files, 'move').mockImplementation((from, to) => {
      // As on phones, where the way is cleared first.
      change(() => real.delete(to));
      change(() => real.move(from, to));
    });
    vi.spyOn(files, 'delete').mockImplementation((address) => {
      if (real.exists(address)) change(() => real.delete(address));
    });
    vi.spyOn(files, 'open').mockImplementation((file, mode) => {
      const open = real.open(file, mode);
      // The room up to the end of the last block, as the file is when opened: 5000 bytes take two
      // blocks, so writes up to 8192 work on a full disk. An empty file has none.
      const room = Math.ceil((real.size(file) ?? 0) / BLOCK_BYTES) * BLOCK_BYTES;
      return {
        ...open,
        write: (offset, bytes) =>
          (offset + bytes.length > room ? write : change)(() => open.write(offset, bytes)),
      };
    });
  }
}

export const idOf = ({ clientMessageId }: OutboxMessage): string => clientMessageId;
