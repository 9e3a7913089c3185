/*
 * Checks what the app hands to the phone's share sheet: the directory file with its pictures, the
 * session, suggested chats and the order of shortcuts. Most tests write a directory through the
 * real modules and read the files back, while a mock stands in for the native extension and
 * records its calls. Pictures are drawn only when a test runs the queued frames, so the state
 * before and after drawing can be told apart.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import type { ShareDonation } from '#/native/share-extension';
import { files } from '#/platform/files';
import {
  lockShareExtension,
  readShareExtensionAgents,
  shareExtensionDirectory,
  writeShareExtensionDirectory,
} from './share-extension-directory';
import { donateShareTarget, setShareExtensionSession } from './share-extension-session';
import { buildAgentShortcutList } from './share-shortcuts';
import { extensionFiles, resetShareExtension } from './share-target-bridges';

/**
 * Hoisted because vi.mock is moved above the imports, where a plain constant would not be set yet.
 */
const phone = vi.hoisted(() => ({ session: null as string | null, donated: [] as unknown[] }));
vi.mock('#/native/share-extension', () => ({
  shareExtension: {
    async setSession(session: string | null) {
      phone.session = session;
    },
    async donate(donation: ShareDonation) {
      phone.donated.push(donation);
    },
    async forget() {
      phone.donated.length = 0;
    },
  },
}));

const account = { apiUrl: 'https://account.example', userId: 'ada' };
const shared = extensionFiles() as NonNullable<ReturnType<typeof extensionFiles>>;

const agent = (serverId: string, id: string, seed = id, name = id) =>
  ({ serverId, id, name, avatarUrl: null, avatarSeed: seed, avatarHue: null }) as WorkspaceAgent;
const server = (id: string, state: WorkspaceServer['state'], publicKey = 'key') =>
  ({ id, name: id, state, publicKey }) as WorkspaceServer;

/**
 * Each write starts from the agents that the last one stored, which is how those of an absent
 * server can survive.
 */
function write(servers: WorkspaceServer[], agents: WorkspaceAgent[], locked = false) {
  const directory = shareExtensionDirectory({
    ...{ ...account, locked, lastTarget: null, accent: '#123456', servers, agents },
    previous: readShareExtensionAgents(account.apiUrl, account.userId) ?? [],
    t: currentText().t,
  });
  writeShareExtensionDirectory(directory, agents);
}

const stored = () => JSON.parse(files.readText(shared.directory));
const agents = () => stored().agents.map(({ id }: { id: string }) => id);
const pictures = () => files.list(shared.pictures).map(({ name }) => name);

/** Draws what waits for a frame. */
async function drawFrames(count = 10): Promise<void> {
  // The first wait lets pending work ask for its frame, the second lets the drawn picture be
  // saved. A frame requested while drawing waits for the next round, because splice has already
  // emptied the queue.
  for (let frame = 0; frame < count; frame += 1) {
    await new Promise(setImmediate);
    for (const draw of frames.splice(0)) draw();
    await new Promise(setImmediate);
  }
}
const frames: (() => void)[] = [];

// The modules keep state between tests, so each one starts signed out and without files.
beforeEach(() => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => frames.push(draw));
  resetShareExtension();
});

test('the share extension keeps the agents of a server that is away, and no picture that nobody has', async () => {
  const studio = [agent('studio', 'mira'), agent('studio', 'twin', 'mira')];
  const attic = [agent('attic', 'otto')];
  write([server('studio', 'online'), server('attic', 'online')], [...studio, ...attic]);
  expect(agents()).toEqual(['mira', 'twin', 'otto']);
  await drawFrames();
  // Three agents need two pictures, since twin has the seed of mira.
  expect(pictures()).toHaveLength(2);
  expect(stored().text['mobile.share.extension.sent']).toContain('{name}');

  // Otto stays although he is not passed in, because his server is only connecting. Twin goes, as
  // studio is online without him, but the picture stays for mira.
  write([server('studio', 'online'), server('attic', 'connecting')], studio.slice(0, 1));
  expect(agents()).toEqual(['mira', 'otto']);
  expect(pictures()).toHaveLength(2);

  // Attic is online again and lists nobody, so otto goes too. Unused pictures are deleted by the
  // write itself, without a frame.
  write([server('studio', 'online', ''), server('attic', 'online')], studio);
  expect(agents()).toEqual([]);
  expect(pictures()).toEqual([]);
  expect(readShareExtensionAgents(account.apiUrl, 'ben')).toBeNull();
});

test('the directory waits for no picture, and no frame draws two', async () => {
  const names = ['mira', 'otto', 'fiete'];
  write(
    [server('studio', 'online')],
    names.map((name) => agent('studio', name)),
    true,
  );
  expect(stored().locked).toBe(true);
  // Counted before any frame: the directory is already there, with no picture yet.
  const counts = [pictures().length];
  for (const _ of names) {
    await drawFrames(1);
    counts.push(pictures().length);
  }
  expect(counts).toEqual([0, 1, 2, 3]);
});

test('once signed out, nothing more is drawn', async () => {
  write([server('studio', 'online')], [agent('studio', 'mira')]);
  // The picture still waits for its frame here; drawing it later must not bring the folder back.
  resetShareExtension();
  await drawFrames();
  expect(files.exists(shared.pictures)).toBe(false);
});

test('a lock closes the directory until it is written anew, even unchanged', () => {
  const host = [server('studio', 'online')];
  write(host, [agent('studio', 'mira')]);
  const open = stored();
  lockShareExtension();
  expect(stored()).toEqual({ ...open, locked: true });
  // The same content as before the lock must still reach the file, or it would stay locked.
  write(host, [agent('studio', 'mira')]);
  expect(stored()).toEqual(open);
});

test('chats are suggested with their picture, only while the account is signed in', async () => {
  write([server('studio', 'online')], [agent('studio', 'mira')]);
  // Without a session the chat is dropped, not kept for later: after signing in, only the second
  // call shows up.
  donateShareTarget('studio', 'mira', 'Mira');
  expect(phone.donated).toEqual([]);

  await setShareExtensionSession({ ...account, sessionToken: 'secret' });
  await drawFrames();
  donateShareTarget('studio', 'mira', 'Mira');
  // The directory holds the picture's name relative to its folder, while the phone gets the full
  // address.
  const avatarUri = `${shared.pictures}${stored().agents[0].avatar}`;
  expect(phone.donated).toEqual([{ conversationId: 'studio/mira', agentName: 'Mira', avatarUri }]);
  expect(files.readText(shared.directory)).not.toContain('secret');

  resetShareExtension();
  donateShareTarget('studio', 'mira', 'Mira');
  expect(phone).toEqual({ session: null, donated: [] });
  expect([shared.directory, shared.pictures].filter(files.exists)).toEqual([]);
});

test('shortcuts lead to the active server, to the agents opened last first', () => {
  // Of a0 to a8, the hidden a1 drops out, which leaves exactly the limit of eight. The recent a7
  // moves to the front and isn't repeated; the library's recent a5 moves nothing, as it belongs to
  // another server.
  const many = Array.from({ length: 9 }, (_, index) => agent('studio', `a${index}`));
  const shortcuts = buildAgentShortcutList({
    activeServerId: 'studio',
    agents: [agent('library', 'a7'), agent('studio', 'blank', 'x', ' '), ...many],
    hiddenIds: new Map([['studio', ['a1']]]),
    recents: [
      { serverId: 'library', agentId: 'a5', name: '' },
      { serverId: 'studio', agentId: 'a1', name: '' },
      { serverId: 'studio', agentId: 'a7', name: '' },
    ],
  });
  expect(shortcuts.map(({ id }) => id).join(' ')).toBe('a7 a0 a2 a3 a4 a5 a6 a8');
});
