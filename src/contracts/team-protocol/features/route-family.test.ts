/*
 * Exercises the MCP and storage routes, which are called by path and not through a map of codecs.
 * Requests and answers with all their members must come back equal, while undeclared members are
 * dropped. The failure tests pin down the wording, in which each message names its family.
 */
import { expect, test } from 'vitest';
import type { StorageUsage } from '../../hosts/storage-usage';
import type { McpServerConfig } from '../../providers/mcp-servers';
import { STORAGE_ROUTES, storageRequest, storageResponse } from './hosts/storage-routes';
import { isMcpRoute, MCP_ROUTES, mcpRequest, mcpResponse } from './providers/mcp-routes';

/**
 * The empty `id` is accepted when a server is saved, though the request to remove one refuses an
 * empty identifier.
 */
const config: McpServerConfig = {
  id: '',
  name: 'Files',
  transport: 'stdio',
  enabled: true,
  command: 'npx',
  args: ['files-server'],
  env: [{ key: 'TOKEN', value: 'secret' }],
  envPassthrough: ['PATH'],
  workingDirectory: '/work',
  url: '',
  headers: [],
};

test('an MCP server is saved, listed and tried with all its members', () => {
  expect(mcpRequest(MCP_ROUTES.save, { config: { ...config, extra: 1 } })).toStrictEqual({
    config,
  });
  expect(mcpResponse(MCP_ROUTES.toggle, 200, [config])).toStrictEqual([config]);
  const result = { toolCount: 10_000, error: null };
  // A query after the path does not change the route, but the trailing slash in the next check
  // does.
  expect(mcpResponse(`${MCP_ROUTES.test}?a=b`, 200, result)).toStrictEqual(result);
  expect(isMcpRoute('/v1/mcp-servers/')).toBe(false);
});

test.each([
  [MCP_ROUTES.remove, { mcpServerId: '' }, 'Invalid MCP identifier.'],
  [MCP_ROUTES.save, { config: { ...config, headers: undefined } }, 'Invalid MCP list.'],
  [MCP_ROUTES.save, { config: { ...config, transport: 'sse' } }, 'Invalid MCP state.'],
  [MCP_ROUTES.save, null, 'Invalid MCP record.'],
  ['/v1/mcp-servers/new', {}, 'Unknown MCP route.'],
])('%s refuses what is wrong and never repeats it', (path, body, error) => {
  // Given an `Error`, `toThrow` compares the whole message and not a part of it, so a message that
  // also repeated the refused value would fail.
  expect(() => mcpRequest(path, body)).toThrow(new Error(error));
});

// The path is one that requests refuse as unknown. From an error status on the answer is still
// decoded, so the text of the host is not lost behind a complaint about the route.
test('an MCP error needs a text', () => {
  expect(mcpResponse('/v1/mcp-servers/new', 500, { error: 'No.', code: 1 })).toStrictEqual({
    error: 'No.',
  });
  expect(() => mcpResponse(MCP_ROUTES.list, 500, {})).toThrow('Invalid MCP text.');
});

/**
 * Holds values at the edge of what is allowed: no known free space, a file of size 0, empty titles
 * and a null preview address. All of them must survive the copy.
 */
const usage: StorageUsage = {
  scope: 'agent',
  agentId: 'mira',
  conversationId: null,
  scannedAt: '2026-03-01T08:00:00.000Z',
  freeBytes: null,
  breakdown: [{ category: 'runtimes', bytes: 2048, removable: false }],
  agents: [{ agentId: 'mira', bytes: 1024, fileCount: 2, conversationCount: 1 }],
  conversations: [
    { id: 'thread-1', title: '', agentId: 'mira', bytes: 1024, fileCount: 2, messageCount: 9 },
  ],
  files: [
    {
      id: 'file-1',
      name: 'notes.md',
      size: 0,
      kind: 'file',
      mimeType: 'text/markdown',
      previewKind: 'text',
      previewUrl: null,
      source: 'generated',
      agentId: 'mira',
      conversation: { id: 'thread-1', title: '' },
      messageId: 'message-1',
      createdAt: '2026-03-01T08:00:00.000Z',
      status: 'missing',
      deletable: true,
    },
  ],
  truncated: false,
};

test('the use of storage is asked for and answered with all its members', () => {
  const request = { scope: 'agent', agentId: 'mira', force: true };
  expect(storageRequest(STORAGE_ROUTES.usage, { ...request, extra: 1 })).toStrictEqual(request);
  expect(storageResponse(STORAGE_ROUTES.usage, 200, usage)).toStrictEqual(usage);
  // Clearing answers with nothing, so `freed` is dropped and not refused.
  expect(storageResponse(STORAGE_ROUTES.clear, 200, { freed: 1 })).toStrictEqual({});
  // The file is changed in `source` alone, which shows that a wrong value deep in a list refuses
  // the whole answer.
  const files = [{ ...usage.files[0], source: 'workspace' }];
  expect(() => storageResponse(STORAGE_ROUTES.usage, 200, { ...usage, files })).toThrow(
    'Invalid storage value.',
  );
});

// `runtimes` may be listed in the usage above, yet it is no category that can be cleared.
test.each([
  [STORAGE_ROUTES.usage, { scope: 'host', agentId: null }, 'Invalid storage identifier.'],
  [STORAGE_ROUTES.usage, { scope: 'host', force: 'yes' }, 'Invalid storage flag.'],
  [STORAGE_ROUTES.clear, { category: 'runtimes' }, 'Invalid storage value.'],
])('%s refuses %j', (path, body, error) => {
  expect(() => storageRequest(path, body)).toThrow(error);
});
