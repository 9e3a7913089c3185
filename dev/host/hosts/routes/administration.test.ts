/*
 * Drives the admin routes of a running development platform the way a phone would, and checks both
 * the answers and the events that follow. One platform and two signed-in phones, on the studio and
 * the workshop host, are set up once and shared by the tests, so a change made on a host stays
 * there for the tests after it. Only the list of received events is emptied in between. The usual
 * path is a change through `ask`, a wait for its event through `told`, and then a second request
 * that reads the result back.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { RemotePeerRequest } from '#/team-client/peer/remote-peer-types';
import { type DevelopmentPlatform, startPlatform } from '../../../platform';
import { HOSTS } from '../../../sample/hosts';
import { AppPhone } from '../../app-phone';

let platform: DevelopmentPlatform;
let phone: AppPhone;
let workshop: AppPhone;

// The platform has to run before its `accountOrigin` can be read for the sign-ins. Connecting is
// retried, since a rejected attempt makes `waitFor` call it again.
beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  workshop = await AppPhone.signIn(platform.accountOrigin, HOSTS.workshop.hostId);
  await vi.waitFor(() => phone.connect());
  await vi.waitFor(() => workshop.connect());
  // Waits for the first events to arrive, so that `beforeEach` clears them before the first test
  // instead of having them turn up in the middle of it.
  await vi.waitFor(() => expect(phone.events).not.toEqual([]));
});

// The phones let go of their connections first, while the platform that they talk to still runs.
afterAll(async () => {
  await phone.peer.dispose();
  await workshop.peer.dispose();
  await platform.close();
});

beforeEach(() => {
  // Empties the array in place. Otherwise `told` could be satisfied by an event that an earlier
  // test had already recorded.
  phone.events.length = 0;
});

// biome-ignore lint/suspicious/noExplicitAny: the codecs have checked it; a test reads what it needs.
type Answer = any;

/**
 * Posts as the studio phone. `request` is spread last, so it can add options such as `download`,
 * and a `body` in it would win over the second argument.
 */
const ask = (path: string, body: unknown = {}, request: Partial<RemotePeerRequest> = {}) =>
  phone.call<Answer>('POST', path, { body, ...request });

/**
 * Polls the recorded events until one has this type, and fails when `waitFor` runs out of time.
 * Events stay in the list, so it does not matter whether one arrives before or after the answer to
 * the request.
 */
const told = (type: string) =>
  vi.waitFor(() => expect(phone.events.map((event) => event.type)).toContain(type));

/**
 * The `null` id marks an item that does not exist yet. The vault test finds it at the end of the
 * saved list.
 */
const contact = {
  id: null,
  kind: 'contact',
  ...{ label: 'Werft', fullName: '', address: '', address2: '', city: 'Kiel', region: '' },
  ...{ postalCode: '', country: 'DE', phone: '', email: '' },
};
/**
 * Sent with an empty id. The host gives it one that starts with `mcp-`, which the test checks.
 */
const server = {
  ...{ id: '', name: 'Tides', transport: 'http', enabled: true, url: 'https://tides.example' },
  ...{ command: '', args: [], env: [], envPassthrough: [], workingDirectory: '', headers: [] },
};
const model = { id: 'deep-2', name: 'Deep 2' };

// Each row makes one change and reads it back through another route. Just the named fields are
// compared, so a row can leave out what the host adds. In the spend cap row 3000 of 10,000 cents
// are spent, which is 30 percent: past the warning at 25 but below the cap, hence `warning`.
test.each<[change: string, body: object, read: string, kept: unknown]>([
  ['host/timezone/update', { timezone: 'Asia/Tokyo' }, 'host/timezone', { timezone: 'Asia/Tokyo' }],
  ['host/memory-limit/update', { limit: 256 }, 'host/memory-limit', { limit: 256 }],
  [
    'host/spend-cap/update',
    { capCents: 10_000, warnAtPercent: 25, hardStop: true },
    'host/spend-cap',
    { capCents: 10_000, spentCents: 3000, state: 'warning' },
  ],
  [
    'providers/default/update',
    { provider: 'codex', model: 'gpt-5-codex' },
    'providers/default',
    { provider: 'codex' },
  ],
  [
    'providers/custom/save',
    {
      id: 'deep',
      name: 'Deep',
      baseUrl: 'http://deep:1',
      apiKey: 'k',
      models: [model],
      headers: [],
    },
    'custom-providers',
    expect.arrayContaining([expect.objectContaining({ id: 'deep', hasApiKey: true })]),
  ],
  [
    'connectors/discord/update',
    { workspaceId: 'D0TESTERS', allowedRoles: [] },
    'connectors/discord/access',
    { allowedRoles: [] },
  ],
])('%s is kept', async (change, body, read, kept) => {
  await ask(`/v1/admin/${change}`, body);
  // Access to Discord is read per workspace, so that row sends its body again to name the
  // workspace. The other reads get an empty body.
  expect(await ask(`/v1/admin/${read}`, 'workspaceId' in body ? body : {})).toMatchObject(
    kept as object,
  );
});

test('a provider is connected by a code, or by a key that nobody sees again', async () => {
  // Fetches the status anew on each call, so it shows the state after the latest step. It goes
  // through `phone.call`, because `ask` can only post.
  const stateOf = async (provider: string) => {
    const status = await phone.call<Answer>('GET', '/v1/agents/status');
    return status.providers.find(({ id }: { id: string }) => id === provider);
  };
  const path = '/v1/admin/providers/v8';
  expect(await ask(`${path}/code-login/start`, { provider: 'cursor' })).toMatchObject({
    kind: 'link',
  });
  expect(await stateOf('cursor')).toMatchObject({ connectionState: 'connecting' });
  // Plays the part of the service at the other end of the sign-in. Nothing is awaited, so the new
  // state must be there as soon as the call returns.
  const settle = (outcome: 'finish' | 'refuse') =>
    platform.switches.settleSignIn({ hostId: HOSTS.studio.hostId, service: 'cursor', outcome });
  settle('refuse');
  expect(await stateOf('cursor')).toMatchObject({ state: 'sign-in-required' });
  // A refusal ends the attempt, so a second one is started before it can be finished.
  await ask(`${path}/code-login/start`, { provider: 'cursor' });
  settle('finish');
  expect(await stateOf('cursor')).toMatchObject({ state: 'available' });

  await ask(`${path}/api-key/set`, { provider: 'pi', key: 'sk-secret' });
  expect(await ask(`${path}/api-key/state`, { provider: 'pi' })).toEqual({ status: 'saved' });
  // Searches the whole entry as text, which also catches the key in a nested field.
  expect(JSON.stringify(await stateOf('pi'))).not.toContain('sk-secret');
});

test('downloads count up, can be called off, fail, and are tried again', async () => {
  const runtimes = '/v1/admin/providers/v5/runtimes';
  // Asks for the status again on each try, until this provider matches. A single reading would
  // depend on how far the download had come.
  const reaches = (provider: string, expected: object) =>
    vi.waitFor(async () =>
      expect((await ask(`${runtimes}/status`)).providers[provider]).toMatchObject(expected),
    );
  const registry = '/v1/admin/agent-registry';
  const install = { registryId: 'gemini', customAgentId: 'gemini' };
  await ask(`${registry}/install`, install);
  // Read right after the start, while the install still runs. `toEqual` also proves that no other
  // install is listed.
  expect(await ask(`${registry}/status`)).toEqual([{ registryId: 'gemini', state: 'installing' }]);

  await ask(`${runtimes}/download`, { provider: 'cline' });
  // Any number will do, since the progress depends on the moment. Waiting for this phase makes
  // sure that the cancel meets a running download.
  await reaches('cline', { phase: 'downloading', progress: expect.any(Number) });
  await ask(`${runtimes}/cancel`, { provider: 'cline' });
  await reaches('cline', { phase: 'not-downloaded' });

  // The loop awaits the requests and not the downloads, so both are under way when the waiting
  // begins. One ends in an error and the other gets ready, which shows that a failure stays with
  // its own provider.
  for (const provider of ['grok', 'muse']) await ask(`${runtimes}/download`, { provider });
  await reaches('muse', { phase: 'download-error' });
  await reaches('grok', { phase: 'ready', version: '0.8.2' });
  // Read once, without polling: the install from the start of the test must have failed by the
  // time `grok` is ready.
  expect(await ask(`${registry}/status`)).toMatchObject([{ state: 'failed' }]);

  // The same input is sent again after the failure. Success shows in the list of custom agents,
  // where the agent appears with its command.
  await ask(`${registry}/install`, install);
  await vi.waitFor(async () =>
    expect(await ask('/v1/admin/custom-agents')).toContainEqual(
      expect.objectContaining({ id: 'gemini', command: 'gemini' }),
    ),
  );
});

test('a sign-in through the phone belongs to its own page, and ends once', async () => {
  const relay = '/v1/admin/sign-in-relay';
  const account = { provider: 'claude', accountId: null };
  const { flowId } = await ask('/v1/admin/provider-accounts/relay/v2/start', account);
  // The address may not be there at once. `waitFor` repeats the callback until the match holds and
  // then passes on its return value, from which the `callback` is taken.
  const { callback } = await vi.waitFor(async () => {
    const status = await ask(`${relay}/status`, { flowId });
    expect(status.authorizeUrl).toMatch(/^https:/);
    return status;
  });
  const complete = (query: string) => ask(`${relay}/complete`, { flowId, query });
  // The `state` ties a returning page to its flow. A foreign one is refused without ending the
  // flow, so the right one still goes through below.
  await expect(complete('code=1&state=other')).rejects.toThrow('another sign-in');
  expect(await complete(`code=1&state=${callback.state}`)).toMatchObject({
    result: { error: null },
  });
  await told('usage-changed');
  const { providers } = await ask('/v1/admin/provider-accounts');
  expect(providers[0].accounts).toHaveLength(4);
  // The finished flow can still be asked for, and reports the same result.
  expect(await ask(`${relay}/status`, { flowId })).toMatchObject({ result: { error: null } });
});

test('a tool server is saved, needs a sign-in, and gets one', async () => {
  // Saving answers with the list of servers, the new one last. The same list holds `Issues`, the
  // server that needs a sign-in.
  const servers: Answer = await ask('/v1/mcp-servers/save', { config: server });
  expect(servers.at(-1)).toMatchObject({ name: 'Tides', id: expect.stringMatching(/^mcp-/) });
  const issues = servers.find(({ name }: { name: string }) => name === 'Issues');
  const tools = () => ask('/v1/mcp-servers/test', { config: issues });
  expect(await tools()).toMatchObject({ toolCount: 0, error: expect.any(String) });
  // Starting the sign-in is enough here. The same check that gave an error and no tools before
  // then passes without one.
  await ask('/v1/mcp-sign-in/start', { config: issues });
  expect(await tools()).toMatchObject({ error: null });
});

test('the vault lists no secret, and older phones no kind that they do not know', async () => {
  const saved = await ask('/v1/admin/vault/v2/save', contact);
  await told('vault-changed');
  expect(saved.items.at(-1)).toMatchObject({ label: 'Werft', addedBy: 'Ada Lovelace' });
  // None of these values may appear anywhere in the answer. The card number among them is what
  // `reveal` hands out below, when asked for that one field.
  expect(JSON.stringify(saved)).not.toMatch(/three-gulls|4111111111111111|wx_example/);
  const { items } = await ask('/v1/admin/vault/list');
  // The older route leaves out the API keys, which makes the list one item shorter than the v2
  // answer.
  expect(items).toHaveLength(saved.items.length - 1);
  const card = { id: 'card-travel', field: 'number' };
  expect(await ask('/v1/admin/vault/v2/reveal', card)).toEqual({ value: '4111111111111111' });

  // Mixes both kinds of line end and has none after the last row. In the first row the quoted
  // password reads `a "quoted", word`, with a comma that does not split the field. The last row
  // has no password.
  const csv =
    'url,username,password,note\r\n' +
    'https://tides.example,ada,"a ""quoted"", word",\n' +
    'https://trains.example,studio@example.com,again,\n' +
    'https://nothing.example,ada,,';
  expect(await ask('/v1/admin/vault/import', { csv })).toEqual({ imported: 1, skipped: 2 });
});

test('an install of Slack counts once, and only with the grant of its own page', async () => {
  const path = '/v1/admin/connectors/messaging';
  const slack = { platform: 'slack' };
  // Opens one connect page and completes it twice with the same nonce and grant, so the pair shows
  // whether the first and the repeated attempt were accepted.
  const install = async (grant: (nonce: string) => string) => {
    const { nonce } = await ask(`${path}/connect`, { ...slack, place: null });
    const complete = () => ask(`${path}/complete`, { ...slack, nonce, grant: grant(nonce) });
    return [(await complete()).accepted, (await complete()).accepted];
  };
  expect(await install(() => 'guessed')).toEqual([false, false]);
  // The right grant contains the nonce of its own page. It is accepted once, and the repeat is
  // turned down because the nonce is used up.
  expect(await install((nonce) => `grant-${nonce}`)).toEqual([true, false]);
  const { connections } = await ask(`${path}/overview`, slack);
  const { workspaceId } = connections.at(-1);
  const { agentId } = await ask(`${path}/orchestrator`, { ...slack, workspaceId });
  await told('agents-changed');
  // Disconnecting the workspace also removes the agent that was added for it, so its queue is
  // answered with 404.
  await ask(`${path}/disconnect`, { ...slack, workspaceId });
  await expect(phone.call('GET', `/v1/agents/${agentId}/queue`)).rejects.toThrow('404');
});

test('agents move to another host in a file', async () => {
  const pieces: Uint8Array[] = [];
  await ask(
    '/v1/instance-transfer/export',
    { agentIds: ['chinatsu'], includeFiles: true, includeSettings: true },
    {
      download: {
        open: async () => {},
        // Keeps a copy of the bytes, so a piece stays as it was even if the sender uses its buffer
        // again.
        write: async (_, bytes) => void pieces.push(bytes.slice()),
        complete: async () => 'memory:',
        abort: async () => {},
      },
    },
  );
  // The pieces are joined in the order of arrival, and the file then travels to the other host as
  // an upload.
  const base64 = Buffer.concat(pieces).toString('base64');
  const upload = { name: 'studio.zip', mimeType: 'application/zip', base64 };
  const transfer = '/v1/instance-transfer';
  const staged = await workshop.call<Answer>('POST', `${transfer}/stage`, { upload });
  expect(staged.agents).toMatchObject([{ key: 'chinatsu', name: '千夏', nameExists: false }]);
  // Applying refers to the staged file by its token and picks agents by key. The settings are left
  // behind here, although the export included them.
  const chosen = { token: staged.token, keys: ['chinatsu'], includeSettings: false };
  const body = { ...chosen, timezone: 'Europe/Berlin' };
  const { agents } = await workshop.call<Answer>('POST', `${transfer}/apply`, { body });
  expect(agents).toMatchObject([{ name: '千夏' }]);
  // The token is good for one apply. The same body sent again finds nothing and gets 404.
  const again = workshop.call('POST', `${transfer}/apply`, { body });
  await expect(again).rejects.toThrow('404');
});

test('a host shows its new name and logo to everybody', async () => {
  const logo = { mimeType: 'image/png', data: 'iVBORw0KGgo=' };
  await ask('/v1/admin/host/identity', { serverName: 'Atelier', logo });
  await told('team-identity');
  // The list was emptied before the test, so the first event of this type belongs to this change.
  // It names a version of the logo, whose value the test leaves open.
  expect(phone.eventsOf('team-identity')[0]).toMatchObject({
    serverName: 'Atelier',
    logoVersion: expect.any(String),
  });
});

test('agents browse in the profile that was chosen for them', async () => {
  const profiles = '/v1/admin/browser-profiles';
  const { id: profileId } = await ask(`${profiles}/create`, { name: 'Verein' });
  await told('browser-profiles-changed');
  const profile = { kind: 'profile', profileId };
  await ask('/v1/admin/agents/browser-profile/update', { agentId: 'finn', profile });
  const { tabs } = await ask('/v1/browser/tab-profiles');
  expect(tabs[0]).toMatchObject({ name: 'Verein' });
  // Deletes the profile while `finn` still uses it. The agent then falls back to the shared one
  // and keeps no reference to a missing profile.
  await ask(`${profiles}/delete`, { profileId });
  expect(await ask('/v1/admin/agents/browser-profile', { agentId: 'finn' })).toEqual({
    kind: 'shared',
  });
});
