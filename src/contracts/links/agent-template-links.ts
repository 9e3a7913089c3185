import { VOSEL_BRAND } from '../../shared/lib/brand';
import { textMatching } from '../values/record-guard';
import { parseWebAddress } from '../values/web-address';
import { isShareOrigin } from './share-origin';

export const VOSEL_BOT_AGENT_TEMPLATE_ORIGIN = VOSEL_BRAND.webOrigin;
export const VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX = '/agents/';
export const VOSEL_BOT_AGENT_TEMPLATE_HOST = 'agents';
export const WEB_APP_AGENT_TEMPLATE_PARAM = 'agent';

const WEB_LINK = VOSEL_BOT_AGENT_TEMPLATE_ORIGIN + VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX;
const APP_LINK = `vosel-bot://${VOSEL_BOT_AGENT_TEMPLATE_HOST}/`;
const TEMPLATE_ID = /^[A-Za-z0-9_-]{22}$/;

export const isAgentTemplateId = textMatching(TEMPLATE_ID);

function checkedId(id: unknown): string {
  if (!isAgentTemplateId(id)) throw new Error('The Dovik agent link is invalid.');
  return id;
}

export const isAgentTemplateShareOrigin = isShareOrigin;

export function agentTemplateShareOrigin(origin: string): string {
  return isAgentTemplateShareOrigin(origin) ? origin : VOSEL_BOT_AGENT_TEMPLATE_ORIGIN;
}

/** The link to pass on to other people: it opens in any browser. */
export function createAgentTemplateShareUrl(
  id: string,
  origin: string = VOSEL_BOT_AGENT_TEMPLATE_ORIGIN,
): string {
  const path = VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX + checkedId(id);
  if (!isAgentTemplateShareOrigin(origin)) {
    throw new Error('The Dovik agent link origin is invalid.');
  }
  return origin + path;
}

export function createVoselBotAgentTemplateUrl(id: string): string {
  return APP_LINK + checkedId(id);
}

export function createWebAppAgentTemplatePath(id: string): string {
  return `/app?${WEB_APP_AGENT_TEMPLATE_PARAM}=${checkedId(id)}`;
}

export function agentTemplateIdFromWebAppSearch(search: string): string | null {
  const id = new URLSearchParams(search).get(WEB_APP_AGENT_TEMPLATE_PARAM);
  return isAgentTemplateId(id) ? id : null;
}

/** The template id of a share link on the product's web origin, or of an app link. */
export function parseAgentTemplateUrl(text: string): string {
  // Once the address is written out again, anything but an id behind the prefix (a login, a port,
  // a query, a further segment) shows.
  const address = parseWebAddress(text)?.href ?? '';
  const prefix = address.startsWith(APP_LINK) ? APP_LINK : WEB_LINK;
  return checkedId(address.startsWith(prefix) ? address.slice(prefix.length) : undefined);
}
