/*
 * Runs the admin operations against a host that lives in memory and checks both directions: what a
 * request puts on the wire and how an answer is accepted or refused. `hostWith` passes requests
 * and answers through the codec of their route, so the expected bodies are those after encoding.
 * `bodyOf` gives the first request an operation sent, and `causeOf` gives the error beneath a
 * failed one. Most tests are tables whose rows pair a request with its expected body or error.
 */
import { expect, test } from 'vitest';
import { teamSideRouteCodec } from '#/contracts/team-protocol/adapters/optional-routes';
import { PROVIDERS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import { PROVIDERS_V5_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v5';
import { PROVIDERS_V8_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v8';
import { ROUTE_EXAMPLES } from '#/contracts/team-protocol/features/testing/sample-routes';
import { runTeamEffect } from '../directory/run-team-effect';
import type { TeamApiFunction } from '../requests/request-types';
import { type AdminOperation, TeamAdminRequestError } from './admin-request';
import { listSharedTables, uninstallAgentSkill } from './agent-requests';
import {
  discordRoles,
  messagingConnectorComplete,
  whatsappConnectorGroups,
} from './connector-requests';
import { deleteEventRoutine, listEventRoutines } from './event-routine-requests';
import { getStorageUsage, saveHostVaultItem, updateHostIdentity } from './host-requests';
import { installMarketplaceAgent, publishAgentTemplate } from './marketplace-requests';
import {
  getHostProviderDefault,
  getProviderRuntimes,
  providerUsageResets,
  setProviderApiKey,
} from './provider-requests';

/** A host that answers each route with its example, or with what it is given. */
function hostWith(answers: Readonly<Record<string, unknown>> = {}) {
  // Filled in the order of the calls, so tests can check the sequence as well as the content.
  const sent: unknown[] = [];
  const api: TeamApiFunction = async (method, route, decode, body) => {
    // Null for a route that has no codec, such as `/v1/agents/status`.
    const codec = teamSideRouteCodec(route);
    // Entries have two shapes: method and route without a codec, route and encoded body with one.
    // If encoding throws, `push` is not reached and `sent` stays as it was.
    sent.push(codec === null ? [method, route] : [route, codec.request(route, body)]);
    // Asks whether the key is there, not whether its value is truthy, because some tests answer
    // with null. Otherwise the third part of the route's example is the answer.
    const answer = Object.hasOwn(answers, route)
      ? answers[route]
      : ROUTE_EXAMPLES.find(([path]) => path === route)?.[2];
    // The codec sees the answer before the decoder does, and a throw from either makes the
    // operation fail.
    return decode(codec === null ? answer : codec.response(route, 200, answer));
  };
  return { api, sent };
}

/**
 * An operation that still waits for its host, so one test can run the same request against two
 * hosts.
 */
type Request = (api: TeamApiFunction) => AdminOperation<unknown>;

/**
 * Runs the operation to its end, because building it sends nothing. Later requests of the same
 * operation are left out.
 */
async function bodyOf(request: Request) {
  const { api, sent } = hostWith();
  await runTeamEffect(request(api));
  return sent[0];
}

/**
 * Turns a rejection into a value. A request that succeeds yields something that is no
 * `TeamAdminRequestError` and ends in the throw, so a test can't pass by mistake when nothing
 * failed.
 */
async function causeOf(operation: AdminOperation<unknown>) {
  const failure = await runTeamEffect(operation).catch((error: unknown) => error);
  if (!(failure instanceof TeamAdminRequestError)) throw new Error('The request did not fail.');
  return failure.cause;
}

const IDENTITY = '/v1/admin/host/identity';
const UNINSTALL = '/v1/admin/agents/skills/uninstall';
/**
 * The bytes 1, 2, 3 are `AQID` in base64, which is the text expected below.
 */
const logo = { mimeType: 'image/png', bytes: new Uint8Array([1, 2, 3]) } as const;
const skill = { agentId: 'mira', skillId: 'skill-1' };

// Each row holds a title, a request and the entry expected in `sent`. The first two rows keep
// undefined and null apart: undefined leaves the logo out of the body, null is sent. The card
// image in the last row has 524,289 bytes, one more than 512 KiB, and null goes in its place.
test.each<[string, Request, unknown]>([
  [
    'a new name leaves the logo',
    (api) => updateHostIdentity(api, { serverName: 'Studio', logo: undefined }),
    [IDENTITY, { serverName: 'Studio' }],
  ],
  [
    'null takes the logo away',
    (api) => updateHostIdentity(api, { logo: null }),
    [IDENTITY, { logo: null }],
  ],
  [
    'a logo goes as text',
    (api) => updateHostIdentity(api, { logo }),
    [IDENTITY, { logo: { mimeType: 'image/png', data: 'AQID' } }],
  ],
  [
    'a changed skill is removed only when asked for',
    (api) => uninstallAgentSkill(api, { ...skill, removeModified: undefined }),
    [UNINSTALL, skill],
  ],
  [
    'a card image that is too large stays behind',
    (api) => publishAgentTemplate(api, { agentId: 'mira', card: new Uint8Array(524_289) }),
    ['/v1/admin/agents/template-publish', { agentId: 'mira', card: null }],
  ],
])('%s', async (_, request, expected) => {
  // The strict comparison matters, since `toEqual` would treat a member set to undefined like a
  // missing one.
  expect(await bodyOf(request)).toStrictEqual(expected);
});

const card = {
  kind: 'card',
  id: 'item-1',
  label: 'Travel',
  nameOnCard: 'Kim Doe',
  expMonth: 12,
  expYear: 2030,
  billingContactId: null,
  number: null,
  securityCode: null,
} as const;

// Without sites the older route gets the card alone. On the newer route an empty list is kept and
// sent as `[]`.
test.each([
  [undefined, false, ['/v1/admin/vault/save', card]],
  [[], true, ['/v1/admin/vault/v2/save', { ...card, fillSites: [] }]],
])('a card with the sites %j, on a newer host: %s', async (fillSites, vaultV2, expected) => {
  // In the first row the spread sets `fillSites` to undefined explicitly, so the test also shows
  // that the member is gone from the body.
  const request: Request = (api) => saveHostVaultItem(api, { ...card, fillSites }, vaultV2);
  expect(await bodyOf(request)).toStrictEqual(expected);
});

const listing = { listingId: 'listing-1', timezone: 'Europe/Zurich' };
const agentId = 'mira';
const versionId = 'version-3';
const receiptId = 'receipt-1';

// `agentId` turns an install into an update, and `versionId` moves either to the pinned routes.
// The receipt goes only with an install: the third and fifth rows pass one, and their expected
// bodies lack it.
test.each([
  [{}, '/v1/admin/agents/install-marketplace', {}],
  [{ receiptId }, '/v1/admin/agents/install-marketplace', { receiptId }],
  [{ agentId, receiptId }, '/v1/admin/agents/update-marketplace', { agentId }],
  [
    { versionId, receiptId },
    '/v1/admin/marketplace/pinned/install-agent',
    { versionId, receiptId },
  ],
  [
    { agentId, versionId, receiptId },
    '/v1/admin/marketplace/pinned/update-agent',
    { agentId, versionId },
  ],
])('a listing is installed with %j', async (choice, route, body) => {
  const request: Request = (api) => installMarketplaceAgent(api, { ...listing, ...choice });
  expect(await bodyOf(request)).toStrictEqual([route, { ...listing, ...body }]);
});

const owner = { kind: 'agent', id: 'mira' } as const;

test('routines are listed where the host keeps them', async () => {
  // Each `bodyOf` makes its own host, so the two can run at once without mixing their requests,
  // and `Promise.all` keeps the order of the flags.
  const paths = [false, true].map((recovery) =>
    bodyOf((api) => listEventRoutines(api, { owner }, recovery)),
  );
  expect(await Promise.all(paths)).toStrictEqual([
    ['/v1/admin/events/routines/list', { owner }],
    ['/v1/admin/routine-recovery/routines/list', { owner }],
  ]);
});

// JSON would change each of these silently: the undefined member and the function vanish, the date
// becomes a string and the hole becomes null. The request has to fail instead.
test.each([
  ['a member without a value', { id: 'routine-1', owner, note: undefined }],
  ['a function', { id: 'routine-1', owner, note: () => 1 }],
  ['a date', { id: 'routine-1', owner, note: new Date(0) }],
  ['a list with a hole', { id: 'routine-1', owner, note: new Array(1) }],
])('%s is no event request, and nothing is sent', async (_, input) => {
  const { api, sent } = hostWith();
  expect(await causeOf(deleteEventRoutine(api, input))).toEqual(
    new Error('Invalid event request.'),
  );
  expect(sent).toEqual([]);
});

test('the table of paths tells how a host lists its runtimes', async () => {
  const { api } = hostWith();
  // The same operation must read the answers of three route tables and report the same phase from
  // each.
  for (const routes of [PROVIDERS_ADMIN_ROUTES, PROVIDERS_V5_ROUTES, PROVIDERS_V8_ROUTES]) {
    const { providers } = await runTeamEffect(getProviderRuntimes(api, routes));
    expect(providers.codex.phase).toBe('downloading');
  }
});

test('a provider is changed first, and then its status is read', async () => {
  const status = {
    phase: 'ready',
    cliVersion: null,
    auth: { kind: 'account' },
    capabilities: { chat: 'ready', browser: 'ready', computerUse: 'unavailable' },
    message: null,
    fullAccess: true,
  };
  const key = { provider: 'opencode', key: 'sk-example' };
  const { api, sent } = hostWith({ '/v1/agents/status': status });
  const operation = setProviderApiKey(api, key);
  // Building the operation must not send anything; only running it does.
  expect(sent).toEqual([]);
  expect(await runTeamEffect(operation)).toEqual(status);
  // The key is set before the status is read. The second entry starts with its method because that
  // route has no codec.
  expect(sent).toEqual([
    ['/v1/admin/providers/api-key/set', key],
    ['GET', '/v1/agents/status'],
  ]);

  // The key is accepted here, but the status that follows has an unknown phase, so the whole
  // operation fails.
  const odd = hostWith({ '/v1/agents/status': { ...status, phase: 'asleep' } });
  expect(await causeOf(setProviderApiKey(odd.api, key))).toEqual(
    new Error('The host returned an invalid status.'),
  );
  // When setting the key fails, the status must not be asked for, which leaves one request in
  // `sent`.
  const refusing = hostWith({ '/v1/admin/providers/api-key/set': null });
  await causeOf(setProviderApiKey(refusing.api, key));
  expect(refusing.sent).toHaveLength(1);
});

const install = { platform: 'slack', nonce: 'n-1', grant: 'g-1' } as const;
const reset = { provider: 'codex', accountId: 'default', available: 1 };

// Each row holds the expected message, a request and an answer that must be refused with that
// message.
test.each<[string, Request, unknown]>([
  ['Invalid accepted.', (api) => messagingConnectorComplete(api, install), { accepted: 'yes' }],
  ['Invalid messaging install.', (api) => messagingConnectorComplete(api, install), [true]],
  [
    'Invalid Discord roles response.',
    (api) => discordRoles(api, { workspaceId: 'd-1' }),
    [{ id: 1 }],
  ],
  ['Invalid WhatsApp groups response.', (api) => whatsappConnectorGroups(api, {}), {}],
  ['Invalid remote shared tables.', listSharedTables, [{ name: '' }]],
  ['Invalid default provider.', getHostProviderDefault, null],
  ['Invalid default model.', getHostProviderDefault, { provider: null, model: 4 }],
  ['Invalid provider usage resets.', (api) => providerUsageResets(api, 'codex'), [reset]],
  [
    'Invalid added agent.',
    (api) => installMarketplaceAgent(api, listing),
    { agentId: '..', name: '' },
  ],
])('%s', async (message, request, answer) => {
  // The first run uses the example answer. It proves that the request works and reveals its route,
  // so the table need not repeat the path.
  const { api, sent } = hostWith();
  await runTeamEffect(request(api));
  const [route] = sent[0] as [string];
  // A second host gives the bad answer on that route only, so the failure must come from it.
  expect(await causeOf(request(hostWith({ [route]: answer }).api))).toEqual(new Error(message));
});

// The example answer is about the agent `mira`, so it fits the first request. The same answer must
// be refused when the host as a whole or another agent was asked about.
test('the storage of another agent is no answer', async () => {
  const { api } = hostWith();
  expect(
    await runTeamEffect(getStorageUsage(api, { scope: 'agent', agentId: 'mira' })),
  ).toBeDefined();
  for (const scope of [{ scope: 'host' }, { scope: 'agent', agentId: 'nora' }] as const) {
    expect(await causeOf(getStorageUsage(api, scope))).toEqual(
      new Error('Storage response does not match the request.'),
    );
  }
});
