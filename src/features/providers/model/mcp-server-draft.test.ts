/*
 * Checks which edits of an MCP server draft count as changes, how edits are merged into a newer
 * record, and how a wanted sign-in is told from an error text.
 */
import { expect, test } from 'vitest';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import {
  comparedMcpDraft,
  type McpServerDraft,
  mcpConfigWithChanges,
  mcpServerConfig,
  mcpServerDraft,
  wantsMcpSignIn,
} from './mcp-server-draft';

/**
 * Already normalized by mcpServerConfig, so the tests below start from a record as it would be
 * saved.
 */
const books = mcpServerConfig(
  {
    ...mcpServerDraft(),
    name: 'Books',
    command: 'books',
    args: ['--year', '2027'],
    env: [{ key: 'HOME', value: '/books' }],
  },
  'mcp-1',
  true,
);

// Blanks at the end of '2027 ' count, while an argument of nothing but blanks is dropped.
test.each<[string, Partial<McpServerDraft>, boolean]>([
  ['blanks around the name', { name: ' Books ' }, false],
  ['an argument of blanks', { args: ['--year', '2027', '  '] }, false],
  ['a variable without a name', { env: [...books.env, { key: ' ', value: 'x' }] }, false],
  ['an address, while a command is started', { url: 'https://books.example' }, false],
  ['a blank within an argument', { args: ['--year', '2027 '] }, true],
  ['a variable without a value', { env: [...books.env, { key: 'LANG', value: '' }] }, true],
  ['the other kind of server', { transport: 'http' }, true],
])('%s: saved as a change %s', (_, typed, isChange) => {
  const draft = mcpServerDraft(books);
  expect(comparedMcpDraft({ ...draft, ...typed }) !== comparedMcpDraft(draft)).toBe(isChange);
});

test('what somebody else has changed meanwhile stays', () => {
  // Differs from books in name, enabled and env, while edited differs only in args. So args alone
  // may cross over.
  const current: McpServerConfig = { ...books, name: 'Ledger', enabled: false, env: [] };
  const edited = { ...books, args: ['--year', '2028'] };
  expect(mcpConfigWithChanges(current, books, edited)).toEqual({ ...current, args: edited.args });
});

test('a test that only wants a sign-in is told from other failures', () => {
  // wantsMcpSignIn finds the text's source key, so this sentence has to match that text.
  expect(wantsMcpSignIn('This MCP server needs you to sign in first.')).toBe(true);
  expect(wantsMcpSignIn('The server does not answer.')).toBe(false);
});
