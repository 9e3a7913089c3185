/*
 * Calls every workspace action on three linked phones, each with a development platform of its own
 * whose server is set to a different age. The sample calls pair each action with what is expected
 * where its feature is missing, and the tests turn that into an expected value, refusal text or
 * request. The phones are started once and shared, so what one test changes on a server stays for
 * the next. Each phone records its requests in one array, which is emptied before a call is
 * measured.
 */
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { isAttachmentSummary } from '#/contracts/conversation/attachments';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { guardedDecoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { fileSourceFromBytes } from '#/team-client/files/file-source';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { sampleFile } from '../../../../dev/host/sample/files';
import { linkPhone } from '../../../../dev/linked-phone';
import { startPlatform } from '../../../../dev/platform';
import { HOSTS } from '../../../../dev/sample/hosts';
import { LiveWorkspaceStore } from '../model/live/live-workspace-store';
import { AGENT_CALLS } from '../testing/sample-calls/agent-calls';
import { BROWSER_CALLS, BROWSER_PROFILE_CALLS } from '../testing/sample-calls/browser-calls';
import { CONVERSATION_CALLS, TASK_CALLS } from '../testing/sample-calls/conversation-calls';
import {
  MARKETPLACE_CALLS,
  PUSH_CALLS,
  USAGE_CALLS,
} from '../testing/sample-calls/marketplace-calls';
import {
  ACCOUNT_CALLS,
  CUSTOM_AGENT_CALLS,
  DEFAULT_PROVIDER_CALLS,
  PROVIDER_CALLS,
  REGISTRY_CALLS,
} from '../testing/sample-calls/provider-calls';
import { ROUTINE_CALLS } from '../testing/sample-calls/routine-calls';
import type {
  HostActions,
  SampleCalls,
  SamplePlace,
  Without,
} from '../testing/sample-calls/sample-call';
import { SERVER_CALLS } from '../testing/sample-calls/server-calls';
import { SETTINGS_CALLS } from '../testing/sample-calls/settings-calls';
import { WORKFLOW_CALLS } from '../testing/sample-calls/workflow-calls';
import { plainRequestContext } from '../testing/sample-request-context';
import { createBrowserActions } from './browser-actions';
import { createHostRequestActions, type HostRequestActions } from './host-request-actions';
import { createWorkflowActions } from './workflow-actions';

// Every action over real connections: with a server of today, with the same server before its last updates, and
// with one that answers the core alone.

type Name = keyof HostActions;

/** An action without a call is an error of the types. */
const CALLS: SampleCalls<Name> = {
  ...CONVERSATION_CALLS,
  ...TASK_CALLS,
  ...ROUTINE_CALLS,
  ...SETTINGS_CALLS,
  ...SERVER_CALLS,
  ...MARKETPLACE_CALLS,
  ...PUSH_CALLS,
  ...USAGE_CALLS,
  ...BROWSER_PROFILE_CALLS,
  ...BROWSER_CALLS,
  ...WORKFLOW_CALLS,
  ...AGENT_CALLS,
};
/**
 * Object.keys gives plain strings; the cast restores the action names so that they can index
 * CALLS.
 */
const NAMES = Object.keys(CALLS) as Name[];

/**
 * From a server with today's features to one that answers the core alone; each age gets its own
 * platform and phone.
 */
type Age = 'new' | 'older' | 'oldest';

/**
 * One linked phone with all that a test needs of it: what to call, where to call it, and what was
 * sent.
 */
type Phone = {
  actions: HostActions;
  /**
   * Kept apart from the actions, since the checks have a test of their own and the comparison of
   * action names must not see them.
   */
  checks: HostRequestActions['checks'];
  place: SamplePlace;
  /** What the running call has asked for. */
  sent: string[];
  /**
   * Ends the connections and the platform behind them, which belong to this phone alone.
   */
  close(): Promise<void>;
};

const SERVER_ID = HOSTS.studio.hostId;
const AGENT_ID = 'mira';
/**
 * Not the agent that the calls act on by default: this one is given a message before the tests,
 * and the sample calls find it through their place.
 */
const BUSY_AGENT_ID = 'bruno';

/**
 * Builds a platform, ages its server, links a phone and fills the server, in that order. The age
 * is switched before linking, so the phone never connects to the server at another age.
 */
async function startPhone(age: Age): Promise<Phone> {
  const platform = await startPlatform({});
  platform.switches.changeHostAge({ hostId: SERVER_ID, age });
  const manager = await linkPhone(platform.accountOrigin, [SERVER_ID]);
  const sent: string[] = [];
  // A copy of the manager with one method replaced. Actions built on it are recorded, while calls
  // on the manager itself leave no trace in the array.
  const recording: ConnectionManager = {
    ...manager,
    request(hostId, method, route, ...rest) {
      // Noted before the request is passed on, so a request that fails still counts as sent.
      sent.push(`${method} ${route}`);
      return manager.request(hostId, method, route, ...rest);
    },
  };
  const context = plainRequestContext(recording, [SERVER_ID]);
  const liveState = new LiveWorkspaceStore();
  // The view support is a check and not an action; left in, it would break the comparison of names
  // in the first test. The browser actions also get the plain manager, so what they send through
  // it directly is not recorded.
  const { browserViewSupport: _, ...browser } = createBrowserActions({
    ...context,
    manager,
    liveState,
  });
  const { actions, checks } = createHostRequestActions(context);
  // Workflow and browser actions come from factories of their own and are merged in here, so the
  // calls see one flat set. The server is filled through the plain manager, which keeps those
  // uploads out of the record.
  return {
    actions: { ...actions, ...createWorkflowActions(context), ...browser },
    checks,
    place: { busyAgentId: BUSY_AGENT_ID, fileId: await fillHost(manager) },
    sent,
    async close() {
      // The connections go first, while the platform they lead to is still there.
      manager.disposeAll();
      await platform.close();
    },
  };
}

/** Gives the id of a file that is on the server now. */
async function fillHost(manager: ConnectionManager): Promise<string> {
  // Sets an avatar, sends the busy agent a message and uploads an attachment, one after the other.
  // Only the attachment's id is needed later; the first two answers are ignored.
  const { agent, attachments } = TEAM_API_ROUTES;
  const { path, name, mimeType } = sampleFile('portrait.jpg');
  // Read into memory once and used for both uploads, the avatar and the attachment.
  const upload = fileSourceFromBytes(name, mimeType, new Uint8Array(readFileSync(path)));
  await manager.request(SERVER_ID, 'PUT', agent.avatar(AGENT_ID), ignoreResponse, { upload });
  const body = { text: 'Good morning', attachmentDraftIds: [], replyToMessageId: null };
  const messages = agent.messages(BUSY_AGENT_ID);
  await manager.request(SERVER_ID, 'POST', messages, ignoreResponse, { body });
  // Name and type travel in the query, because the upload itself is the content of the request.
  const route = `${attachments}?name=portrait.jpg&mime=image/jpeg`;
  const decode = guardedDecoder(isAttachmentSummary, 'attachment');
  return (await manager.request(SERVER_ID, 'POST', route, decode, { upload })).id;
}

/**
 * Filled in beforeAll, which runs after the test tables are built. Tables may therefore use names
 * and calls, but the phones themselves must be looked up inside a test.
 */
let phones: Record<Age, Phone>;

beforeAll(async () => {
  // The three platforms don't depend on each other, so they start side by side.
  const [latest, older, oldest] = await Promise.all([
    startPhone('new'),
    startPhone('older'),
    startPhone('oldest'),
  ]);
  phones = { new: latest, older, oldest };
});

afterAll(() => Promise.all(Object.values(phones).map((phone) => phone.close())));

/** What the user is told; nothing for what never fails for want of a feature. */
const textOf = (without: Without) =>
  without?.startsWith('mobile.') ? currentText().t(without as MobileKey) : '';

/**
 * Runs the sample call of one action, the second entry of its pair, on the phone of the given age.
 * The first entry says what to expect where the feature is missing.
 */
async function run(name: Name, age: Age): Promise<unknown> {
  const { actions, place, sent } = phones[age];
  // Emptied in place: the recording manager holds this same array, and a new one would stay empty.
  sent.length = 0;
  return CALLS[name][1](actions, AGENT_ID, SERVER_ID, place);
}

test('no action is left out', () => {
  // Compared as sets in both directions: an action without a call fails, and so does a call whose
  // action is gone.
  expect(new Set(NAMES)).toEqual(new Set(Object.keys(phones.new.actions)));
});

describe('with a server of today', () => {
  test.each(NAMES)('%s', async (name) => {
    // Null is how an action says that the server lacks the feature, which must not happen here.
    expect(await run(name, 'new')).not.toBeNull();
  });
});

/** What an older server has of today's features, it has on older paths. */
const OLDER_PATHS: Partial<Record<Name, string>> = {
  listEventRoutines: 'POST /v1/admin/events/routines/list',
  saveEventRoutine: 'POST /v1/admin/events/routines/save',
  loadVault: 'POST /v1/admin/vault/list',
  saveVaultItem: 'POST /v1/admin/vault/save',
  deleteVaultItem: 'POST /v1/admin/vault/delete',
};

describe('with a server before its last updates', () => {
  test.each(NAMES)('%s', async (name) => {
    const [without] = CALLS[name];
    // The result is dropped and only a refusal is kept, because a server of this age may or may
    // not have the feature.
    const refusal = await run(name, 'older').then(
      () => null,
      (error: Error) => error.message,
    );
    // Either outcome is fine, but a refusal must carry the announced text. Where none is announced
    // the expected text is empty, so an ordinary error fails the test.
    if (refusal !== null) expect(refusal).toBe(textOf(without));
    // Checked only for the actions listed above. They may send other requests too, so the path has
    // to be among them, not alone.
    const path = OLDER_PATHS[name];
    if (path) expect(phones.older.sent).toContain(path);
  });
});

describe('with a server that answers the core alone', () => {
  test.each(NAMES)('%s', async (name) => {
    const [without] = CALLS[name];
    const running = run(name, 'oldest');
    // The marker picks the outcome: null for a null answer, 'nothing' for an empty list, 'works'
    // for a real answer, 'refused' for a failure of whatever text. What remains is a text key, and
    // the failure must then read exactly like its translation.
    if (without === null) expect(await running).toBeNull();
    else if (without === 'nothing') expect(await running).toEqual([]);
    else if (without === 'works') expect(await running).not.toBeNull();
    else if (without === 'refused') await expect(running).rejects.toThrow();
    else await expect(running).rejects.toThrow(new Error(textOf(without)));
    // Only 'works' and 'refused' may reach the server; in the other cases the phone has to decide
    // without asking. This stands after the awaits, when the call has finished sending.
    expect(phones.oldest.sent.length > 0).toBe(without === 'works' || without === 'refused');
  });
});

describe('the AI providers of a server', () => {
  // Flattened into one row per call. The group goes in front of the name, so calls with the same
  // name in two groups stay apart in the report.
  const calls = Object.entries({
    provider: PROVIDER_CALLS,
    account: ACCOUNT_CALLS,
    'custom agent': CUSTOM_AGENT_CALLS,
    registry: REGISTRY_CALLS,
    default: DEFAULT_PROVIDER_CALLS,
  }).flatMap(([group, ofGroup]) =>
    Object.entries(ofGroup).map(([name, call]) => [`${group}: ${name}`, call] as const),
  );
  // A function and not a constant, since the phones don't exist yet when this block is read.
  const adminOf = (age: Age) => phones[age].actions.providerAdmin(SERVER_ID);

  test.each(calls)('%s', async (_, call) => {
    // The same call has to give an answer at both ages, whatever paths it takes to get there.
    expect(await call(adminOf('new'))).not.toBeNull();
    expect(await call(adminOf('older'))).not.toBeNull();
  });

  test('an older one is asked on its own paths', async () => {
    const { sent } = phones.older;
    // These calls don't go through run, so the record is emptied by hand.
    sent.length = 0;
    const admin = adminOf('older');
    await admin.readRuntimes();
    await admin.startCodeSignIn('claude');
    await admin.submitCode('claude', 'code-1');
    await admin.keyState('opencode');
    await admin.listCustom();
    // Order and number count here: five calls, five POST requests. Requests of other methods are
    // filtered out first.
    expect(sent.filter((call) => call.startsWith('POST'))).toEqual([
      'POST /v1/admin/providers/v4/runtimes/status',
      'POST /v1/admin/providers/v4/code-login/start',
      'POST /v1/admin/providers/v4/code-login/submit',
      'POST /v1/admin/providers/api-key/state',
      'POST /v1/admin/providers/custom',
    ]);
  });
});

test('checks follow what a server has told', () => {
  const [latest, oldest] = [phones.new.checks, phones.oldest.checks];
  // These two give a list and a set of flags, not a single boolean, and are checked separately
  // below.
  const { serverCapabilities, attachmentSupport, ...features } = latest;
  for (const name of Object.keys(features) as (keyof typeof features)[]) {
    // Each check holds for today's server, and fails for the oldest one and for an empty server
    // id.
    expect([latest[name](SERVER_ID), oldest[name](SERVER_ID), latest[name]('')]).toEqual([
      true,
      false,
      false,
    ]);
  }
  expect(Object.values(attachmentSupport(SERVER_ID))).toEqual([true, true, true, true]);
  expect(Object.values(attachmentSupport('nowhere'))).toEqual([false, false, false, false]);
  expect(serverCapabilities(SERVER_ID)).toContain('agent-memories-v1');
  // Compared by identity: two unknown servers get the very same list, so code that compares by
  // reference sees no change between them.
  expect(serverCapabilities('nowhere')).toBe(serverCapabilities('elsewhere'));
});
