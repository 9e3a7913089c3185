/*
 * Opens workspaces against a development platform that is started anew for each test, and checks
 * what their held and live state show while servers fail, return, change roles or lose events.
 * Trouble is caused through the platform's switches. openWorkspace links each server of an account
 * and leaves its clean-up in a shared list, which tests may run early to end a session and which
 * runs again after each test. Most state arrives by itself, so expectations wait for it.
 */
import { QueryObserver } from '@tanstack/react-query';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { RequestId } from '#/contracts/values/value-guards';
import { setAppState } from '#/platform/app-state.web';
import { databases } from '#/platform/database';
import { InactiveRequestError } from '#/shared/lib/request-fate';
import { listMcpServers } from '#/team-client/team-admin/mcp-requests';
import { Browser } from '../../../../dev/host/browser/browser';
import { openConnections } from '../../../../dev/linked-phone';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';
import { HOSTS } from '../../../../dev/sample/hosts';
import { call, signIn } from '../../../../dev/test-phone';
import { messageCache } from '../model/caches/message-cache';
import { closeCaches, flushCaches } from '../model/caches/workspace-caches';
import { markHostQueriesStale } from '../model/events/event-query-sync';
import { queryKeys } from '../model/query-keys';
import { MobileConnectionAnalytics } from '../model/servers/connection-analytics';
import { bindServerLink } from '../model/servers/link-binding';
import { runTeamRequest } from '../model/team-request';
import { connectBareWorkspace, openAccount } from '../testing/sample-workspace';

// The workspace as screens have it, over real connections to real servers; only the screens are missing.

const STUDIO = HOSTS.studio.hostId;
const LIBRARY = HOSTS.library.hostId;
const WORKSHOP = HOSTS.workshop.hostId;

/**
 * For waits that include connecting, which may need more than the one second that vi.waitFor
 * allows by default.
 */
const PATIENTLY = { timeout: 15_000 };

let platform: DevelopmentPlatform;
/**
 * Shared by all workspaces that a test opens, so one call ends them all.
 */
let ends: (() => void)[] = [];

function endAll(): void {
  // What was added last ends first: a workspace stops before its links are cut, and its connection
  // manager goes last.
  for (const end of ends.reverse()) end();
  // Emptied so that the call after each test does nothing more where a test has already ended its
  // session.
  ends = [];
}

beforeAll(async () => {
  await databases.loading;
});
beforeEach(async () => {
  // Stands in for the browser's frames, at about sixty a second. It gives back the timer, which is
  // why clearTimeout can serve as its counterpart.
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
  vi.stubGlobal('cancelAnimationFrame', clearTimeout);
  platform = await startPlatform({});
});
afterEach(async () => {
  // A test that fails halfway may leave a false clock or an app in the background, so both are put
  // right before anything is ended. The platform closes last, when its clients have gone.
  vi.useRealTimers();
  setAppState('active');
  endAll();
  closeCaches();
  await platform.close();
});

type Workspace = Awaited<ReturnType<typeof openWorkspace>>;

/**
 * Given the account of an earlier workspace, it goes on with that state; otherwise it starts with
 * a new account.
 */
async function openWorkspace(account = openAccount(platform.accountOrigin)) {
  const { accountOrigin } = platform;
  const { directory: teamDirectory, manager } = await openConnections(accountOrigin);
  const workspace = connectBareWorkspace(accountOrigin, { teamDirectory, manager }, account);
  const links = new Map<string, () => void>();
  // Brings the links in line with the servers of the account. It runs at every change of the held
  // state, so it must do nothing when the two already agree.
  const linkHosts = () => {
    const { servers } = account.held.getState();
    for (const [id, unlink] of links) {
      if (servers.some((server) => server.id === id)) continue;
      // Taken out first: should unlinking change the held state, linkHosts runs again and must not
      // find this link.
      links.delete(id);
      unlink();
    }
    for (const { id: hostId, publicKey } of servers) {
      if (links.has(hostId)) continue;
      const onOutdated = (id: string) => markHostQueriesStale(workspace.queryClient, id);
      // The workspace's own link handlers, with one added that marks the queries of a server stale
      // when its data is outdated.
      const owner = { ...workspace.links, onOutdated };
      const { register } = workspace.links;
      const analytics = new MobileConnectionAnalytics();
      // Holds the place while binding. If binding changes the held state at once, linkHosts runs
      // again inside this call, and without the entry it would bind the same server twice.
      links.set(hostId, () => {});
      links.set(hostId, bindServerLink({ hostId, publicKey, manager, register, analytics, owner }));
    }
  };
  // An account from an earlier session already has servers, and a subscription tells only of later
  // changes.
  linkHosts();
  // The entries are evaluated from top to bottom, so linkHosts is listening before the workspace
  // starts and finds its servers.
  ends.push(
    () => manager.disposeAll(),
    () => {
      for (const unlink of links.values()) unlink();
    },
    account.held.subscribe(linkHosts),
    workspace.start(),
  );

  const { held, liveState } = account;
  const stateOf = (hostId: string) =>
    held.getState().servers.find(({ id }) => id === hostId)?.state;
  // Waits until the agent lists of all the given servers are loaded.
  const loaded = (...hostIds: string[]) =>
    vi.waitFor(() => {
      for (const id of hostIds) expect(liveState.get().agentListLoaded.get(id)).toBe(true);
    }, PATIENTLY);
  return { ...workspace, held, liveState, stateOf, loaded };
}

test('what a server can do is known by the time it shows online', async () => {
  const { held, stateOf, checks } = await openWorkspace();
  const known: boolean[] = [];
  held.subscribe(() => {
    // Noted in the very change that shows the server online. If its capabilities came later, the
    // first entry would be false, and no waiting could mend that.
    if (stateOf(STUDIO) === 'online') known.push(checks.canRetryMessage(STUDIO));
  });
  await vi.waitFor(() => expect(known[0]).toBe(true), PATIENTLY);
});

test('two servers with an agent of the same id are kept apart', async () => {
  const { actions, held, liveState, loaded } = await openWorkspace();
  await loaded(STUDIO, LIBRARY);
  await actions.loadConversation('mira', STUDIO);
  await actions.loadConversation('mira', LIBRARY);
  const texts = (hostId: string) =>
    actions
      .conversationStore(hostId)
      .get('mira')
      ?.messages.map(({ text }) => text);
  // Both servers have an agent mira, so a store that went by agent id alone would give the same
  // texts twice.
  expect(texts(STUDIO)).not.toEqual(texts(LIBRARY));

  actions.toggleAgentPin('mira', LIBRARY);
  const { preferencesByServer } = held.getState();
  expect(preferencesByServer.get(LIBRARY)?.pinned).toEqual(['mira']);
  expect(preferencesByServer.get(STUDIO)?.pinned).toEqual([]);

  const isUnread = (hostId: string) => liveState.get().unreadAgentIds.get(hostId)?.includes('mira');
  // The same id is marked unread on one server and read on the other, so a mix-up would show in
  // either direction.
  actions.markAgentUnread('mira', STUDIO);
  actions.markAgentRead('mira', undefined, LIBRARY);
  expect([isUnread(STUDIO), isUnread(LIBRARY)]).toEqual([true, false]);
});

test('a server that comes and goes keeps its agents, and the others never notice', async () => {
  const { actions, held, liveState, loaded, stateOf } = await openWorkspace();
  await loaded(STUDIO, WORKSHOP, LIBRARY);
  // Counted before the server goes, to show that its agents stay in the list while it is offline.
  const agentCount = held.getState().agents.length;
  platform.switches.takeHostOffline(HOSTS.studio);
  await vi.waitFor(() => expect(stateOf(STUDIO)).toBe('offline'), PATIENTLY);
  const chat = actions.conversationStore(STUDIO);
  // Opened while the server is away and never loaded by hand: the last check wants it filled once
  // the server is back.
  chat.subscribe('bruno', () => {});
  // The entry is removed, not set to false, so waiting for loaded below means a new load and not
  // the old one.
  expect(liveState.get().agentListLoaded.has(STUDIO)).toBe(false);
  expect(liveState.get().personalAttentionByServer.get(STUDIO)?.stale).toBe(true);
  expect(held.getState().agents).toHaveLength(agentCount);
  expect(stateOf(LIBRARY)).toBe('online');

  platform.switches.bringHostBack(HOSTS.studio);
  await loaded(STUDIO);
  expect(stateOf(STUDIO)).toBe('online');
  await vi.waitFor(() =>
    expect(liveState.get().personalAttentionByServer.get(STUDIO)?.stale).toBe(false),
  );
  await vi.waitFor(() => expect(chat.get('bruno'), 'a chat opened meanwhile').toBeDefined());
});

test('each server in trouble says so in a sentence, and the others work on', async () => {
  const { switches } = platform;
  // All three troubles are set before the workspace opens, so that its first requests meet them.
  switches.demandNewerApp({ hostId: WORKSHOP, on: true });
  switches.spoilNextRequest({ hostId: LIBRARY, kind: 'error', path: '/v1/agents', status: 403 });
  const broken = { kind: 'answer', body: { sections: 'none' } } as const;
  // A well-delivered answer of the wrong shape. It costs only the sections: the server itself
  // stays online.
  switches.spoilNextRequest({ hostId: STUDIO, path: '/v1/sidebar-layout', ...broken });
  const { held, loaded, stateOf } = await openWorkspace();
  await loaded(STUDIO);
  const failureOf = (hostId: string) =>
    held.getState().servers.find(({ id }) => id === hostId)?.connectionFailure?.message;
  await vi.waitFor(() => expect([WORKSHOP, LIBRARY].map(stateOf)).toEqual(['error', 'error']));
  expect(failureOf(WORKSHOP)).toMatch(/Update both/);
  expect(failureOf(LIBRARY)).toMatch(/The agents could not be loaded\./);
  expect(stateOf(STUDIO)).toBe('online');
  expect(held.getState().sidebarByServer.get(STUDIO)).toEqual({
    layout: null,
    error: 'Could not load the sections.',
  });

  // Only one request was to be spoiled, so after a restart the agents load and the error gives way
  // to online.
  switches.restartHost(HOSTS.library);
  await loaded(LIBRARY);
  expect(stateOf(LIBRARY)).toBe('online');
});

test('a new role holds at once on the connection that was there before', async () => {
  const { actions, context, loaded } = await openWorkspace();
  await loaded(WORKSHOP);
  const readMcpServers = () => runTeamRequest(listMcpServers(context.teamApi(WORKSHOP)));
  // Must succeed with the old role, or the refusal at the end would prove nothing.
  await readMcpServers();

  const { accountOrigin } = platform;
  // Another member makes the change directly at the platform, past the workspace under test.
  const token = await signIn(accountOrigin, 'ben@example.com');
  const members = `/v2/remote/hosts/${WORKSHOP}/members/`;
  const { body } = await call(accountOrigin, 'GET', members, { token });
  const ada = body.members.find(({ email }: { email: string }) => email === 'ada@example.com');
  const change = { token, body: { role: 'member' } };
  await call(accountOrigin, 'PATCH', `${members}${ada.membershipId}`, change);
  // The server list is read again, but no link is opened anew by the test. The same request is
  // then refused with 403.
  await actions.reloadServerList();
  await expect(readMcpServers()).rejects.toMatchObject({ reference: 'http/403' });
});

test('nothing that comes late brings back a server that the user has left', async () => {
  const { actions, held, liveState, loaded } = await openWorkspace();
  await loaded(LIBRARY);
  await actions.loadConversation('mira', LIBRARY);
  // Holds back the answers on three routes for 300 ms, long enough for the user to leave in
  // between.
  const late = { hostId: LIBRARY, kind: 'late', delayMs: 300 } as const;
  for (const path of ['/v1/agents/mira', '/v1/agents', '/v1/agents/conversation-reads']) {
    platform.switches.spoilNextRequest({ ...late, path });
  }
  // Either call may fail once the server is gone. The test cares only that both have ended.
  const waiting = Promise.allSettled([
    actions.loadConversation('mira', LIBRARY, true),
    actions.updateAgent({ agentId: 'mira', name: 'Mira' }, LIBRARY),
  ]);
  await actions.leaveServer(LIBRARY);
  await waiting;
  // Longer than the delay of 300 ms, so that late answers to requests that nobody here awaits have
  // come in too.
  await new Promise((resolve) => setTimeout(resolve, 400));
  const { servers, agents, sidebarByServer, hostHiddenByServer } = held.getState();
  expect(servers.map(({ id }) => id)).not.toContain(LIBRARY);
  expect(agents.filter(({ serverId }) => serverId === LIBRARY)).toEqual([]);
  expect(actions.conversationStore(LIBRARY).get('mira')).toBeUndefined();
  // Looks through every map of the live state, so one that is added later is covered without a
  // change here.
  const maps = [sidebarByServer, hostHiddenByServer, ...Object.values(liveState.get())];
  expect(maps.filter((map) => map.has(LIBRARY))).toEqual([]);
});

test('a request is answered once, and one that was answered elsewhere leaves the list', async () => {
  const { actions, liveState, loaded } = await openWorkspace();
  await loaded(STUDIO);
  const requestId = 'approval-receipts';
  // Read anew at each call, since the state is replaced as requests come and go.
  const attention = () => liveState.get().personalAttentionByServer.get(STUDIO);
  const open = () => attention()?.approvals.find((one) => one.requestId === requestId);
  const question = () => attention()?.prompts.find((one) => one.requestId === 'question-version');
  await vi.waitFor(() => expect([open(), question()]).not.toContain(undefined));
  const asked = question();
  if (asked) await actions.respondToQuestions(STUDIO, asked, { version: ['1.0.1'] });
  await vi.waitFor(() => expect(question()).toBeUndefined());

  // From here the phone does not hear that the approval is settled, so it still shows it as open.
  platform.switches.loseEvents({ hostId: STUDIO, on: true });
  platform.switches.settleApproval({ hostId: STUDIO, requestId, decision: 'decline' });
  const approval = open();
  if (!approval) throw new Error('Nothing waits.');
  const answer = () => actions.respondToApproval(STUDIO, approval, 'accept');
  // The refused answer itself must take the approval off the list, as no event will do so.
  await expect(answer()).rejects.toThrow(InactiveRequestError);
  expect(open()).toBeUndefined();
  // Uses the approval kept from before: a second answer fails in the same way though the list no
  // longer has it.
  await expect(answer()).rejects.toThrow(InactiveRequestError);
});

test('with a renewed session, all goes on where it was', async () => {
  const first = await openWorkspace();
  await first.loaded(STUDIO);
  await first.actions.loadConversation('mira', STUDIO);
  const chat = first.actions.conversationStore(STUDIO);
  // Not added to the clean-up, so it outlives the first session and keeps the chat open for the
  // next.
  chat.subscribe('mira', () => {});
  endAll();
  const { actions, account, loaded } = await openWorkspace(first.account);
  // Checked before waiting for any load: the agents come from the account that was passed on.
  expect(account.held.getState().agents).not.toEqual([]);
  await loaded(STUDIO);
  // It must be the same object, or screens that subscribed in the first session would hear nothing
  // of the second.
  expect(actions.conversationStore(STUDIO)).toBe(chat);
  const text = 'Is the cake still a surprise?';
  const where = { hostId: STUDIO, agentId: 'mira', email: 'ben@example.com' };
  platform.switches.writeAsMember({ ...where, text });
  await vi.waitFor(() =>
    expect(chat.get('mira')?.messages.map((message) => message.text)).toContain(text),
  );
});

/** What screens show of a server's work, with Mira's chat and queue open. */
async function lookAtStudio({ actions, liveState, queryClient, loaded }: Workspace) {
  await loaded(STUDIO);
  const chat = actions.conversationStore(STUDIO);
  // Keeps the chat open, as a screen would, until the session ends.
  ends.push(chat.subscribe('mira', () => {}));
  await actions.loadConversation('mira', STUDIO);
  // Plays the part of a screen that shows the queue: the query is fetched because something
  // subscribes to it.
  const queue = new QueryObserver(queryClient, {
    queryKey: queryKeys.chatQueue(STUDIO, 'mira'),
    queryFn: () => actions.loadQueue('mira', STUDIO),
  });
  ends.push(queue.subscribe(() => {}));
  // Gives a function and not a picture, so that each try of a wait reads the present state.
  return () => {
    const live = liveState.get();
    const { prompts, approvals, takeovers } = live.personalAttentionByServer.get(STUDIO) ?? {};
    // Sorted, because two phones may have learned of the same requests in a different order.
    const ids = (requests?: readonly { requestId: RequestId }[]) =>
      requests?.map(({ requestId }) => requestId).sort();
    // Each part must be changed by workUnheard, as the test demands that none stays as it was. A
    // new part here needs something there that moves it.
    return {
      // Further up, each has what it has read.
      texts: chat
        .get('mira')
        ?.messages.map(({ text }) => text)
        .slice(-20),
      queue: queue.getCurrentResult().data?.deliveries.map(({ text }) => text),
      requests: [prompts, approvals, takeovers].map(ids),
      tabs: live.browserTabs.get(STUDIO),
      unread: Object.fromEntries(live.unreadCounts.get(STUDIO) ?? []),
    };
  };
}

/** Much happens on the server of which the phone hears nothing. */
function workUnheard(): void {
  const { switches, hosts } = platform;
  const state = hosts.get(STUDIO)?.state;
  if (!state) throw new Error('The host is not running.');
  // Off before the first change and on again after the last, so that none of the changes in
  // between reaches the phone as an event.
  switches.loseEvents({ hostId: STUDIO, on: true });
  const member = { hostId: STUDIO, email: 'ben@example.com' };
  switches.writeAsMember({ ...member, agentId: 'mira', text: 'Is the cake still a surprise?' });
  switches.writeAsMember({ ...member, agentId: 'mira', text: 'And who brings the candles?' });
  switches.writeAsMember({ ...member, agentId: 'bruno', text: 'Are the receipts in?' });
  // Of those that a server tells, few as they are, a phone can't know that others have been settled.
  const { requests } = state;
  // The requests are settled on the host's own state, without going through a phone.
  for (const { requestId } of requests.approvals) requests.settleApproval(requestId, 'decline');
  for (const { requestId } of requests.takeovers) requests.settleTakeover(requestId, 'cancel');
  for (const { requestId } of requests.prompts) requests.answer(requestId, {});
  const browser = state.of(Browser);
  browser.close(browser.display.tabs[0]?.id ?? '');
  switches.loseEvents({ hostId: STUDIO, on: false });
}

test.each([
  [
    'events were lost',
    () => {
      workUnheard();
      platform.switches.resetEvents({ hostId: STUDIO });
    },
  ],
  [
    'an hour in the background',
    () => {
      // Only the date is false. Timers stay real, so that waits and connections go on.
      vi.useFakeTimers({ toFake: ['Date'] });
      setAppState('background');
      workUnheard();
      // The server does not keep a connection for a phone that sleeps.
      platform.switches.restartHost({ hostId: STUDIO });
      // One hour in milliseconds, set before the app becomes active, so that whatever measures the
      // absence on return finds the full hour.
      vi.setSystemTime(Date.now() + 3_600_000);
      setAppState('active');
    },
  ],
])('after %s, all is as on a phone that has only now been connected', async (_, beAway) => {
  const see = await lookAtStudio(await openWorkspace());
  await vi.waitFor(() => expect(see().requests[1]).not.toEqual([]));
  // Comparing with the new phone alone would also pass if nothing had happened at all; this shows
  // that each part has moved.
  const before = see();
  beAway();
  // A second workspace with an account of its own, which has read everything afresh, is the
  // measure for the first.
  const seeAnew = await lookAtStudio(await openWorkspace());
  await vi.waitFor(() => {
    expect(see()).toEqual(seeAnew());
    // The name of the part goes with the check, so that a failure tells which one stood still.
    for (const [part, value] of Object.entries(see())) {
      expect(value, part).not.toEqual(Reflect.get(before, part));
    }
  }, PATIENTLY);
});

test('without a network, the servers and their agents are there as the user left them', async () => {
  const { actions, held, loaded } = await openWorkspace();
  await loaded(STUDIO, WORKSHOP, LIBRARY);
  await actions.loadConversation('mira', LIBRARY);
  actions.selectServer(LIBRARY);
  // This server leaves hiding to the app, as the check of the preferences below shows.
  actions.hideAgent('mira', LIBRARY);
  await vi.waitFor(() => expect(held.getState().serverDirectoryState).toBe('ready'));
  endAll();
  // Sees to it that what the caches still hold back is written before the next account reads it.
  flushCaches();

  // Only the account is opened, with no workspace and no connections, so all that it shows was
  // kept from before.
  const account = openAccount(platform.accountOrigin);
  const { servers, agents, activeServerId, preferencesByServer } = account.held.getState();
  expect(servers.map(({ id }) => id)).toEqual(held.getState().servers.map(({ id }) => id));
  // Nothing has tried to reach the servers yet, so none may claim to be online or offline.
  expect(new Set(servers.map(({ state }) => state))).toEqual(new Set(['unknown']));
  const { hostHiddenByServer } = held.getState();
  // Agents hidden by their server are not expected back. One hidden only in the preferences stays
  // in the list, with its id under hidden.
  const shown = held
    .getState()
    .agents.filter(({ serverId, id }) => !hostHiddenByServer.get(serverId)?.includes(id));
  expect(agents).toEqual(shown);
  expect(activeServerId).toBe(LIBRARY);
  expect(preferencesByServer.get(LIBRARY)?.hidden).toEqual(['mira']);
  expect(messageCache.read(LIBRARY, 'mira')?.messages.length).toBeGreaterThan(0);
});
