/*
 * Checks how the configuration of an MCP server is guarded, tidied for saving and validated for
 * the user. Two tidy samples, one for each transport, serve both as valid input and as the exact
 * result expected from normalizing. The error table lays small changes over the stdio sample and
 * expects the validity check to agree with the messages.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  createMcpServerId,
  decodeMcpServerConfigs,
  isMcpServerConfig,
  isMcpTestResult,
  isReservedMcpServerName,
  type McpServerConfig,
  mcpConfigErrors,
  mcpConfigIsValid,
  normalizeMcpConfig,
} from './mcp-servers';

/**
 * Already in its normalized form: url and headers are empty because the transport is stdio. The
 * spaces in " spaced " and " /srv " are intended, since arguments and values are kept untrimmed.
 */
const program: McpServerConfig = {
  id: createMcpServerId(),
  name: 'Files',
  transport: 'stdio',
  enabled: true,
  command: 'npx',
  args: ['-y', ' spaced '],
  env: [{ key: 'ROOT', value: ' /srv ' }],
  envPassthrough: ['HOME'],
  workingDirectory: '/srv',
  url: '',
  headers: [],
};
/**
 * Takes the id, name and enabled flag from the program, so one untidy configuration can be
 * normalized into either sample.
 */
const server: McpServerConfig = {
  ...program,
  transport: 'http',
  command: '',
  args: [],
  env: [],
  envPassthrough: [],
  workingDirectory: '',
  url: 'https://mcp.test/sse',
  headers: [{ key: 'Authorization', value: 'Bearer 1' }],
};

test('a full configuration passes, and none of its fields may be missing', () => {
  const presence = { accepted: true, mayBeAbsent: [], mayBeNull: [] };
  expect(fieldPresence(isMcpServerConfig, program)).toEqual(presence);
  // An empty id must pass the guard, because a new server has none until the host assigns it.
  expect(isMcpServerConfig({ ...server, id: '' })).toBe(true);
  // Each entry is valid by itself, so only the limit on the list can cause this error.
  expect(() => decodeMcpServerConfigs(Array(33).fill(server))).toThrow(
    'Invalid MCP server response.',
  );
  expect([0, 2.5, -1].map((toolCount) => isMcpTestResult({ toolCount, error: null }))).toEqual([
    true,
    false,
    false,
  ]);
});

test('a configuration is saved tidy, without the fields of the other transport', () => {
  // Fills the fields of both transports, so each direction has something to clear. Blank arguments
  // and entries with blank keys must vanish, even where a value such as "lost" goes with them.
  const untidy = {
    ...program,
    name: ' Files ',
    command: ' npx ',
    args: ['-y', '  ', ' spaced '],
    env: [
      { key: ' ROOT ', value: ' /srv ' },
      { key: ' ', value: 'lost' },
    ],
    envPassthrough: [' HOME ', ''],
    workingDirectory: ' /srv ',
    url: ' https://mcp.test/sse ',
    headers: [
      { key: ' Authorization ', value: 'Bearer 1' },
      { key: '', value: '' },
    ],
  };
  expect(normalizeMcpConfig(untidy)).toStrictEqual(program);
  expect(normalizeMcpConfig({ ...untidy, transport: 'http' })).toStrictEqual(server);
});

// Only the fields of the chosen transport are checked: the url "x" in the first row gives no error
// under stdio, nor does the empty command under http. Names are trimmed and compared without case,
// but the message quotes them as typed. An address may have spaces around it.
test.each<[object, object]>([
  [
    { name: ' ', command: ' ', url: 'x' },
    {
      name: 'Enter a name for this MCP server.',
      command: 'Enter the command that launches this server.',
    },
  ],
  [{ name: 'a'.repeat(81) }, { name: 'Use 80 characters or fewer for the name.' }],
  [{ name: ' Vosel-Bot ' }, { name: 'Dovik already uses the name Vosel-Bot.' }],
  [{ name: ' Computer_Use ' }, { name: 'Dovik already uses the name Computer_Use.' }],
  [{ transport: 'http', command: '' }, { url: 'Enter an http or https address.' }],
  [{ transport: 'http', url: 'ftp://mcp.test' }, { url: 'Enter an http or https address.' }],
  [{ transport: 'http', url: ' http://localhost:1/ ' }, {}],
])('%j has the errors %j', (change, errors) => {
  const config = { ...program, ...change };
  expect(mcpConfigErrors(config)).toEqual(errors);
  expect(mcpConfigIsValid(config)).toBe(Object.keys(errors).length === 0);
});

test('only the names of the own servers are reserved', () => {
  expect(isReservedMcpServerName(' Vosel-Bot ')).toBe(true);
  // This name is still refused for a configuration, but by a separate comparison in the name
  // check, not by the reserved list.
  expect(isReservedMcpServerName('computer_use')).toBe(false);
});
