/*
 * Checks the path of an app from its listing to a saved MCP server and back. A configuration is
 * built from the listing, typed values are put into it, and saved servers are then matched to apps
 * again by name, transport and address, command or group service. The fixtures are one app reached
 * over HTTP, one started as a program, and a key flow that suits both.
 */
import { describe, expect, test } from 'vitest';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { MOBILE_PLUGINS } from './mobile-plugins';
import {
  applyMcpFlow,
  isListingUrl,
  isPluginAppConfig,
  mcpFlowComplete,
  mcpServerDisplayName,
  pluginAppConfig,
  pluginConnectMethod,
  pluginGroupDisconnect,
  pluginInstalled,
  pluginKeyLinkError,
  pluginServerId,
} from './plugin-config';
import type { McpFlow, McpKeyFlow, MobilePlugin, PluginApp, PluginServer } from './plugin-types';

const appOf = (server: PluginServer): PluginApp => ({ id: server.name, name: server.name, server });

const pluginOf = (...apps: PluginApp[]): MobilePlugin => ({
  slug: 'tea',
  name: 'Tea',
  tagline: 'mobile.plugin.notion.tagline',
  description: 'mobile.plugin.notion.description',
  category: 'other',
  creatorName: '',
  featured: false,
  apps,
  prompts: [],
});

/**
 * The key field names both a variable and a header, so the transport of the configuration decides
 * which one is filled.
 */
const flow: McpKeyFlow = {
  kind: 'key',
  fields: [
    { id: 'address', label: 'mobile.plugin.firecrawl.address', url: true, optional: true },
    {
      id: 'key',
      label: 'mobile.server.providers.apiKey',
      env: 'TEA_KEY',
      header: 'X-Key',
      prefix: 'Bearer ',
    },
  ],
};
const web = appOf({
  name: 'tea',
  transport: 'http',
  url: 'https://tea.example/mcp',
  auth: [flow],
});
const program = appOf({
  name: 'kettle',
  transport: 'stdio',
  command: 'npx',
  args: ['-y', 'kettle'],
});

/**
 * A fresh configuration has an empty id, which `pluginServerId` would turn into null, so saved
 * ones need an id of their own.
 */
const saved = (app: PluginApp, change: Partial<McpServerConfig> = {}): McpServerConfig => ({
  ...pluginAppConfig(app, []),
  id: `saved-${app.id}`,
  ...change,
});

describe('the way to connect an app', () => {
  const methodOf = (auth: McpFlow[] | undefined, relayAllowed = true) =>
    pluginConnectMethod(
      appOf({ name: 'a', transport: 'http', url: '', ...(auth && { auth }) }),
      relayAllowed,
    ).kind;

  // Later flows are ignored: `google` before a key flow still gives `computer`. The relay matters
  // to `link` alone, so a key flow works without it.
  test('follows from its first sign-in', () => {
    const link: McpFlow = { kind: 'link', label: 'mobile.plugin.signIn' };
    expect([
      methodOf(undefined),
      methodOf([]),
      methodOf([{ kind: 'local' }]),
      methodOf([{ kind: 'google' }, flow]),
      methodOf([link]),
      methodOf([link], false),
      methodOf([flow], false),
    ]).toEqual(['none', 'none', 'local', 'computer', 'link', 'relayUnsupported', 'key']);
  });
});

// A subdomain has to end in a dot plus the app's host, which `green-tea.example` does not. What
// stands before an @ is a user name, so the host there is `evil.example`.
test.each([
  ['its own server', 'https://tea.example/mine', true],
  ['a subdomain', 'https://eu.tea.example/mine', true],
  ['plain http', 'http://tea.example/mine', false],
  ['a server that only ends alike', 'https://green-tea.example', false],
  ['a server behind a user name', 'https://tea.example@evil.example', false],
  ['no address', 'tea.example', false],
])('an address on %s: %s', (_, address, accepted) => {
  expect(isListingUrl(address, 'https://tea.example/mcp')).toBe(accepted);
  // The spaces around the address show that it is trimmed before it is judged.
  const wrong = pluginKeyLinkError(pluginAppConfig(web, []), flow, { address: ` ${address} ` });
  expect(wrong).toBe(accepted ? null : flow.fields[0]);
});

// An entry with the same key is dropped and the new one goes to the end, so `Accept` moves to the
// front.
test('typed values go into the address and the headers, and replace what was there', () => {
  const config = saved(web, {
    headers: [
      { key: 'X-Key', value: 'old' },
      { key: 'Accept', value: 'any' },
    ],
  });
  // Only addresses are trimmed. The key keeps its spaces, hence two of them after `Bearer`.
  expect(applyMcpFlow(config, flow, { address: ' https://eu.tea.example ', key: ' k ' })).toEqual({
    ...config,
    url: 'https://eu.tea.example',
    headers: [
      { key: 'Accept', value: 'any' },
      { key: 'X-Key', value: 'Bearer  k ' },
    ],
  });
  // A blank address leaves the old one in place, and a key that was not typed leaves the old
  // header.
  expect(applyMcpFlow(config, flow, { address: ' ' })).toEqual(config);
});

test('a program gets typed values as variables, and no address', () => {
  const config = saved(program);
  expect(applyMcpFlow(config, flow, { address: 'https://tea.example', key: 'k' })).toEqual({
    ...config,
    env: [{ key: 'TEA_KEY', value: 'Bearer k' }],
  });
});

// The address is optional, so the key alone decides. A link flow has no fields and is complete at
// once.
test('blanks are no value', () => {
  expect(mcpFlowComplete(flow, { key: ' ' })).toBe(false);
  expect(mcpFlowComplete(flow, { key: 'k' })).toBe(true);
  expect(mcpFlowComplete({ kind: 'link', label: 'mobile.plugin.signIn' }, {})).toBe(true);
});

// The web app accepts other addresses on its host because its flow has an address field; without
// one, the address would have to be equal.
test.each([
  ['as it was saved', program, {}, true],
  ['renamed', program, { name: 'Kettle' }, false],
  ['with one more argument', program, { args: ['-y', 'kettle', '--hot'] }, false],
  ['with another program', program, { command: 'bunx' }, false],
  ["at the user's own address", web, { url: 'https://eu.tea.example/x' }, true],
  ['at the address of somebody else', web, { url: 'https://coffee.example' }, false],
])('a server %s', (_, app, change, belongs) => {
  expect(isPluginAppConfig(saved(app, change), app)).toBe(belongs);
});

// Installed asks for every app, while the id comes from the first app alone. With only `kettle`
// saved, the id is therefore null.
test('a plugin is installed with all of its apps, and known by the first', () => {
  const both = pluginOf(web, program);
  expect(pluginInstalled(both, [saved(program)])).toBe(false);
  expect(pluginServerId(both, [saved(program)])).toBeNull();
  expect(pluginInstalled(both, [saved(program), saved(web)])).toBe(true);
  expect(pluginServerId(both, [saved(program), saved(web)])).toBe('saved-tea');
  // Without apps there is nothing left to connect, so the plugin counts as installed, yet it has
  // no id.
  expect(pluginInstalled(pluginOf(), [])).toBe(true);
  expect(pluginServerId(pluginOf(), [])).toBeNull();
});

describe('apps that share a program', () => {
  const inGroup = (service: string) =>
    appOf({
      name: 'garden',
      transport: 'stdio',
      command: 'npx',
      args: ['garden', '--grow'],
      group: { service },
    });
  const [mint, sage] = [inGroup('mint'), inGroup('sage')];
  // The id, variable and switched-off state differ from the defaults, so the next test can tell
  // that joining keeps them.
  const first = saved(mint, { id: 'row', env: [{ key: 'WATER', value: '1' }], enabled: false });

  test('are saved as one server', () => {
    expect(first.args).toEqual(['garden', '--grow', 'mint']);
    const second = pluginAppConfig(sage, [saved(program), first]);
    // The services share the last argument, parted by commas: `mint` becomes `mint,sage`.
    expect(second).toEqual({ ...first, args: ['garden', '--grow', 'mint,sage'] });
    expect([mint, sage].map((app) => isPluginAppConfig(second, app))).toEqual([true, true]);
    // Adding a service that is already there changes nothing.
    expect(pluginAppConfig(sage, [second])).toEqual(second);
  });

  test('leave it one by one', () => {
    const row = pluginAppConfig(sage, [first]);
    expect(pluginGroupDisconnect(pluginOf(mint), [row])).toEqual({
      row,
      next: { ...row, args: ['garden', '--grow', 'sage'] },
    });
    // `mint` was the last service, so `next` is null and the server is to be removed.
    expect(pluginGroupDisconnect(pluginOf(mint), [first])).toEqual({ row: first, next: null });
    // The shared server exists, but `sage` is not among its services, so there is nothing to
    // leave.
    expect(pluginGroupDisconnect(pluginOf(sage), [first])).toBeNull();
    expect(pluginGroupDisconnect(pluginOf(program), [saved(program)])).toBeNull();
  });

  test('are named together, in the order of the marketplace', () => {
    const group = MOBILE_PLUGINS.flatMap(({ apps }) => apps).filter(
      ({ server }) => server.transport === 'stdio' && server.group,
    );
    const names = group.map(({ name }) => name);
    // Each step passes on the one server made so far. Apps join in reverse, yet the names come out
    // in marketplace order, because they are read from the plugin list and not from the arguments.
    const row = [...group]
      .reverse()
      .reduce<McpServerConfig[]>((list, app) => [pluginAppConfig(app, list)], []);
    expect(row.map(mcpServerDisplayName)).toEqual([names.join(', ')]);
    expect(mcpServerDisplayName(saved(program))).toBeNull();
  });
});
