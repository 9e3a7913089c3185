/*
 * Stores a hosted site event in a system message and reads it back. The builders throw on invalid
 * input, since that is a mistake of the caller, while the readers return null or false, since any
 * message may come their way. Reading goes from the item type to the message itself, then to the
 * JSON text, and last checks that the details suit the event. Address checks rest on the host name
 * check, so an address counts only together with its host name.
 */
import { parseHostedSiteHostname } from '../hosts/hosted-sites';
import { INPUT_LIMITS } from '../values/input-limits';
import { parseJson } from '../values/parse-json';
import { isFilledText, isNullableIdentifier } from '../values/record-guard';
import {
  integerInRange,
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
  isOneOf,
} from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';
import { eventFields, eventItemType, isEventMessage } from './conversation-event-markers';
import type { ConversationMessage } from './conversation-messages';

export const HOSTED_SITE_EVENT_ITEM_TYPE_PREFIX = 'hosted-site-event:';

/** Where a host on the user's own computer shows its sites before they are published. */
const LOCAL_PREVIEW_DOMAIN = 'sites.localhost';

const ACTIONS = ['publish', 'replace', 'delete'] as const;
const STATUSES = ['running', 'succeeded', 'failed', 'interrupted', 'cancelled'] as const;
/**
 * The longest title that the details may carry; one of 121 characters makes them invalid.
 */
const TITLE_LENGTH = 120;

export type HostedSiteEvent = {
  action: (typeof ACTIONS)[number];
  status: (typeof STATUSES)[number];
  operationId: string;
};

export type HostedSiteEventDetails = {
  /** Null while there is no site. */
  siteId: string | null;
  title: string;
  hostname: string | null;
  /** Null whenever the host name is. */
  url: string | null;
};

export function hostedSiteConversationEventItemType(
  action: HostedSiteEvent['action'],
  status: HostedSiteEvent['status'],
  operationId: string,
): string {
  // Checked here because the reader requires a valid id too; without this, an event could be
  // written that is never read back.
  if (!isIdentifier(operationId)) {
    throw new Error('A valid hosted site operation id is required.');
  }
  return eventItemType(
    HOSTED_SITE_EVENT_ITEM_TYPE_PREFIX,
    [action, status, operationId],
    'The hosted site event item type is too long.',
  );
}

export function parseHostedSiteConversationEventItemType(
  itemType: string | null | undefined,
): HostedSiteEvent | null {
  const fields = eventFields(itemType, HOSTED_SITE_EVENT_ITEM_TYPE_PREFIX);
  const [action, status, operationId] = fields;
  // Destructuring would ignore surplus fields, so the count is compared as well. The checks also
  // narrow the three values to their types.
  return fields.length === 3 &&
    isOneOf(ACTIONS, action) &&
    isOneOf(STATUSES, status) &&
    isIdentifier(operationId)
    ? { action, status, operationId }
    : null;
}

/** The site's name in its one canonical form, and nothing else. */
export function isHostedSiteHostname(value: unknown): value is string {
  // Comparing with the lower-case form rejects Notes where notes is meant, so one site can't
  // appear under two spellings.
  if (!isBoundedString(value, INPUT_LIMITS.hostname) || value !== value.toLowerCase()) return false;
  // The parsed address must give back the very same text. A value with a port fails, as the parser
  // splits the port off the host name.
  return (
    parseHostedSiteHostname(value) !== null &&
    parseWebAddress(`https://${value}`)?.hostname === value
  );
}

/** The site itself, or its preview on a port of the user's own computer. */
export function isHostedSiteConversationEventUrl(url: unknown, hostname: unknown): url is string {
  if (!isBoundedString(url, INPUT_LIMITS.browserUrl) || !isHostedSiteHostname(hostname))
    return false;
  const address = parseWebAddress(url);
  if (address === null || address.username || address.password) return false;
  // Only the root of the site counts, so a path such as /about, a query or a fragment is rejected.
  if (address.pathname !== '/' || address.search || address.hash) return false;
  // The parser leaves the port empty for the https default, so :443 passes and :8443 does not.
  if (address.protocol === 'https:') return address.hostname === hostname && address.port === '';
  // Number turns a missing port into 0, which is below 1024 and fails. The host must carry the
  // label of the published name: notes goes with notes.sites.localhost, not with
  // other.sites.localhost.
  return (
    address.protocol === 'http:' &&
    integerInRange(Number(address.port), 1024, 65535) &&
    address.hostname === `${parseHostedSiteHostname(hostname)?.label}.${LOCAL_PREVIEW_DOMAIN}`
  );
}

export function isHostedSiteConversationEventDetails(
  value: unknown,
): value is HostedSiteEventDetails {
  // The address is checked against the host name beside it, so an address with a null host name
  // fails. Both may be null, and a host name may stand without an address.
  return (
    isDynamicRecord(value) &&
    isNullableIdentifier(value.siteId) &&
    isFilledText(value.title, TITLE_LENGTH) &&
    (value.hostname === null || isHostedSiteHostname(value.hostname)) &&
    (value.url === null || isHostedSiteConversationEventUrl(value.url, value.hostname))
  );
}

/** A site exists unless its first publishing has not succeeded. */
export function hostedSiteDetailsMatchEvent(
  { action, status }: HostedSiteEvent,
  { siteId, hostname, url }: HostedSiteEventDetails,
): boolean {
  // A publish that is running, failed, interrupted or cancelled must have all three null. Any
  // other event needs a site id, while host name and address may still be null, as after a failed
  // replacement.
  return action === 'publish' && status !== 'succeeded'
    ? siteId === null && hostname === null && url === null
    : siteId !== null;
}

export function hostedSiteConversationEventText(details: HostedSiteEventDetails): string {
  if (!isHostedSiteConversationEventDetails(details)) {
    throw new Error('Valid hosted site event details are required.');
  }
  return JSON.stringify(details);
}

export function hostedSiteConversationEvent(
  message: ConversationMessage,
): (HostedSiteEvent & HostedSiteEventDetails) | null {
  const event = parseHostedSiteConversationEventItemType(message.itemType);
  // Both tests come before the parsing, so the text of an ordinary message is not read as JSON.
  if (event === null || !isEventMessage(message)) return null;
  const details = parseJson(message.text);
  return isHostedSiteConversationEventDetails(details) &&
    hostedSiteDetailsMatchEvent(event, details)
    ? { ...event, ...details }
    : null;
}
