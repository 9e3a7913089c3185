/*
 * Tests the read and unread marks of chats against a small scripted server. Its truth is a record
 * of counts. Requests wait until a test serves them and hands out or fails their answers, and what
 * the server tells by itself waits in a second queue, so a test decides what overtakes what. The
 * named cases each fix one such order, while a property test plays random ones and compares the
 * end with the server's record.
 */
import * as fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { systemAlert } from '#/platform/system-alert';
import { createRemoteReadRefresh } from '#/team-client/links/remote-reads';
import { pause, ScriptedAnswers } from '../../testing/scripted-answers';
import { LiveWorkspaceStore } from '../live/live-workspace-store';
import type { HostRequest } from '../workspace-types';
import { createConversationReads } from './conversation-reads';

/** Two servers with an agent "mira" each. What they have unread, they tell when asked. */
function start() {
  const answers = new ScriptedAnswers();
  const liveState = new LiveWorkspaceStore();
  const unread: Record<string, number> = { mira: 2, nora: 1 };
  const sent: string[] = [];
  /** What the server has told by itself, and is still on its way. */
  const told: (() => void)[] = [];
  /** Servers tell the number, or only that something has happened. */
  const change = (agentId: string, count: number, isNumberTold: boolean) => {
    // A count that stays the same tells nothing, so reading a chat twice queues one event at most.
    if (unread[agentId] === count) return;
    unread[agentId] = count;
    // The number is fixed when the change happens, not when the event arrives, so a late event can
    // carry an old count. The other kind makes the phone ask, and brings what holds by then.
    told.push(() => {
      if (isNumberTold) reads.applyConversationReads('s1', counts({ [agentId]: count }));
      else void reads.refreshConversationReads('s1');
    });
  };
  const request: HostRequest = async (method, route, decode, body) => {
    sent.push(`${method} ${route.replace('/v1/agents/', '')} ${JSON.stringify(body) ?? ''}`.trim());
    // For /v1/agents/mira/conversation/read the parts are an empty string, v1, agents and mira, so
    // the agent is at index 3.
    const agentId = route.split('/')[3] ?? '';
    // Passed on as a function, so that the script picks the moment at which the server reads or
    // changes its counts.
    const answer = () => {
      if (route.endsWith('conversation-reads')) {
        return Object.fromEntries(
          Object.entries(unread).map(([id, unreadCount]) => [id, { unreadCount }]),
        );
      }
      if (method === 'GET') {
        const message = { id: `last-${agentId}`, text: '', createdAt: '2026-03-01T08:00:00.000Z' };
        return {
          ...{ agentId, threadId: null, activeTurnId: null, revision: 1, references: {} },
          messages: [{ ...message, author: 'user', status: 'completed' }],
          pageInfo: { hasOlder: false, olderCursor: null },
        };
      }
      // A mark goes through the same change as any other, so besides its answer it queues an event
      // if the count differs.
      change(agentId, route.endsWith('/unread') ? 1 : 0, true);
      return { unreadCount: unread[agentId] };
    };
    return decode(await answers.request(answer));
  };
  // Only s1 is given a capability, and no conversation is held as loaded. A mark without a message
  // ID therefore has to ask the server for the last message.
  const reads = createConversationReads({
    liveState,
    readRefresh: createRemoteReadRefresh(),
    request,
    conversationStore: () => ({ get: () => undefined, isUpToDate: () => false }),
    isRemoved: () => false,
    capabilities: new Map([['s1', ['conversation-unread']]]),
    activeServerId: () => 's1',
  });
  reads.applyConversationReads('s1', counts(unread));
  reads.applyConversationReads('s2', counts(unread));
  const unreadOn = (serverId: string) => liveState.get().unreadAgentIds.get(serverId);
  // Runs until no request is left. The pause after each answer lets the code send its next one,
  // such as the mark that follows a page. Events in told are not delivered here.
  const settle = async () => {
    await pause();
    while (!answers.isIdle) {
      answers.serve();
      answers.receive();
      await pause();
    }
  };
  return { answers, change, reads, sent, settle, told, unread, unreadOn, liveState };
}

const counts = (unread: Record<string, number>) =>
  Object.fromEntries(Object.entries(unread).map(([id, unreadCount]) => [id, { unreadCount }]));

test('marks of one agent go out one after the other, and leave its namesake alone', async () => {
  const { reads, sent, settle, unreadOn, liveState } = start();
  reads.markAgentRead('mira', 'm1', 's1');
  // The mark shows at once, before any request has been answered.
  expect(unreadOn('s1')).toEqual(['nora']);
  reads.markAgentRead('mira', null, 's1');
  reads.markAgentRead('nora', 'n1', 's1');
  await pause();
  // The second mark for mira is held back until the first is answered, while nora does not have to
  // wait for it.
  expect(sent).toEqual([
    'POST mira/conversation/read {"throughMessageId":"m1"}',
    'POST nora/conversation/read {"throughMessageId":"n1"}',
  ]);
  await settle();
  expect(sent[2]).toBe('POST mira/conversation/unread {}');
  expect(unreadOn('s1')).toEqual(['mira']);
  expect(unreadOn('s2')).toEqual(['mira', 'nora']);
  expect(liveState.get().unreadCounts.get('s2')?.get('mira')).toBe(2);
});

test('whoever marks one chat while the marks are read still learns of the others', async () => {
  const { reads, settle, unread, unreadOn } = start();
  // Written straight into the record, so no event is queued and only the read under way can bring
  // vera to the phone.
  unread.vera = 1;
  const reading = reads.refreshConversationReads('s1');
  reads.markAgentRead('mira', 'm1', 's1');
  await settle();
  await reading;
  expect(unreadOn('s1')).toEqual(['nora', 'vera']);
});

test('two chats marked in a row stay read, also if the marks were told in between', async () => {
  const { reads, settle, unread, unreadOn } = start();
  reads.markAgentRead('mira', 'm1', 's1');
  reads.markAgentRead('nora', undefined, 's1');
  await pause();
  // The server has told them before it had either of the two.
  reads.applyConversationReads('s1', counts(unread));
  await settle();
  expect(unreadOn('s1')).toEqual([]);
});

test('a chat of which nothing is loaded is read to its last message', async () => {
  const { reads, sent, settle, unreadOn } = start();
  reads.markAgentRead('mira', undefined, 's1');
  await settle();
  expect(sent).toEqual([
    'GET mira/conversation-page?limit=1',
    'POST mira/conversation/read {"throughMessageId":"last-mira"}',
  ]);
  expect(unreadOn('s1')).toEqual(['nora']);
});

test('a mark that the server refuses is taken back', async () => {
  const { answers, reads, settle, unreadOn } = start();
  reads.markAgentRead('mira', 'm1', 's1');
  await pause();
  answers.fail();
  await settle();
  expect(unreadOn('s1')).toContain('mira');
});

test('a server that can not mark a chat unread needs an update', () => {
  const show = vi.spyOn(systemAlert, 'show').mockReturnValue();
  const { reads, sent, unreadOn } = start();
  // Server s2 has no capabilities, so the mark ends in an alert: nothing is sent and the counts
  // stay.
  reads.markAgentRead('vera', null, 's2');
  expect(show.mock.calls[0]?.[0]).toBe('Update the server first');
  expect([unreadOn('s2'), sent]).toEqual([['mira', 'nora'], []]);
});

test('marking all read reads each chat to its last message', async () => {
  const { reads, settle, unreadOn, sent } = start();
  const marked = reads.markAllRead();
  await settle();
  await marked;
  expect(unreadOn('s1')).toEqual([]);
  expect(sent).toContain('POST nora/conversation/read {"throughMessageId":"last-nora"}');
});

test('a chat that holds nothing new leaves the list of chats as it is', async () => {
  const { reads, settle, liveState } = start();
  reads.markAgentRead('mira', 'm1', 's1');
  await settle();
  const { unreadAgentIds } = liveState.get();
  reads.markAgentRead('mira', 'm1', 's1');
  await settle();
  // Compares identity, not content: a second mark that changes nothing must not replace the map.
  expect(liveState.get().unreadAgentIds).toBe(unreadAgentIds);
});

test.each([
  ['stays so, with no word of a failure, when only the answer got lost', true, 0],
  ['is read again, and its user hears of it, when the server has never known', false, 1],
])('a chat that is marked unread %s', async (_, hasArrived, alerts) => {
  // Clears the calls counted by earlier tests, since the number of alerts is checked below.
  const show = vi.spyOn(systemAlert, 'show').mockReset();
  const { answers, reads, settle, unread, unreadOn } = start();
  unread.mira = 0;
  reads.markAgentRead('mira', null, 's1');
  await pause();
  // Acts as if the request had reached the server before its answer got lost. In the other case
  // the record stays at 0 and the mark has to vanish again.
  if (hasArrived) unread.mira = 1;
  answers.fail();
  await settle();
  expect(unreadOn('s1')?.includes('mira')).toBe(hasArrived);
  expect(show).toHaveBeenCalledTimes(alerts);
});

type Phone = ReturnType<typeof start>;

/**
 * Each step is one thing that can happen on the server, on the phone or between them. Steps with
 * nothing to act on, such as an event from an empty queue, do nothing, so they can be played in
 * any order.
 */
const STEPS = {
  write: ({ change }) => change('mira', 1, false),
  writeAndTell: ({ change }) => change('mira', 2, true),
  readElsewhere: ({ change }) => change('mira', 0, true),
  writeToOther: ({ change }) => change('nora', 3, true),
  readOtherElsewhere: ({ change }) => change('nora', 0, false),
  markRead: ({ reads }) => reads.markAgentRead('mira', 'm1', 's1'),
  markLatestRead: ({ reads }) => reads.markAgentRead('nora', undefined, 's1'),
  markUnread: ({ reads }) => reads.markAgentRead('mira', null, 's1'),
  load: ({ reads }) => void reads.refreshConversationReads('s1'),
  receiveEvent: ({ told }) => told.shift()?.(),
  serve: ({ answers }) => answers.serve(),
  receiveAnswer: ({ answers }) => answers.receive(),
  // Takes the newest answer first, which lets it overtake older ones.
  receiveLastAnswer: ({ answers }) => answers.receive('last'),
} satisfies Record<string, (phone: Phone) => void>;

async function play(steps: readonly (keyof typeof STEPS)[]): Promise<void> {
  const phone = start();
  for (const step of steps) {
    STEPS[step](phone);
    await pause();
  }
  const { told, unread, unreadOn, liveState, settle } = phone;
  // Runs at least once, as answers may be pending without any event. Settling can queue new events
  // through marks that reach the server, so it goes on until none is left.
  do {
    told.shift()?.();
    await settle();
  } while (told.length > 0);
  const marked = Object.keys(unread).filter((agentId) => unread[agentId]);
  expect([...(unreadOn('s1') ?? [])].sort()).toEqual(marked);
  // Compares the zeros too, which the list of unread agents above can not show.
  expect(Object.fromEntries(liveState.get().unreadCounts.get('s1') ?? [])).toEqual(unread);
}

test('the marks end as those of the server, whatever overtakes what on its way', async () => {
  const step = fc.constantFrom(...(Object.keys(STEPS) as (keyof typeof STEPS)[]));
  // The fixed seed makes each run play the same sequences, so a failure can be repeated.
  await fc.assert(fc.asyncProperty(fc.array(step, { maxLength: 30 }), play), {
    seed: 16,
    numRuns: 500,
  });
});

test('marks that are told all the time keep nobody waiting for the others', async () => {
  const { answers, reads, sent, unreadOn } = start();
  const reading = reads.refreshConversationReads('s1');
  answers.serve();
  // The answer was served with 2 for mira and 1 for nora, and is overtaken by a 0 for mira. The
  // newer 0 must hold, and nora must come from that same answer without a second request.
  reads.applyConversationReads('s1', counts({ mira: 0 }));
  answers.receive();
  await reading;
  expect(unreadOn('s1')).toEqual(['nora']);
  expect(sent).toHaveLength(1);
});
