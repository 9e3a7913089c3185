/*
 * Checks where requests from outside lead, which of them wait and which are dropped. Each row of
 * the table gets a fresh navigation object from start(), makes its requests, and has the list of
 * screens shown compared with the expected one, order included. The lock, the open chat and the
 * message cache are shared by the module, so beforeEach puts the first two back.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { followLockOwner, useAppLock } from '#/features/app-lock/model/app-lock';
import { DEFAULT_APP_LOCK_CONFIG } from '#/features/app-lock/model/app-lock-storage';
import { messageCache } from '#/features/workspace/model/caches/message-cache';
import type { ChannelStoreState } from '#/features/workspace/model/channel-store-types';
import { setOpenChat } from '#/features/workspace/model/open-chat';
import type { ConversationWindow } from '#/features/workspace/model/workspace-types';
import { pause } from '#/shared/lib/pause';
import { createExternalNavigation } from './external-navigation';

/**
 * The same thread is in an archived channel and in "launch". The archived one comes first, so a
 * search that did not skip it would fail the row that expects "launch"; "plain" covers a channel
 * without threads.
 */
const thread = { agentId: 'mira', threadId: 'answers' };
const channels = [
  { id: 'old', archived: true, threads: [thread] },
  { id: 'plain', archived: false },
  { id: 'launch', archived: false, threads: [thread] },
];
/** Made while the app was in the background. */
const party = { id: 'party', archived: false, threads: [{ agentId: 'mira', threadId: 'cake' }] };

/** The screens of an account, and where requests from outside have led. */
function start() {
  // Each opening becomes one string of name and parameter values, such as "chat/[agentId] mira
  // library". The order of the parameters therefore counts.
  const shown: string[] = [];
  const external = createExternalNavigation(
    {
      show: (name, params = {}) => shown.push([name, ...Object.values(params)].join(' ')),
      showChats: () => shown.push('chats'),
      showShareScreen: () => shown.push('share'),
    },
    {
      // For "away" the promise never settles, as with a server that can't be reached.
      whenListed: async (serverId) =>
        serverId === 'away'
          ? new Promise(() => {})
          : ({ channels } as unknown as ChannelStoreState),
      // Only this list holds "party", so the thread "cake" is found only if the channels are asked
      // for again after the known ones had no match.
      list: async () => [...channels, party] as unknown as ChannelSummary[],
    },
  );
  return { ...external, shown };
}

type External = ReturnType<typeof start>;

const ACCOUNT = { apiUrl: 'https://account.example', userId: 'ada' };

/**
 * The PIN is switched on as well, since the default configuration is spread in first and `locked`
 * is set beside it.
 */
const lock = () =>
  useAppLock.setState({ locked: true, config: { ...DEFAULT_APP_LOCK_CONFIG, pin: true } });
const unlock = () => followLockOwner(ACCOUNT, true);
const tapOn = (threadId: string | null) => ({ agentId: 'mira', serverId: 'studio', threadId });

// Ada's chat on "studio" is in front for every row: asking for it again shows nothing, while the
// same id on "library" opens a chat.
beforeEach(() => {
  unlock();
  setOpenChat({ serverId: 'studio', agentId: 'ada' });
});

// A row is its name, its requests and the screens expected. What a request returns is awaited, so
// it may be a promise or nothing.
test.each<[string, (external: External) => unknown, string[]]>([
  [
    'a quick action opens the chat on its own server',
    ({ openQuickAction }) =>
      openQuickAction({ type: 'chat', agentId: 'mira', serverId: 'library' }),
    ['chat/[agentId] mira library'],
  ],
  ['the chat in front stays as it is', ({ openChat }) => openChat('ada', 'studio'), []],
  [
    'an agent of the same id on another server is another one',
    ({ openChat }) => openChat('ada', 'library'),
    ['chat/[agentId] ada library'],
  ],
  ['a live activity opens the list', ({ openChat }) => openChat(null), ['chats']],
  [
    'a notification without a thread opens the chat',
    ({ openNotification }) => openNotification(tapOn(null)),
    ['chat/[agentId] mira studio'],
  ],
  [
    'a thread opens the channel that holds it',
    ({ openNotification }) => openNotification(tapOn('answers')),
    ['channel/[channelId] launch studio'],
  ],
  [
    'a thread opens a channel of which the phone has not heard yet',
    ({ openNotification }) => openNotification(tapOn('cake')),
    ['channel/[channelId] party studio'],
  ],
  [
    'a thread of no channel opens the chat',
    ({ openNotification }) => openNotification(tapOn('other')),
    ['chat/[agentId] mira studio'],
  ],
  [
    'a reply in the chat itself does not wait for a server that is away',
    ({ openNotification }) => {
      // The cached window names "own" as the chat's thread, which settles the matter without the
      // channels. Were they awaited, the race would end after 100 ms with nothing shown and the
      // comparison would fail.
      messageCache.write('away', { agentId: 'mira', threadId: 'own' } as ConversationWindow);
      return Promise.race([openNotification({ ...tapOn('own'), serverId: 'away' }), pause(100)]);
    },
    ['chat/[agentId] mira away'],
  ],
  [
    'a notification that waits for the channels gives way to a later request',
    ({ openNotification, openQuickAction }) => {
      // Not awaited here, so the search comes in while the channels are still being asked for.
      // Returning the promise lets a late opening show up in the list.
      const opened = openNotification(tapOn('answers'));
      openQuickAction({ type: 'search' });
      return opened;
    },
    ['search'],
  ],
  [
    'behind the lock, only the latest request waits',
    ({ openQuickAction, openShareScreen }) => {
      // The share replaces the waiting routines request, so unlocking shows one screen and not
      // two.
      lock();
      openQuickAction({ type: 'routines', serverId: 'studio' });
      openShareScreen();
      unlock();
    },
    ['share'],
  ],
  [
    'what was shared behind the lock is not lost by a later request',
    ({ openQuickAction, openShareScreen }) => {
      // The share is asked for first, yet comes after the waiting search once unlocked. The last
      // search meets no lock and adds the third entry.
      lock();
      openShareScreen();
      openQuickAction({ type: 'search' });
      unlock();
      openQuickAction({ type: 'search' });
    },
    ['search', 'share', 'search'],
  ],
  [
    "no request outlasts its account's screens",
    ({ openChat, end }) => {
      // Ended while the request still waits: unlocking afterwards must not open a chat of an
      // account whose screens are gone.
      lock();
      openChat('mira', 'studio');
      end();
      unlock();
    },
    [],
  ],
])('%s', async (_, request, expected) => {
  const external = start();
  await request(external);
  expect(external.shown).toEqual(expected);
});
