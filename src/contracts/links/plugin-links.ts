import { VOSEL_BRAND } from '#/contracts/values/brand';
import { textMatching } from '../values/record-guard';
import { parseWebAddress } from '../values/web-address';
import { shareLinkPath } from './share-links';

export const VOSEL_BOT_PLUGIN_ORIGIN = VOSEL_BRAND.webOrigin;
export const VOSEL_BOT_PLUGIN_PATH_PREFIX = '/plugins/';
export const VOSEL_BOT_PLUGIN_HOST = 'plugins';
export const WEB_APP_PLUGIN_PARAM = 'plugin';

const SLUG = /^[a-z0-9][a-z0-9-]{0,62}$/;

export const isPluginSlug = textMatching(SLUG);

function checkedSlug(slug: unknown): string {
  if (!isPluginSlug(slug)) throw new Error('The Dovik plugin link is invalid.');
  return slug;
}

/** The link to pass on to other people: it opens in any browser. */
export function createPluginShareUrl(slug: string): string {
  return VOSEL_BOT_PLUGIN_ORIGIN + VOSEL_BOT_PLUGIN_PATH_PREFIX + checkedSlug(slug);
}

export function createVoselBotPluginUrl(slug: string): string {
  return `vosel-bot://${VOSEL_BOT_PLUGIN_HOST}/${checkedSlug(slug)}`;
}

export function createWebAppPluginPath(slug: string): string {
  return `/app?${WEB_APP_PLUGIN_PARAM}=${checkedSlug(slug)}`;
}

export function pluginSlugFromWebAppSearch(search: string): string | null {
  const slug = new URLSearchParams(search).get(WEB_APP_PLUGIN_PARAM);
  return isPluginSlug(slug) ? slug : null;
}

/** The text that must be a slug, or null when the address is no plugin link. */
function pluginPath(address: string): string | null {
  const url = parseWebAddress(address);
  return url?.search === '' ? shareLinkPath(url, VOSEL_BOT_PLUGIN_HOST) : null;
}

/** The slug of a share address or an app link. */
export function parsePluginUrl(url: string): string {
  return checkedSlug(pluginPath(url));
}

export function isPluginUrl(url: string): boolean {
  return isPluginSlug(pluginPath(url));
}

/** Any address as a short text to show: its host and path. */
export function pluginLinkText(address: string): string {
  const url = parseWebAddress(address);
  if (url === null) return address;
  return url.host.replace(/^www\./, '') + url.pathname.replace(/\/$/, '');
}
