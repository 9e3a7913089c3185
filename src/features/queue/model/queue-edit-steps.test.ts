/*
 * Runs the steps of a queue edit against the development host in memory, with a phone that can end
 * after a chosen number of steps and answers that can get lost. `Scene` counts storage writes,
 * file copies, deletions and requests alike, and calling `start` again on the same scene plays the
 * next launch, since stored entries outlive the steps. The tests then look at three places that
 * have to agree: the server's message, the edit in the store and the entry under `KEY`.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { QueueEditRejectedError } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { describeFile, writeComposerText } from '#/features/files/model/composer-files';
import { referencedError } from '#/features/workspace/api/send-team-request';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import * as accountStorage from '#/platform/account-storage';
import { files } from '#/platform/files';
import { secureStore } from '#/platform/secure-store';
import { TransportError } from '#/team-client/links/transport-error';
import { routerOf } from '../../../../dev/host/ages';
import type { Call } from '../../../../dev/host/feature';
import { HostState } from '../../../../dev/host/host-state';
import { Refusal } from '../../../../dev/host/refusal';
import { STUDIO } from '../../../../dev/host/sample/studio/studio';
import { endQueueEdits } from '../api/end-queue-edits';
import { createQueueSteps, type QueueServer } from './queue-edit-steps';

/**
 * Ends in account, server and agent; the sign-out case below finds the edit through the same
 * three.
 */
const KEY = 'queue-edit.ada.studio.lea';
const LEA = TEAM_API_ROUTES.agent;
const BAGS = 'lea-bags';
const NEW_TEXT = 'Ohne Möwen.';

type Steps = ReturnType<typeof createQueueSteps>;
/**
 * Names the requests that can get lost. An edit request goes by its action, except that giving an
 * edit up is called `edit`, because `cancel` already means deleting the message.
 */
type Request = keyof QueueServer | 'begin' | 'retain-attachments' | 'save';

/**
 * What an ended app gets for an answer: the code that awaits it neither goes on nor fails.
 */
const never = () => new Promise<never>(() => {});
/**
 * `setImmediate` comes after the promise callbacks that are already due, so these have run by
 * then.
 */
const aMoment = () => new Promise<void>((resolve) => setImmediate(resolve));
/**
 * Taken before anything is mocked. The mocks call these; calling `files.delete` from its own mock
 * would never end.
 */
const real = { ...files, setItem: secureStore.setItem, deleteItem: secureStore.deleteItem };

/** The server of the development platform, without a network, and a phone whose app can end at any time. */
class Scene {
  readonly #folder = mkdtempSync(join(tmpdir(), 'queue-'));
  readonly host = new HostState(
    STUDIO,
    { folder: this.#folder } as ConstructorParameters<typeof HostState>[1],
    () => {},
  );
  readonly discarded: string[] = [];
  /** The server does what they ask for, and its answer gets lost. */
  lost: Request[] = [];
  /** So many things more happen outside the app's memory before it ends. */
  stepsLeft = Number.POSITIVE_INFINITY;

  /**
   * From here on, whatever changes storage or files costs a step, and fails once none is left.
   */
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

  /**
   * Launches the app: new steps that read what is stored under `KEY` and see the queue as the
   * server has it now.
   */
  start(): Steps {
    const steps = createQueueSteps(KEY, this.remote, () => {});
    const { deliveries } = this.queue.snapshot;
    const activeTurnId = this.host.chat('lea').turnMembers?.turnId ?? null;
    steps.see({ isOnline: true, activeTurnId, deliveries, messages: [] });
    return steps;
  }

  /**
   * The check comes first: with one step left, the next action still happens, and the one after it
   * throws.
   */
  #step(action: () => void): void {
    if (this.hasEnded) throw new Error('The app has ended.');
    this.stepsLeft -= 1;
    action();
  }

  /**
   * Lets the host's own handler answer, with no network between. The end of the app can fall
   * before the request, which then never reaches the server, or after it, when the server has
   * acted and the phone does not know.
   */
  async #ask<Result>(request: Request, route: string, body?: unknown): Promise<Result> {
    if (this.hasEnded) return never();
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
      // A conflict becomes the error that the steps know as a refusal; other errors pass
      // unchanged.
      const isRefused = error instanceof Refusal && error.status === 409;
      throw isRefused ? new QueueEditRejectedError('Too late.') : error;
    }
    await aMoment();
    // Asked again after the pause, since this request may itself have used up the last step.
    if (this.hasEnded) return never();
    if (this.lost.includes(request)) {
      // An answer gets lost once; the next request of that kind is answered.
      this.lost = this.lost.filter((one) => one !== request);
      const cause = new TransportError('disconnected', '', {});
      throw referencedError('The answer got lost.', null, cause);
    }
    // A copy, as a network would give. With shared objects the phone would see later changes of
    // the host without asking.
    return structuredClone(result) as Result;
  }

  readonly remote: QueueServer = {
    load: () => this.#ask('load', `GET ${LEA.queue('lea')}`),
    edit: (body) => {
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
      // Noted before the request is made, so that the attempt counts whatever becomes of it.
      this.discarded.push(draftId);
      return this.#ask('discard', `DELETE /v1/attachments/${draftId}`);
    },
  };
}

let scene: Scene;
beforeEach(() => {
  accountStorage.deleteAccountEntries();
  scene = new Scene();
});

/**
 * The id is the same each time although the file is new, as when a composer starts counting afresh
 * after a launch.
 */
async function newFile() {
  const uri = await writeComposerText('plan.txt', 'A plan');
  return describeFile(uri, {
    id: 'mobile-draft-attachment-1',
    name: 'plan.txt',
    mimeType: 'text/plain',
  });
}

const editOf = ({ store }: Steps) => store.getState().edit;

/** What the user does until the message is as it should be, from wherever things stand. */
async function rewrite(steps: Steps): Promise<void> {
  // The phone's edit goes before the server's message, so an interrupted edit is taken up again
  // and not begun anew. Nothing is left to do once there is no edit and the new text has arrived.
  const message = editOf(steps)?.delivery ?? scene.bags;
  if (!message || (!editOf(steps) && message.text === NEW_TEXT)) return;
  await steps.begin(message);
  steps.changeText(NEW_TEXT);
  steps.removeAttachment('launch-plan.pdf');
  steps.close();
  const edit = editOf(steps);
  // Repeated runs must not add the file twice, and a save that is pending already has its files.
  if (edit && !edit.pendingSave && edit.addedAttachments.length === 0) {
    await steps.changeAttachments([await newFile()]);
  }
  const { addedAttachments = [] } = editOf(steps) ?? {};
  const file = await newFile();
  // The files are newly made but carry the ids of the stored ones; the ids tell the steps that
  // they are the same.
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
  // Ends the app after step 1, then after step 2, and so on, until a run finishes with steps to
  // spare.
  for (let ending = 1; ; ending += 1) {
    accountStorage.deleteAccountEntries();
    vi.restoreAllMocks();
    scene = new Scene();
    scene.lost = [...lost];
    scene.stepsLeft = ending;
    const first = scene.start();
    // A request after the end never settles, so the race is what lets the test go on. Writes after
    // the end throw, hence the `catch`.
    await Promise.race([rewrite(first).catch(() => {}), whenEnded()]);
    // Has to be read before the next line, which would make it true in any case.
    const hasEnded = scene.hasEnded;
    // Stops what the first launch may still be doing, and the pause lets it run out before the
    // second launch gets its steps.
    scene.stepsLeft = 0;
    await aMoment();
    scene.stepsLeft = Number.POSITIVE_INFINITY;

    const steps = scene.start();
    // The phone knows of each message that the server holds back for it.
    const where = `ended after ${ending}`;
    if (scene.bags?.editing) expect(editOf(steps), where).toBeDefined();
    // A try may be spent on a lost answer, of which there are at most two here, so one is not
    // always enough.
    for (let tries = 0; tries < 4 && scene.bags?.text !== NEW_TEXT; tries += 1) {
      await rewrite(steps);
    }
    // The text may have arrived while the phone still holds the edit, its answer being lost. This
    // run finishes such an edit, and otherwise returns at once.
    await rewrite(steps);

    expect(scene.bags, where).toMatchObject({ text: NEW_TEXT });
    expect(scene.bags?.editing, where).toBeUndefined();
    // The removed `launch-plan.pdf` is gone, the untouched picture is still there, and the added
    // file is there once, however often the save was repeated.
    expect(
      scene.bags?.attachments.map(({ name }) => name),
      where,
    ).toEqual(['seagull.png', 'plan.txt']);
    // A file that the message uses must not have been discarded as left over from a failed try.
    const kept = scene.bags?.attachments.map(({ id }) => id) ?? [];
    expect(
      scene.discarded.filter((id) => kept.includes(id)),
      where,
    ).toEqual([]);
    expect(editOf(steps), where).toBeUndefined();
    expect(accountStorage.getItem(KEY), where).toBeNull();
    // This run was never cut short, so a larger number would only repeat it.
    if (!hasEnded) break;
  }
});

async function whenEnded(): Promise<void> {
  while (!scene.hasEnded) await aMoment();
}

const release = () => scene.queue.release(BAGS);
const take = () =>
  scene.host.chat('lea').steer(BAGS, scene.host.chat('lea').turnMembers?.turnId ?? '');

// `edited` is the text that the phone must still hold, and its absence means that no edit is left.
// `text` is what the server must have; without it the server is not asked.
test.each<[string, () => void, Request[], { text?: string; edited?: string; isSaved: boolean }]>([
  ['the agent takes the message', take, [], { edited: NEW_TEXT, isSaved: false }],
  ['somebody lets go of it', release, [], { edited: NEW_TEXT, isSaved: false }],
  ['somebody deletes it', () => scene.queue.cancel(BAGS), [], { edited: NEW_TEXT, isSaved: false }],
  [
    'nothing happens, but the answer is lost',
    () => {},
    ['save'],
    { text: NEW_TEXT, isSaved: true },
  ],
  [
    'the answer is lost, and somebody rewrites it after that',
    () => scene.queue.rewrite(BAGS, { text: 'Doch mit Möwen.', attachments: [] }),
    ['save'],
    { text: 'Doch mit Möwen.', isSaved: true },
  ],
])('when %s, no words are lost', async (_, happens, lost, expected) => {
  scene.lost = lost;
  const steps = scene.start();
  await steps.begin(scene.bags as NonNullable<typeof scene.bags>);
  // The server carries out this first save, but the phone does not learn of it. The save below
  // then repeats a request that has already succeeded.
  if (lost.length > 0) await steps.save(NEW_TEXT, []);
  happens();
  expect(await steps.save(NEW_TEXT, [])).toBe(expected.isSaved);
  // A refused save leaves the edit in place. Beginning again with its message must keep the words
  // and drop the pending save.
  const refused = editOf(steps)?.delivery;
  if (refused) await steps.begin(refused);
  expect(editOf(steps)?.text).toBe(expected.edited);
  expect(editOf(steps)?.pendingSave).toBeUndefined();
  if (expected.text) expect(scene.bags?.text).toBe(expected.text);
  expect(scene.discarded).toEqual([]);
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
  await steps.changeAttachments([await newFile()]);
  // Leaves a pending save in the stored edit, which the last case needs to have something to
  // damage.
  scene.lost = ['save'];
  await steps.save(NEW_TEXT, []);
  accountStorage.setItem(KEY, damage(accountStorage.getItem(KEY) ?? ''));

  const { edit, error } = scene.start().store.getState();
  expect(edit).toBeUndefined();
  expect(error).toContain(told);
  // The launch before has cleared the damaged entry away, so this one finds nothing to tell.
  expect(scene.start().store.getState().error).toBeUndefined();
});

/** Puts other members into the records of a stored edit. */
function rewritten(changes: Record<string, object>) {
  // A list is merged place by place and ends up as long as the change; a record keeps the members
  // that the change does not name.
  return (text: string) => {
    const stored = JSON.parse(text);
    for (const [key, change] of Object.entries(changes)) {
      stored[key] = Array.isArray(change)
        ? change.map((members, place) => ({ ...stored[key][place], ...members }))
        : { ...stored[key], ...change };
    }
    return JSON.stringify(stored);
  };
}

// `leave` gets the steps of a second launch. The sign-out case ignores them and finds the edit by
// the account `ada` and the agent's ids. An empty text stands for an edit without changes.
test.each<[string, string, (steps: Steps) => Promise<void>, boolean]>([
  ['nothing waits for an edit without changes', '', (steps) => steps.releaseUnchanged(), false],
  ['a message waits for its changes', NEW_TEXT, (steps) => steps.releaseUnchanged(), true],
  [
    'signing out gives a message back',
    NEW_TEXT,
    () =>
      endQueueEdits(
        {
          agents: [{ id: 'lea', serverId: 'studio' }] as WorkspaceAgent[],
          editQueue: ((_agent, _server, request) =>
            scene.remote.edit(request)) as WorkspaceValue['editQueue'],
        },
        'ada',
      ),
    false,
  ],
])(
  'after the app has ended, it is seen to that %s keeps no message for nothing',
  async (_, text, leave, isHeld) => {
    const first = scene.start();
    await first.begin(scene.bags as NonNullable<typeof scene.bags>);
    if (text) first.changeText(text);
    first.close();
    await leave(scene.start());
    expect(scene.bags?.editing === true).toBe(isHeld);
  },
);

test('what signing out has deleted does not come back with the last letters', async () => {
  const steps = scene.start();
  await steps.begin(scene.bags as NonNullable<typeof scene.bags>);
  steps.changeText(NEW_TEXT);
  // Deleted while the changed text is still in open steps; closing them afterwards must not write
  // it back.
  accountStorage.deleteAccountEntries();
  steps.close();
  expect(accountStorage.getItem(KEY)).toBeNull();
});

test.each<[string, Request, 'remove' | 'steer' | 'moveFirst']>([
  ['deleted', 'cancel', 'remove'],
  ['handed over', 'steer', 'steer'],
  ['moved', 'reorder', 'moveFirst'],
])('a message that is %s counts as that also when the answer is lost', async (_, request, step) => {
  // The server does what is asked, and the phone hears of a broken connection instead. The step
  // still has to report success and leave no error.
  scene.lost = [request];
  const steps = scene.start();
  expect(await steps[step](scene.bags as NonNullable<typeof scene.bags>)).toBe(true);
  expect(steps.store.getState().error).toBeUndefined();
});

test('a second tap, and a tap without a connection, change nothing', async () => {
  const steps = scene.start();
  const [first, , third] = scene.queue.snapshot.deliveries;
  if (!first || !third) throw new Error('Too little waits.');
  // Neither is awaited, so the second starts while the first is under way and is turned down. The
  // third message moves to the front, and the first one is still there behind it.
  const moves = [steps.moveFirst(third), steps.remove(first)];
  expect(await Promise.all(moves)).toEqual([true, false]);
  expect(scene.queue.snapshot.deliveries.map(({ id }) => id).slice(0, 2)).toEqual([
    third.id,
    first.id,
  ]);

  // Offline, the same call is refused with a reason, unlike the second tap, which just returns
  // false.
  steps.see({ isOnline: false, activeTurnId: null, deliveries: [], messages: [] });
  expect(await steps.remove(first)).toBe(false);
  expect(steps.store.getState().error).toMatch('Connect');
});
