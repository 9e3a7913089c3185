/*
 * Checks the marketplace's list as data: distinct slugs, server settings that hold up as configs,
 * and a destination for every typed value.
 */
import { expect, test } from 'vitest';
import { isMcpServerConfig, mcpConfigErrors } from '#/contracts/providers/mcp-servers';
import { areDistinct } from '#/contracts/values/record-guard';
import { MOBILE_PLUGINS } from './mobile-plugins';
import {
  isPluginAppConfig,
  mcpFlowFields,
  mcpServerDisplayName,
  pluginAppConfig,
} from './plugin-config';

const apps = MOBILE_PLUGINS.flatMap((plugin) => plugin.apps);

test('each app has a name of its own in links', () => {
  expect(areDistinct(MOBILE_PLUGINS.map(({ slug }) => slug))).toBe(true);
});

test.each(apps)('a host takes $name, and the app knows it again', (app) => {
  // Built from an empty list, so the settings must already be valid without typed values.
  const config = pluginAppConfig(app, []);
  expect(isMcpServerConfig(config)).toBe(true);
  expect(mcpConfigErrors(config)).toEqual({});
  expect(isPluginAppConfig(config, app)).toBe(true);
  expect(mcpServerDisplayName(config)).toBe(app.name);
});

test('every typed value has a place in the server that it is for', () => {
  // A started program takes a value through a variable; a server at an address takes it through a
  // header or as the address itself.
  const lost = apps.flatMap(({ server }) =>
    (server.auth ?? [])
      .flatMap(mcpFlowFields)
      .filter((field) =>
        server.transport === 'stdio' ? !field.env : !field.header && field.url !== true,
      ),
  );
  expect(lost).toEqual([]);
});
