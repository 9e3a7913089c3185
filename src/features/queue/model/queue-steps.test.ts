/*
 * Plays the editing of waiting messages against the development host in memory, on a phone whose
 * app can end after a set number of outside actions. A `Scene` joins both: requests go through
 * `#ask`, which can withhold or lose an answer, and stored entries and file operations go through
 * `#step`, which counts them. Calling `start()` again on the same scene plays a restart, since
 * only the stored entries and the host outlive the first steps. The helpers share `scene` and
 * `file`, which are renewed before each test.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { QueueEditRejectedError } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { describeFile, writeComposerText } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { referencedError } from '#/features/workspace/api/send-team-request';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import * as accountStorage from '#/platform/account-storage';
import { files } from '#/platform/files';
import { secureStore } from '#/platform/secure-store';
import { systemAlert } from '#/platform/system-alert';
import { TransportError } from '#/team-client/links/transport-error';
import { routerOf } from '../../../../dev/host/ages';
import type { Call } from '../../../../dev/host/feature';
import { HostState } from '../../../../dev/host/host-state';
import { Refusal } from '../../../../dev/host/refusal';
import { STUDIO } from '../../../../dev/host/sample/studio/studio';
import { endQueueEdits } from '../api/end-queue-edits';
import { createQueueSteps, type QueueSteps } from './queue-steps';
import type { QueueEditDraft, QueueServer } from './queue-types';

/**
 * Put together as `queueEditKey` does it, from user, server and agent. The sign-out test passes
 * the same three ids, so they have to change together.
 */
const KEY = 'queue-edit.ada.studio.lea';
const LEA = TEAM_API_ROUTES.agent;
const BAGS = 'lea-bags';
const OLD_TEXT = 'Und lege jedem zweiten @[Priya](agent:priya)s Papiermöwe bei. 🕊️';
const NEW_TEXT = 'Ohne Möwen.';

type Request = keyof QueueServer | 'begin' | 'retain-attachments' | 'save';

/**
 * An app that has ended gets no error either: a rejection would run its catch blocks.
 */
const never = () => new Promise<never>(() => {});
/**
 * `setImmediate` comes after the promise callbacks that are ready, and stays real when a test
 * fakes `setTimeout`.
 */
const aMoment = () => new Promise<void>((resolve) => setImmediate(resolve));
/**
 * Taken before a scene puts its spies in place; the spies call these, as they would otherwise call
 * themselves.
 */
const real = { ...files, setItem: secureStore.setItem, deleteItem: secureStore.deleteItem };

const lostConnection = () =>
  referencedError('The answer got lost.', null, new TransportError('disconnected', '', {}));

/** Whether it was among them. */
function takeOut(requests: Request[], request: Request): boolean {
  // Takes out one entry per request, so `['save', 'save']` hits two saves in a row and spares the
  // third.
  const place = requests.indexOf(request);
  if (place >= 0) requests.splice(place, 1);
  return place >= 0;
}

/** The server of the development platform, without a network, and a phone whose app can end at any time. */
class Scene {
  readonly #folder = mkdtempSync(join(tmpdir(), 'queue-'));
  /**
   * Reads `#folder`, so that field has to be initialized first.
   */
  readonly host = new HostState(
    STUDIO,
    { folder: this.#folder } as ConstructorParameters<typeof HostState>[1],
    () => {},
  );
  readonly discarded: string[] = [];
  /** The server does what they ask for, and its answer gets lost. */
  lost: Request[] = [];
  /** The same, and the connection lasts: nobody hears that no answer will come. */
  silent: Request[] = [];
  /** The connection breaks before the server hears of them. */
  stopped: Request[] = [];
  isOnline = true;
  isShown = true;
  /** So many things more happen outside the app's memory before it ends. */
  stepsLeft = Number.POSITIVE_INFINITY;

  constructor() {
    vi.spyOn(secureStore, 'setItem').mockImplementation((...entry) => {
      this.#step(() => real.setItem(...entry));
    });
    vi.spyOn(secureStore, 'deleteItem').mockImplementation((...entry) => {
      this.#step(() => real.deleteItem(...entry));
    });
    vi.spyOn(files, 'copyAsync').mockImplementation(async (from, to) => {
      this.#step(() => real.copy(from, to));
    });
    // Like the other three, this counts one step and then does the real thing. Once the app has
    // ended it throws and leaves the file alone.
    vi.spyOn(files, 'delete').mockImplementation((address) => {
      this.#step(() => real.delete(address));
    });
  }

  get hasEnded(): boolean {
    return this.stepsLeft <= 0;
  }

  get queue() {
    return this.host.chat('lea').queue;
  }

  /** What the server has of the message. */
  get bags() {
    return this.queue.snapshot.deliveries.find(({ id }) => id === BAGS);
  }

  start(): QueueSteps {
    return createQueueSteps(KEY, this.remote, {
      reload: () => {},
      isShown: () => this.isShown,
    });
  }

  /**
   * Counts before it acts. With `stepsLeft` at 1 the action still happens, the count is then 0,
   * and the next one throws. The initial infinity stays infinite however often it is lowered.
   */
  #step(action: () => void): void {
    if (this.hasEnded) throw new Error('The app has ended.');
    this.stepsLeft -= 1;
    action();
  }

  async #ask<Result>(request: Request, route: string, body?: unknown): Promise<Result> {
    // The order of the checks decides what the server knows. A request in `stopped` fails before
    // the host is called; one in `silent` or `lost` has been carried out by then. A request is a
    // step too: if it is the last one, the host has acted and the phone never learns of it.
    if (this.hasEnded) return never();
    if (takeOut(this.stopped, request)) throw lostConnection();
    let result: unknown;
    try {
      this.#step(() => {
        const [method = '', path = ''] = route.split(' ');
        const { handle, ids } = routerOf('new').find(method, path);
        const upload = request === 'upload' ? body : null;
        result = handle({
          state: this.host,
          ids,
          body,
          upload,
          query: new URLSearchParams(),
          capabilities: [],
        } as unknown as Call<unknown, never>);
      });
    } catch (error) {
      // The steps tell a refusal by this error class, so the host's 409 is turned into it. Other
      // errors pass as they are.
      const isRefused = error instanceof Refusal && error.status === 409;
      throw isRefused ? new QueueEditRejectedError('Too late.') : error;
    }
    await aMoment();
    if (this.hasEnded) return never();
    if (takeOut(this.silent, request)) return never();
    if (takeOut(this.lost, request)) throw lostConnection();
    // A copy, as a network would give: later changes on the host must not show in what the app has
    // already received.
    return structuredClone(result) as Result;
  }

  readonly remote: QueueServer = {
    // Read straight from the host, so it costs no step and can't be lost. The same goes for
    // `loadMessages`; of the two reads in `findLatest`, only `load` can fail here.
    now: () => ({
      isOnline: this.isOnline,
      activeTurnId: this.host.chat('lea').turnMembers?.turnId ?? null,
      deliveries: this.queue.snapshot.deliveries,
    }),
    loadMessages: async () => this.host.chat('lea').messages,
    load: () => this.#ask('load', `GET ${LEA.queue('lea')}`),
    edit: (body) => {
      // Giving up an edit goes by the name `edit` in the lists of the scene, because `cancel`
      // already stands for deleting the message itself.
      const request = body.action === 'cancel' ? 'edit' : body.action;
      return this.#ask(request, `POST ${LEA.queueEdit('lea')}`, body);
    },
    cancel: (body) => this.#ask('cancel', `POST ${LEA.queueCancel('lea')}`, body),
    steer: (body) => this.#ask('steer', `POST ${LEA.queueSteer('lea')}`, body),
    reorder: (body) => this.#ask('reorder', `POST ${LEA.queueReorder('lea')}`, body),
    upload: ({ name, mimeType, size }) => {
      const path = join(this.#folder, name);
      writeFileSync(path, name);
      return this.#ask('upload', 'POST /v1/attachments', { path, name, mimeType, size });
    },
    discard: (draftId) => {
      // Noted before the request goes out, so an attempt counts even when it fails.
      this.discarded.push(draftId);
      return this.#ask('discard', `DELETE /v1/attachments/${draftId}`);
    },
  };
}

let scene: Scene;
/** What the user adds. Made beforehand: its digest takes a while, in which an app that has ended would go on. */
let file: LocalAttachment;
beforeEach(async () => {
  accountStorage.deleteAccountEntries();
  scene = new Scene();
  const uri = await writeComposerText('plan.txt', 'A plan');
  file = await describeFile(uri, {
    id: 'mobile-draft-attachment-1',
    name: 'plan.txt',
    mimeType: 'text/plain',
  });
});

const editOf = ({ store }: QueueSteps) => store.getState().edit;

/** What the user does until the message is as it should be, from wherever things stand. */
async function rewrite(steps: QueueSteps): Promise<void> {
  // The phone's own edit comes first, since it may belong to a message that the server shows
  // differently by now.
  const message = editOf(steps)?.delivery ?? scene.bags;
  // Finished only when both sides agree: the new text is on the server and the phone has no edit
  // left.
  if (!message || (!editOf(steps) && message.text === NEW_TEXT)) return;
  // The same calls fit each state. With a save pending, `begin` does nothing, the two changes are
  // ignored, and `save` only confirms the request that was noted before.
  await steps.begin(message);
  steps.changeText(NEW_TEXT);
  steps.removeAttachment('launch-plan.pdf');
  // Writes the typed text now instead of after the 300 ms of the debounce, so that it counts as a
  // step of its own.
  steps.flush();
  const edit = editOf(steps);
  // After a restart the file may be stored already; it must not be added twice.
  if (edit && !edit.pendingSave && edit.addedAttachments.length === 0) {
    await steps.changeAttachments([file]);
  }
  const { addedAttachments = [] } = editOf(steps) ?? {};
  await steps.save(
    NEW_TEXT,
    addedAttachments.map(({ id }) => ({ ...file, id })),
  );
}

test.each<[string, Request[]]>([
  ['all answers arrive', []],
  ['the answer to the first step gets lost', ['begin']],
  ['the answer to the save gets lost', ['save']],
  ['both get lost', ['begin', 'save']],
])('the app may end after any step of an edit, when %s', async (_, lost) => {
  // Each round ends the app one step later: after 1 step, after 2, and so on, until a round gets
  // through the whole edit without an ending. The number of steps need not be known here.
  for (let ending = 1; ; ending += 1) {
    accountStorage.deleteAccountEntries();
    vi.restoreAllMocks();
    scene = new Scene();
    // Copied, because `takeOut` removes entries and the table's array serves all rounds. What the
    // first app doesn't use up still hits the second one.
    scene.lost = [...lost];
    scene.stepsLeft = ending;
    const first = scene.start();
    // An ended app may wait for an answer for ever, so the race also stops when the steps run out.
    await Promise.race([rewrite(first).catch(() => {}), whenEnded()]);
    // Has to be read before the next line, which ends the app in any case. That stops what is left
    // of the first app, and also the loop in `whenEnded`.
    const hasEnded = scene.hasEnded;
    scene.stepsLeft = 0;
    await aMoment();
    // Only now can the second app write. The pause before it let the first one run into its end.
    scene.stepsLeft = Number.POSITIVE_INFINITY;

    const steps = scene.start();
    // The phone knows of each message that the server holds back for it.
    const where = `ended after ${ending}`;
    if (scene.bags?.editing) expect(editOf(steps), where).toBeDefined();
    // One try can fail over a lost answer or only confirm an older save, hence several.
    for (let tries = 0; tries < 4 && scene.bags?.text !== NEW_TEXT; tries += 1) {
      await rewrite(steps);
    }
    // The server may have the new text while the phone still has the save pending. The loop above
    // is then skipped, and this round settles it.
    await rewrite(steps);

    expect(scene.bags, where).toMatchObject({ text: NEW_TEXT });
    expect(scene.bags?.editing, where).toBeUndefined();
    expect(
      scene.bags?.attachments.map(({ name }) => name),
      where,
    ).toEqual(['seagull.png', 'plan.txt']);
    // No file that the saved message uses may have been given up on the way, whichever step the
    // app ended at.
    const kept = scene.bags?.attachments.map(({ id }) => id) ?? [];
    expect(
      scene.discarded.filter((id) => kept.includes(id)),
      where,
    ).toEqual([]);
    expect(editOf(steps), where).toBeUndefined();
    expect(accountStorage.getItem(KEY), where).toBeNull();
    if (!hasEnded) break;
  }
});

async function whenEnded(): Promise<void> {
  while (!scene.hasEnded) await aMoment();
}

const bags = () => scene.bags as NonNullable<typeof scene.bags>;
/**
 * These act on the host directly, as somebody else would: they cost no step and can't get lost.
 */
const release = () => scene.queue.release(BAGS);
const remove = () => scene.queue.cancel(BAGS);
const take = () =>
  scene.host.chat('lea').steer(BAGS, scene.host.chat('lea').turnMembers?.turnId ?? '');

test.each<[string, () => void]>([
  ['the agent takes the message', take],
  ['somebody lets go of it', release],
  ['somebody deletes it', remove],
])('when %s, nothing is saved, and no words are lost', async (_, happens) => {
  const steps = scene.start();
  await steps.begin(bags());
  happens();
  // `changeText` was not called, so the new words get into the edit only through the save request.
  // The refusal drops that request and keeps its text.
  expect(await steps.save(NEW_TEXT, [])).toBe(false);
  const refused = editOf(steps)?.delivery;
  // Only a message that was let go can be held again. For the others `begin` is refused, and the
  // edit stays because it has changes.
  if (refused) await steps.begin(refused);
  expect(editOf(steps)?.text).toBe(NEW_TEXT);
  expect(editOf(steps)?.pendingSave).toBeUndefined();
  expect(scene.discarded).toEqual([]);
});

const rewrittenBags = () => scene.queue.rewrite(BAGS, { text: 'Doch mit Möwen.', attachments: [] });

/**
 * With `saved`, the server has carried out the save and the phone doesn't know; with `save lost`,
 * the server has not heard of it. In both cases the phone keeps a pending save.
 */
type Progress = 'opened' | 'written' | 'saved' | 'save lost';
/**
 * What is left out is expected to be undefined or false. `text` is missing when the message no
 * longer waits.
 */
type Outcome = { text?: string; isHeld?: true; isKept?: true; givenBack?: true; isTold?: true };

test.each<[string, Progress, () => void, Outcome]>([
  ['without changes holds no message back', 'opened', () => {}, { text: OLD_TEXT }],
  ['waits for its user', 'written', () => {}, { text: OLD_TEXT, isHeld: true, isKept: true }],
  ['whose message the agent has got goes to the composer', 'written', take, { givenBack: true }],
  ['whose message is deleted goes there, too', 'written', remove, { givenBack: true }],
  ['that was saved is over', 'saved', () => {}, { text: NEW_TEXT }],
  ['that was saved and handed over is over', 'saved', take, {}],
  ['that was perhaps not saved before a deletion goes there', 'saved', remove, { givenBack: true }],
  ['that was saved and rewritten is over', 'saved', rewrittenBags, { text: 'Doch mit Möwen.' }],
  ['is saved if the server has never heard of it', 'save lost', () => {}, { text: NEW_TEXT }],
  ['goes to the composer if it came too late', 'save lost', take, { givenBack: true }],
  [
    'waits for its user if the server has let go of it, and says so',
    'save lost',
    release,
    { text: OLD_TEXT, isKept: true, isTold: true },
  ],
])('an edit that the end of the app has cut off %s', async (_, progress, happens, expected) => {
  const first = scene.start();
  await first.begin(bags());
  if (progress !== 'opened') first.changeText(NEW_TEXT);
  first.flush();
  // The lost answer makes the phone ask again, which the server refuses because the edit is over.
  // Losing `load` as well keeps it from finding out why.
  if (progress === 'saved') scene.lost = ['save', 'load'];
  // Two entries, because `requestSave` asks once and `confirmSave` once more.
  if (progress === 'save lost') scene.stopped = ['save', 'save'];
  if (progress.startsWith('save')) expect(await first.save(NEW_TEXT, [])).toBe(false);
  happens();

  const steps = scene.start();
  // A page is open here, so `runUnseen` skips the change and the callback is not reached.
  await steps.settle(async () => {
    throw new Error('The user has opened it again.');
  });
  scene.isShown = false;
  const alert = vi.spyOn(systemAlert, 'show').mockImplementation(() => {});
  const givenBack: QueueEditDraft[] = [];
  // A save that came too late takes two visits: the first finds it refused and drops the pending
  // save, the second gives the words back. The second visit also shows that nothing is told or
  // given back twice.
  for (let visits = 0; visits < 2; visits += 1) {
    await steps.settle(async (edit) => void givenBack.push(edit));
  }
  const waiting = scene.bags?.status === 'queued' ? scene.bags : undefined;
  expect([waiting?.text, waiting?.editing]).toEqual([expected.text, expected.isHeld]);
  expect(editOf(steps) !== undefined).toBe(expected.isKept === true);
  expect(givenBack.map(({ text }) => text)).toEqual(expected.givenBack ? [NEW_TEXT] : []);
  expect(alert).toHaveBeenCalledTimes(expected.isTold ? 1 : 0);
});

test.each<[Request, (steps: QueueSteps) => Promise<unknown>]>([
  ['begin', (steps) => steps.begin(bags())],
  ['save', (steps) => steps.save(NEW_TEXT, [])],
  ['edit', (steps) => steps.cancelEdit()],
])('nobody waits for minutes when the answer to "%s" never comes', async (request, step) => {
  const steps = scene.start();
  if (request !== 'begin') await steps.begin(bags());
  // Only these two are faked; the scene's own pauses need `setImmediate`.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  scene.silent = [request];
  // Not awaited yet: it can't finish before the clock is moved on.
  const ended = step(steps);
  await aMoment();
  // Long enough for the time limit of the first request to run out. Only that answer is withheld,
  // so the second request gets through and no error remains.
  await vi.advanceTimersByTimeAsync(20_000);
  await ended;
  vi.useRealTimers();
  expect(steps.store.getState()).toMatchObject({ busy: false, error: undefined });
  expect(editOf(steps) !== undefined).toBe(request === 'begin');
  expect(scene.bags?.editing).toBe(request === 'begin' ? true : undefined);
});

test.each([
  ['cut off', (text: string) => text.slice(0, -5), 'Could not read'],
  [
    'a file outside its folder',
    rewritten({ addedAttachments: [{ fileName: '../session' }] }),
    'files',
  ],
  [
    'the save of another edit',
    rewritten({ pendingSave: { editId: 'other' } }),
    'may not have been saved',
  ],
])('a stored edit with %s is told once, and then out of the way', async (_, damage, told) => {
  const steps = scene.start();
  const message = scene.bags as NonNullable<typeof scene.bags>;
  await steps.begin(message);
  await steps.changeAttachments([file]);
  // Leaves the save pending, so the stored edit has both an added file and a `pendingSave` for the
  // damage to change.
  scene.lost = ['save', 'load'];
  await steps.save(NEW_TEXT, []);
  accountStorage.setItem(KEY, damage(accountStorage.getItem(KEY) ?? ''));

  const { edit, error } = scene.start().store.getState();
  expect(edit).toBeUndefined();
  expect(error).toContain(told);
  // Reading has deleted the unreadable entry, so the next start finds nothing to complain about.
  expect(scene.start().store.getState().error).toBeUndefined();
});

/** Puts other members into the records of a stored edit. */
function rewritten(changes: Record<string, object>) {
  return (text: string) => {
    const stored = JSON.parse(text);
    for (const [key, change] of Object.entries(changes)) {
      // Merges by place, so the other members stay as they were and only the named one is wrong.
      // An array ends up as long as the one in `changes`.
      stored[key] = Array.isArray(change)
        ? change.map((members, place) => ({ ...stored[key][place], ...members }))
        : { ...stored[key], ...change };
    }
    return JSON.stringify(stored);
  };
}

test('signing out gives the agent a message that was held', async () => {
  // The steps are dropped at once: signing out is not given them and has to find the edit by
  // itself.
  await scene.start().begin(bags());
  const agents = [{ id: 'lea', serverId: 'studio' }] as WorkspaceAgent[];
  const editQueue = ((_agent, _server, request) =>
    scene.remote.edit(request)) as WorkspaceValue['editQueue'];
  await endQueueEdits({ agents, editQueue }, 'ada');
  expect(scene.bags?.editing).toBeUndefined();
});

test('what signing out has deleted does not come back with the last letters', async () => {
  const steps = scene.start();
  await steps.begin(scene.bags as NonNullable<typeof scene.bags>);
  steps.changeText(NEW_TEXT);
  accountStorage.deleteAccountEntries();
  // Stands in for the timer that typing has started. `update` writes only where an entry still
  // exists, so the late text goes nowhere.
  steps.flush();
  expect(accountStorage.getItem(KEY)).toBeNull();
});

test.each<[string, Request, 'remove' | 'steer' | 'moveFirst']>([
  ['deleted', 'cancel', 'remove'],
  ['handed over', 'steer', 'steer'],
  ['moved', 'reorder', 'moveFirst'],
])('a message that is %s counts as that also when the answer is lost', async (_, request, step) => {
  // The host carries the request out, and one answer is dropped. `true` means that the user is
  // told of no failure.
  scene.lost = [request];
  const steps = scene.start();
  expect(await steps[step](scene.bags as NonNullable<typeof scene.bags>)).toBe(true);
  expect(steps.store.getState().error).toBeUndefined();
});

test('a second tap, and a tap without a connection, change nothing', async () => {
  const steps = scene.start();
  const [first, , third] = scene.queue.snapshot.deliveries;
  if (!first || !third) throw new Error('Too little waits.');
  // Both start in the same tick. The first takes the lock before it waits for anything, so the
  // second is turned away: the third message moves to the front, and the first is still there
  // behind it.
  const moves = [steps.moveFirst(third), steps.remove(first)];
  expect(await Promise.all(moves)).toEqual([true, false]);
  expect(scene.queue.snapshot.deliveries.map(({ id }) => id).slice(0, 2)).toEqual([
    third.id,
    first.id,
  ]);

  scene.isOnline = false;
  expect(await steps.remove(first)).toBe(false);
  expect(steps.store.getState().error).toMatch('Connect');
});
