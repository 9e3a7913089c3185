/*
 * Checks that saving an app updates the server it belongs to instead of adding another. `saveApp`
 * runs against a store in memory that refuses duplicate names, so a save that fails to reuse the
 * held server makes the test fail.
 */
import { expect, test } from 'vitest';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import type { McpServerStore } from '#/features/providers/model/mcp-server-saving';
import { MOBILE_PLUGINS } from '#/features/providers/model/mobile-plugins';
import { applyMcpFlow } from '#/features/providers/model/plugin-config';
import type { PluginApp } from '#/features/providers/model/plugin-types';
import { isAppSaved, saveApp, type WithTyped } from './plugin-saving';

/**
 * Takes the first app of the plugin, and throws if the slug is no longer in the list.
 */
const appOf = (slug: string): PluginApp => {
  const app = MOBILE_PLUGINS.find((plugin) => plugin.slug === slug)?.apps[0];
  if (!app) throw new Error(`There is no app ${slug}.`);
  return app;
};
/**
 * For apps saved without anything typed in: the configuration stays as it is.
 */
const untyped: WithTyped = (config) => config;

/** Refuses a second server of the same name, as a server does. */
function storeOf() {
  const held = new Map<string, McpServerConfig>();
  const store: McpServerStore = {
    read: async () => [...held.values()],
    async save(config) {
      // A configuration without an id is new and is numbered by what is held: the first becomes
      // `new-0`.
      const id = config.id || `new-${held.size}`;
      const isTaken = [...held.values()].some((other) => other.name === config.name);
      // A name that is taken passes only under an id already held, which makes the save a
      // replacement.
      if (isTaken && !held.has(id)) throw new Error('Another server has this name.');
      held.set(id, { ...config, id });
      return [...held.values()];
    },
  };
  return { store, held };
}

test('apps of a group become services of one server, each of them once', async () => {
  const { store, held } = storeOf();
  const apps = ['outlook-mail', 'outlook-calendar', 'outlook-mail'].map(appOf);
  // One after the other, as each save has to find what the one before it stored.
  for (const app of apps) await saveApp(store, app, untyped);
  // A single entry remains after three saves, and the repeated mail app adds no second 'mail'.
  expect([...held]).toMatchObject([['new-0', { args: expect.arrayContaining(['mail,calendar']) }]]);
});

test('another key takes the place of the one whose answer got lost', async () => {
  const { store, held } = storeOf();
  const app = appOf('apify');
  const flow = app.server.auth?.[0];
  const withKey =
    (token: string): WithTyped =>
    (config) =>
      flow ? applyMcpFlow(config, flow, { token }) : config;
  await saveApp(store, app, withKey('first'));
  // The app's server is held, but with the first key, so it doesn't count as saved. The next save
  // must replace it under its id, or the store would refuse the name.
  expect(isAppSaved([...held.values()], app, withKey('second'))).toBe(false);
  await saveApp(store, app, withKey('second'));
  expect([...held.values()]).toMatchObject([
    { headers: [{ key: 'Authorization', value: 'Bearer second' }] },
  ]);
  expect(isAppSaved([...held.values()], app, withKey('second'))).toBe(true);
});
