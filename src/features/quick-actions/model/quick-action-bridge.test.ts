/*
 * Checks how taps on the icon's menu are kept, passed on or dropped, and how an item's id is read.
 * A fake phone stands in for the native module: it records each menu and lets a test fire taps.
 * The bridge keeps its state in the module, so the steps of the first test build on each other and
 * their order matters.
 */
import { expect, test, vi } from 'vitest';
import {
  installQuickActions,
  publishQuickActions,
  readQuickActionId,
  resetQuickActions,
  setQuickActionNavigator,
} from './quick-action-bridge';
import type { QuickActionRequest } from './quick-action-types';

/**
 * Hoisted because the mock's factory needs it before the imports are evaluated.
 */
const phone = vi.hoisted(() => {
  const menus: string[] = [];
  const listeners: ((event: { id: string }) => void)[] = [];
  return {
    menus,
    tap: (id: string) => listeners.forEach((listener) => void listener({ id })),
    module: {
      async setItems(items: readonly { id: string }[]) {
        // A menu is recorded as its ids joined by commas, so an empty one is ''.
        menus.push(items.map(({ id }) => id).join());
        return true;
      },
      addListener: (_: string, listener: (event: { id: string }) => void) =>
        void listeners.push(listener),
    },
  };
});
vi.mock('#/native/quick-actions', () => ({ quickActions: phone.module }));

test('only the latest tap waits for the screens, and none outlives its account', async () => {
  const opened: QuickActionRequest[] = [];
  const open = (request: QuickActionRequest) => void opened.push(request);
  installQuickActions();
  // A second listener would make the later single tap on search arrive twice.
  installQuickActions();

  phone.tap('search');
  phone.tap('chat:mira');
  const leave = setQuickActionNavigator(open);
  // The chat replaced the search that waited before it. splice(0) also empties the list for the
  // next check.
  expect(opened.splice(0)).toEqual([{ type: 'chat', agentId: 'mira' }]);
  phone.tap('search');
  expect(opened.splice(0)).toEqual([{ type: 'search' }]);

  await publishQuickActions([{ id: 'search', title: 'Search', subtitle: null, icon: 'search' }]);
  leave();
  phone.tap('search');
  // Drops the search that has waited since leave(); the chat tapped afterwards is ignored because
  // nobody is signed in.
  resetQuickActions();
  resetQuickActions();
  phone.tap('chat:mira');
  setQuickActionNavigator(open);
  expect(opened).toEqual([]);
  // Two resets, but one empty menu: the same content is not handed over twice.
  expect(phone.menus).toEqual(['search', '']);
});

// The id runs from the first colon to the end, so it may hold colons itself, but it may not be
// empty.
test.each([
  ['chat:a:b', { type: 'chat', agentId: 'a:b' }],
  ['routines:studio', { type: 'routines', serverId: 'studio' }],
  ['chat:', null],
  ['chat', null],
  ['task:1', null],
  ['', null],
])('an item with the id "%s" opens %j', (id, request) => {
  expect(readQuickActionId(id)).toEqual(request);
});
