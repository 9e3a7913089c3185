import { expect, test } from 'vitest';
import {
  createPluginShareUrl,
  createVoselBotPluginUrl,
  createWebAppPluginPath,
  isPluginUrl,
  parsePluginUrl,
  pluginLinkText,
  pluginSlugFromWebAppSearch,
  VOSEL_BOT_PLUGIN_ORIGIN,
} from './plugin-links';

const ERROR = 'The Dovik plugin link is invalid.';

test('each form of a link leads back to its plugin', () => {
  expect(createVoselBotPluginUrl('notes')).toBe('vosel-bot://plugins/notes');
  expect(parsePluginUrl('vosel-bot://plugins/notes')).toBe('notes');
  expect(createPluginShareUrl('notes')).toBe(`${VOSEL_BOT_PLUGIN_ORIGIN}/plugins/notes`);
  expect(parsePluginUrl(createPluginShareUrl('notes'))).toBe('notes');
  expect(createWebAppPluginPath('notes')).toBe('/app?plugin=notes');
  expect(pluginSlugFromWebAppSearch('?plugin=notes&plugin=other')).toBe('notes');
  expect(pluginSlugFromWebAppSearch('?plugin=no+tes')).toBeNull();
});

const share = `${VOSEL_BOT_PLUGIN_ORIGIN}/plugins/`;

test.each([
  `${VOSEL_BOT_PLUGIN_ORIGIN}.evil.test/plugins/notes`,
  `${VOSEL_BOT_PLUGIN_ORIGIN}@evil.test/plugins/notes`,
  `${share.replace('https://', 'https://user@')}notes`,
  `${share.replace('/plugins/', ':8443/plugins/')}notes`,
  `${share.replace('https', 'http')}notes`,
  `${share}../join`,
  `${share}notes/`,
  `${share}notes/more`,
  `${share}notes%2Fmore`,
  `${share}notes?x=1`,
  `${share}notes#x`,
  `${share}Notes`,
  share,
  'vosel-bot://plugins.evil/notes',
  'vosel-bot://plugins:1/notes',
  'vosel-bot://agents/notes',
  'vosel-bot:plugins/notes',
  'other://plugins/notes',
  'notes',
])('%s is no plugin link', (url) => {
  expect(isPluginUrl(url)).toBe(false);
  expect(() => parsePluginUrl(url)).toThrow(ERROR);
});

test.each(['-notes', 'Notes', 'a'.repeat(64), '../join', ''])('no link for the slug %j', (slug) => {
  expect(() => createPluginShareUrl(slug)).toThrow(ERROR);
  expect(() => createVoselBotPluginUrl(slug)).toThrow(ERROR);
  expect(() => createWebAppPluginPath(slug)).toThrow(ERROR);
});

test.each([
  ['https://www.shop.test:8443/plugins/notes/?x=1#y', 'shop.test:8443/plugins/notes'],
  ['https://shop.test/', 'shop.test'],
  ['no address', 'no address'],
])('%s is shown as %s', (url, text) => {
  expect(pluginLinkText(url)).toBe(text);
});
