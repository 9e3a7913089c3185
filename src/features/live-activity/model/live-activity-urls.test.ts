/*
 * Sends links through a round trip: `liveActivityOpenUrl` and `liveActivityActionUrl` build them,
 * and `readLiveActivityLink` takes them apart with a key lookup that knows one server. An action
 * that cannot be read or verified has to come back as the plain list.
 */
import { expect, test } from 'vitest';
import {
  LIVE_ACTIVITY_LIST_URL,
  type LinkedAction,
  liveActivityActionUrl,
  liveActivityOpenUrl,
  readLiveActivityLink,
} from './live-activity-urls';

const KEY = new Uint8Array(32).fill(1);
const OTHER_KEY = new Uint8Array(32).fill(2);
const LIST = { type: 'list' };

const read = (link: string) =>
  readLiveActivityLink(link, (serverId) => (serverId === 'studio' ? KEY : null));

/**
 * The space and the ampersand in `agentId` would break the query apart if they went in unencoded.
 */
const decline: LinkedAction = {
  type: 'respond-approval',
  serverId: 'studio',
  agentId: 'a b&c',
  requestId: 7,
  decision: 'decline',
};

test('a link tells what it was made of', () => {
  const open = liveActivityOpenUrl('studio 1', 'a&b');
  expect(open).toBe('vosel-bot://live-activity?server=studio+1&agent=a%26b');
  expect(read(open)).toEqual({ type: 'open', serverId: 'studio 1', agentId: 'a&b' });
  expect(read(LIVE_ACTIVITY_LIST_URL)).toEqual(LIST);
  const command = 'echo "é+%" && ls';
  const action = { type: 'action', action: decline };
  expect(read(liveActivityActionUrl(decline, KEY, command))).toEqual({ ...action, command });
  expect(read(liveActivityActionUrl(decline, KEY))).toEqual({ ...action, command: null });
});

const signed = liveActivityActionUrl(decline, KEY);

// The last case is signed with the right key and is still refused, because `stop-agent` is not
// among the linked types. `%7B` decodes to a lone brace.
test.each([
  ['was changed after it was signed', signed.replace('decline', 'accept')],
  ['was signed with another key', liveActivityActionUrl(decline, OTHER_KEY)],
  ['is for a server without a key', liveActivityActionUrl({ ...decline, serverId: 'x' }, KEY)],
  ['has no signature', signed.replace('sig=', 'sign=')],
  ['has an empty signature', signed.replace(/sig=.*/, 'sig=')],
  ['is no JSON', 'vosel-bot://live-activity?action=%7B&sig=x'],
  [
    'no link may carry',
    liveActivityActionUrl({ ...decline, type: 'stop-agent' } as unknown as LinkedAction, KEY),
  ],
])('an action that %s only opens the list', (_, link) => {
  expect(read(link)).toEqual(LIST);
});

test('a link to a chat does nothing else', () => {
  // `server` and `agent` are read before `action`, so even a valid signature has no effect here.
  expect(read(`${signed}&server=studio&agent=b`)).toMatchObject({ type: 'open', agentId: 'b' });
});
