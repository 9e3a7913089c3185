/*
 * Makes and reads the links that lead to an agent template. Every id passes through one check on
 * its way into a link, and again on its way out. Making or parsing a link throws on a bad id,
 * while reading the web app's search text gives null.
 */
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { textMatching } from '../values/record-guard';
import { parseWebAddress } from '../values/web-address';
import { isShareOrigin, shareLinkPath } from './share-links';

export const VOSEL_BOT_AGENT_TEMPLATE_ORIGIN = VOSEL_BRAND.webOrigin;
export const VOSEL_BOT_AGENT_TEMPLATE_PATH_PREFIX = '/agents/';
export const VOSEL_BOT_AGENT_TEMPLATE_HOST = 'agents';
export const WEB_APP_AGENT_TEMPLATE_PARAM = 'agent';

/**
 * Neither a slash nor "&", "?" or "#" fits, so a checked id can be put into a path or a query
 * without escaping.
 */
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
  return `vosel-bot://${VOSEL_BOT_AGENT_TEMPLATE_HOST}/${checkedId(id)}`;
}

export function createWebAppAgentTemplatePath(id: string): string {
  return `/app?${WEB_APP_AGENT_TEMPLATE_PARAM}=${checkedId(id)}`;
}

export function agentTemplateIdFromWebAppSearch(search: string): string | null {
  // Gives the first value, or null when the parameter is missing, which the id check then refuses.
  const id = new URLSearchParams(search).get(WEB_APP_AGENT_TEMPLATE_PARAM);
  return isAgentTemplateId(id) ? id : null;
}

/** The template id of a share link on the product's web origin, or of an app link. */
export function parseAgentTemplateUrl(text: string): string {
  const url = parseWebAddress(text);
  // Text that cannot be parsed, an address with a query and a path of another shape all end as
  // null here, so checkedId throws the same error for each.
  return checkedId(url?.search === '' ? shareLinkPath(url, VOSEL_BOT_AGENT_TEMPLATE_HOST) : null);
}
