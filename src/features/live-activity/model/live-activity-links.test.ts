/*
 * Tests where a link of the live activity leads and when the press behind it is handed on. The
 * module under test keeps its keys, navigator, listener and held links in module variables, so the
 * order of calls is what most cases vary. The reset before each test clears the keys and what is
 * held, but neither navigator nor listener; tests that set those also call the function that
 * removes them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  liveActivityRoute,
  onLiveActivityAction,
  resetLiveActivityActions,
  setLiveActivityLinkKeys,
  setLiveActivityNavigator,
} from './live-activity-links';
import {
  LIVE_ACTIVITY_LIST_URL,
  type LinkedAction,
  liveActivityActionUrl,
  liveActivityOpenUrl,
} from './live-activity-urls';

const KEY = new Uint8Array(32).fill(7);
/**
 * The slash in the agent id shows whether the route encodes it, as `a%2Fb`.
 */
const TARGET = { serverId: 'studio', agentId: 'a/b' };
const DECLINE = {
  ...TARGET,
  type: 'respond-approval',
  requestId: 'r1',
  decision: 'decline',
} as const satisfies LinkedAction;
const OPEN = { ...TARGET, type: 'open-agent' } as const;

/**
 * Knows a key for `studio` alone, so that a link for `lab` can't be verified.
 */
const setKeys = () => setLiveActivityLinkKeys((serverId) => (serverId === 'studio' ? KEY : null));
const signed = (action: LinkedAction) => liveActivityActionUrl(action, KEY, 'ls');

beforeEach(resetLiveActivityActions);

// The columns are the test name, the link, the arguments the navigator should get, and how many
// presses the listener should see. A link that fails its check falls back to the list, `[null]`.
test.each([
  ['the activity', liveActivityOpenUrl('studio', 'a/b'), ['a/b', 'studio'], 0],
  ['the list', LIVE_ACTIVITY_LIST_URL, [null], 0],
  ['a button', signed(DECLINE), ['a/b', 'studio'], 1],
  ['a button that only opens the chat', signed(OPEN), ['a/b', 'studio'], 0],
  ['a button that was changed', signed(DECLINE).replace('decline', 'accept'), [null], 0],
  ['a button of a server without a key', signed({ ...DECLINE, serverId: 'lab' }), [null], 0],
])('a press on %s leads to the right place, and does no more than was signed', (...sample) => {
  const [, link, target, presses] = sample;
  setKeys();
  const pressed = vi.fn();
  const navigate = vi.fn();
  const endings = [onLiveActivityAction(pressed), setLiveActivityNavigator(navigate)];
  // With `initial` false and a navigator set, the app is moved directly, so no route is left to
  // return.
  expect(liveActivityRoute(link, false)).toBeNull();
  expect(navigate.mock.calls).toEqual([target]);
  expect(pressed).toHaveBeenCalledTimes(presses);
  for (const end of endings) end();
});

test('a button that starts the app counts once its key is there, and somebody listens', () => {
  // No keys yet: the link is held, and the app starts on the list at `/`.
  expect(liveActivityRoute(signed(DECLINE))).toBe('/');
  const navigate = vi.fn();
  const end = setLiveActivityNavigator(navigate);
  // Now the held link is read. The navigator is called at once, while the action waits, as nobody
  // listens.
  setKeys();
  expect(navigate).toHaveBeenCalledWith('a/b', 'studio');
  end();
  // Opening a chat is not handed on, so this link doesn't displace the held decline.
  expect(liveActivityRoute(signed(OPEN))).toBe('/chat/a%2Fb?serverId=studio');

  const pressed = vi.fn();
  onLiveActivityAction(pressed)();
  expect(pressed.mock.calls).toEqual([[{ action: DECLINE, command: 'ls' }]]);
});

test('the chat of a button opens also where the key comes before the screens', () => {
  liveActivityRoute(signed(DECLINE));
  setKeys();
  const navigate = vi.fn();
  setLiveActivityNavigator(navigate)();
  // The first navigator has used up the held chat, so the second one gets nothing.
  setLiveActivityNavigator(navigate)();
  expect(navigate.mock.calls).toEqual([['a/b', 'studio']]);
});

test('what was pressed for one account does not reach the next', () => {
  liveActivityRoute(signed(DECLINE));
  // Drops the held link, which had no key yet. The second reset, after the keys came, drops the
  // held action instead.
  resetLiveActivityActions();
  setKeys();
  liveActivityRoute(signed(DECLINE));
  resetLiveActivityActions();
  const pressed = vi.fn();
  onLiveActivityAction(pressed)();
  expect(pressed).not.toHaveBeenCalled();
});
