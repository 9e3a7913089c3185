/*
 * Checks the codecs of five features through one lookup by path: requirements, sign-in apps for
 * MCP servers, webhook tests, the host's time zone and hosted sites. The first table passes a
 * request and its answer through a codec and expects both unchanged. The other two start mostly
 * from the same bodies, spoil one thing, and expect an error, first for requests and then for
 * answers.
 */
import { expect, test } from 'vitest';
import { decodeWebhookTestResult } from '../../../automation/event-routines';
import { parseHostedSiteList } from '../../../hosts/hosted-sites';
import { decodeRequirementsInstallJob } from '../../../marketplace/skill-requirement-status';
import { decodeMcpSignInAppState } from '../../../providers/sign-in-relay';
import { WEBHOOK_TESTS_CODECS, WEBHOOK_TESTS_ROUTES } from '../automation/webhook-tests-v1';
import { HOST_TIMEZONE_CODECS, HOST_TIMEZONE_ROUTES } from '../hosts/host-timezone-v1';
import { HOSTED_SITES_CODECS, HOSTED_SITES_ROUTES } from '../hosts/hosted-sites-v1';
import { MCP_SIGN_IN_APP_CODECS, MCP_SIGN_IN_APP_ROUTES } from '../providers/mcp-sign-in-app-v1';
import { REQUIREMENTS_CODECS, REQUIREMENTS_ROUTES } from './requirements-v1';

const CODECS = new Map([
  ...REQUIREMENTS_CODECS,
  ...MCP_SIGN_IN_APP_CODECS,
  ...WEBHOOK_TESTS_CODECS,
  ...HOST_TIMEZONE_CODECS,
  ...HOSTED_SITES_CODECS,
]);

/**
 * The two programs and the two keys differ on purpose: version, problem and docsUrl are left out
 * of one and given in the other, so the codec must treat them as optional. The empty node list
 * must pass too.
 */
const status = {
  python: [{ package: 'pandas', version: '2.2.0', installed: true }],
  node: [],
  programs: [
    { program: 'ffmpeg', installed: false, command: null, manual: true },
    {
      program: 'pandoc',
      installed: true,
      command: 'apt install pandoc',
      manual: false,
      version: '3.1',
      problem: 'Too old.',
    },
  ],
  keys: [
    { name: 'SEARCH_KEY', label: 'Search', saved: false, optional: true },
    { name: 'MAP_KEY', label: 'Maps', saved: true, optional: false, docsUrl: 'https://m.example' },
  ],
  ready: false,
  error: null,
};
/**
 * Has no status. The finished job in the table below adds one and sets item to null, so both forms
 * have to pass.
 */
const running = {
  state: 'running',
  done: 1,
  total: 3,
  item: { kind: 'program', name: 'ffmpeg' },
  error: null,
};
/**
 * The value has 8192 characters, the most that passes; a row further down tries 8193.
 */
const install = {
  agentId: 'agent-1',
  progressId: 'install-1',
  keys: [{ name: 'SEARCH_KEY', value: 'k'.repeat(8192) }],
};
/**
 * expiresAt and serverId may be null, but updatedAt may not, which the last table checks.
 */
const site = {
  id: 'site-1',
  hostname: 'books.vosel-sites.example',
  url: 'https://books.vosel-sites.example',
  title: 'Books',
  description: '',
  framework: 'astro',
  status: 'expired',
  fileCount: 12,
  size: 52_100,
  expiresAt: null,
  updatedAt: '2026-03-02T08:00:00.000Z',
  serverId: null,
};
const sites = { sites: [site], limit: 3, used: 1 };
const app = {
  redirectUrl: 'https://host.example/callback',
  app: { clientId: 'client-1', secretSaved: true, scope: '' },
};
/**
 * A null secret is valid, while an undefined one is refused below, so the caller has to state it
 * either way.
 */
const appInput = { mcpServerId: 'mcp-1', clientId: 'client-1', clientSecret: null, scope: '' };
const tested = { eventType: 'issues', status: 'ignored', reason: 'filter', runId: null };
const webhookTest = { id: 'routine-1', owner: { kind: 'channel', id: 'channel-1' } };
const zones = { timezone: null, systemTimezone: 'Europe/Paris' };

/**
 * Fills the decoder column for rows that call no decoder; for them the last comparison just
 * repeats the one before.
 */
const asReceived = (value: unknown) => value;

// The install appears with and without skillId, since both requests must pass. A time zone of null
// is likewise a valid update.
test.each([
  [REQUIREMENTS_ROUTES.skill, { agentId: 'agent-1', skillId: 'skill-1' }, status, asReceived],
  [REQUIREMENTS_ROUTES.install, install, {}, asReceived],
  [REQUIREMENTS_ROUTES.install, { ...install, skillId: 'skill-1' }, {}, asReceived],
  [REQUIREMENTS_ROUTES.progress, { progressId: 'i' }, running, decodeRequirementsInstallJob],
  [
    REQUIREMENTS_ROUTES.progress,
    { progressId: 'i' },
    { ...running, state: 'done', item: null, status },
    decodeRequirementsInstallJob,
  ],
  [MCP_SIGN_IN_APP_ROUTES.save, appInput, app, decodeMcpSignInAppState],
  [
    MCP_SIGN_IN_APP_ROUTES.remove,
    { mcpServerId: 'mcp-1' },
    { redirectUrl: null, app: null },
    decodeMcpSignInAppState,
  ],
  [WEBHOOK_TESTS_ROUTES.send, webhookTest, tested, decodeWebhookTestResult],
  [HOST_TIMEZONE_ROUTES.settings, {}, zones, asReceived],
  [HOST_TIMEZONE_ROUTES.update, { timezone: null }, zones, asReceived],
  [HOSTED_SITES_ROUTES.list, {}, sites, parseHostedSiteList],
  [HOSTED_SITES_ROUTES.remove, { siteId: 'site-1' }, {}, asReceived],
])('%s carries both bodies whole', (path, body, answer, decode) => {
  const codec = CODECS.get(path);
  expect(codec?.request(body)).toStrictEqual(body);
  const received = codec?.response(200, answer);
  expect(received).toStrictEqual(answer);
  // Stricter than a partial match: these decoders may neither add nor drop a member of the answer.
  expect(decode(received)).toStrictEqual(answer);
});

const key = install.keys[0];

// The 33 keys are copies of one valid key, so their number alone is wrong. The last row sends a
// valid id under the name id, where the route wants siteId.
test.each([
  ['33 keys', REQUIREMENTS_ROUTES.install, { ...install, keys: Array(33).fill(key) }],
  [
    'a key of 8193 characters',
    REQUIREMENTS_ROUTES.install,
    { ...install, keys: [{ ...key, value: 'k'.repeat(8193) }] },
  ],
  ['no word on the secret', MCP_SIGN_IN_APP_ROUTES.save, { ...appInput, clientSecret: undefined }],
  [
    'a routine of a member',
    WEBHOOK_TESTS_ROUTES.send,
    { ...webhookTest, owner: { kind: 'member', id: 'member-1' } },
  ],
  ['no word on the time zone', HOST_TIMEZONE_ROUTES.update, {}],
  ['a site under another name', HOSTED_SITES_ROUTES.remove, { id: 'site-1' }],
])('%s: nothing is sent', (_, path, body) => {
  // The pattern covers the full message, so an unrelated error, or no error at all, fails the
  // test.
  expect(() => CODECS.get(path)?.request(body)).toThrow(/^Invalid \w+\.$/);
});

// An error of null is part of a valid status, but an undefined one is not. The unknown state and
// the unknown reason show that both come from fixed sets of words.
test.each([
  ['a job in another state', REQUIREMENTS_ROUTES.progress, { ...running, state: 'paused' }],
  ['a status without error', REQUIREMENTS_ROUTES.agent, { ...status, error: undefined }],
  ['another reason', WEBHOOK_TESTS_ROUTES.send, { ...tested, reason: 'busy' }],
  [
    'a site never updated',
    HOSTED_SITES_ROUTES.list,
    { ...sites, sites: [{ ...site, updatedAt: null }] },
  ],
])('%s: the answer is refused', (_, path, answer) => {
  // The status code is 200 as in the passing cases, so the refusal comes from the body.
  expect(() => CODECS.get(path)?.response(200, answer)).toThrow(/^Invalid \w+\.$/);
});
