/*
 * Checks that a form's saving recognizes its own new MCP server, first by name and then by id, and
 * never brings back a removed one. A store in memory stands for the server.
 */
import { expect, test } from 'vitest';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { mcpServerConfig, mcpServerDraft } from './mcp-server-draft';
import { type McpServerStore, mcpServerSaving } from './mcp-server-saving';

const server = (name: string, id = ''): McpServerConfig =>
  mcpServerConfig({ ...mcpServerDraft(), name, command: 'run' }, id, true);

/** Takes what comes, as a server does that looks at nothing but the id. */
function storeOf(...saved: McpServerConfig[]) {
  const held = new Map(saved.map((config) => [config.id, config]));
  const store: McpServerStore = {
    read: async () => [...held.values()],
    async save(config) {
      // The size is read before the new one is added: with one held, the next id is 'new-1'.
      const id = config.id || `new-${held.size}`;
      held.set(id, { ...config, id });
      return [...held.values()];
    },
  };
  return { store, held };
}

test('a new one is known by its id as soon as it is saved, so that nobody makes it twice', async () => {
  const { store, held } = storeOf(server('Books', 'a'));
  const saving = mcpServerSaving();
  const made = await saving.save(store, server('Letters'), null);
  expect(made?.id).toBe('new-1');
  // The name changes as well, so only the id from the first save can lead to the same entry.
  await saving.save(store, server('Post', made?.id), made);
  expect([...held.values()].map(({ name }) => name)).toEqual(['Books', 'Post']);
});

test('one of the same name that was there before is no new one', async () => {
  const { store } = storeOf(server('Books', 'a'));
  const saving = mcpServerSaving();
  await saving.save(store, server('Letters'), null);
  // 'a' was in the list that the first save read, so the equal name doesn't count. 'new-1' was
  // not, and its name matches whatever the case.
  expect(await saving.find(store, server('Books'), null)).toBeNull();
  expect(await saving.find(store, server('LETTERS'), null)).toMatchObject({ id: 'new-1' });
});

test('one that somebody has removed does not come back', async () => {
  const { store, held } = storeOf();
  const books = server('Books', 'a');
  // The store is empty, so the save fails after reading and before anything is written.
  const saved = mcpServerSaving().save(store, { ...books, command: 'walk' }, books);
  await expect(saved).rejects.toThrow('This MCP server no longer exists.');
  expect(held.size).toBe(0);
});
