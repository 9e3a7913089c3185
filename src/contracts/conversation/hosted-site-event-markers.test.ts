/*
 * Tests how hosted site events are written into and read back from a system message: the item type
 * carries action, status and operation id, and the text carries the details as JSON. The tables
 * cover which details suit which event, which host names count as canonical, and which addresses
 * belong to a host name.
 */
import { expect, test } from 'vitest';
import { HOSTED_SITE_DOMAIN, HOSTED_SITE_LEGACY_DOMAIN } from '../hosts/hosted-sites';
import type { ConversationMessage } from './conversation-messages';
import {
  type HostedSiteEventDetails,
  hostedSiteConversationEvent,
  hostedSiteConversationEventItemType,
  hostedSiteConversationEventText,
  isHostedSiteConversationEventUrl,
  isHostedSiteHostname,
} from './hosted-site-event-markers';

const hostname = `notes.${HOSTED_SITE_DOMAIN}`;
const details = { siteId: 's1', title: 'Notes', hostname, url: `https://${hostname}/` };
/**
 * The details of a first publishing that has not succeeded: a title, but no site yet.
 */
const noSite = { ...details, siteId: null, hostname: null, url: null };

const message = (itemType: string, text: string): ConversationMessage => ({
  id: 'm1',
  text,
  createdAt: '',
  author: 'system',
  source: 'system',
  status: 'completed',
  itemType,
});

// The failed replacements show that a site may lack both host name and address, but may not have
// an address without a host name. Titles of 120 and 121 characters stand on either side of the
// limit.
test.each<[string, HostedSiteEventDetails, boolean]>([
  ['publish:running', noSite, true],
  ['publish:running', details, false],
  ['publish:succeeded', details, true],
  ['publish:succeeded', noSite, false],
  ['replace:failed', { ...details, hostname: null, url: null }, true],
  ['replace:failed', { ...details, hostname: null }, false],
  ['delete:running', noSite, false],
  ['publish:needs-attention', noSite, false],
  ['delete:succeeded', { ...details, title: 'x'.repeat(120) }, true],
  ['delete:succeeded', { ...details, title: 'x'.repeat(121) }, false],
  ['delete:succeeded', { ...details, title: ' ' }, false],
])('the event %s with %o', (event, sent, accepted) => {
  // The expected result is built from the same event text that goes into the item type, so reading
  // has to restore both parts.
  const [action, status] = event.split(':');
  expect(
    hostedSiteConversationEvent(message(`hosted-site-event:${event}:op1`, JSON.stringify(sent))),
  ).toEqual(accepted ? { action, status, operationId: 'op1', ...sent } : null);
});

test.each([
  [hostname, true],
  [`notes.${HOSTED_SITE_LEGACY_DOMAIN}`, true],
  [`Notes.${HOSTED_SITE_DOMAIN}`, false],
  [`a.notes.${HOSTED_SITE_DOMAIN}`, false],
  [`${hostname}:80`, false],
  [HOSTED_SITE_DOMAIN, false],
  ['', false],
])('the host name %s: %s', (name, accepted) => {
  expect(isHostedSiteHostname(name)).toBe(accepted);
});

// Port 443 passes because it is the default of https, which leaves the parsed port empty. A local
// preview needs http, the site's own label and a port from 1024 up; with no port given, the number
// comes out as 0 and fails.
test.each([
  [`https://${hostname}`, true],
  [`https://${hostname}:443/`, true],
  [`https://${hostname}:8443/`, false],
  [`https://${hostname}/about`, false],
  [`https://${hostname}/?a`, false],
  [`https://kim@${hostname}/`, false],
  [`http://${hostname}:8080/`, false],
  ['http://notes.sites.localhost:1024/', true],
  ['http://notes.sites.localhost:1023/', false],
  ['http://notes.sites.localhost/', false],
  ['http://other.sites.localhost:8080/', false],
  ['file:///', false],
])('the address %s: %s', (url, accepted) => {
  expect(isHostedSiteConversationEventUrl(url, hostname)).toBe(accepted);
});

test('what is built can be read, and a text that is no JSON can not', () => {
  const itemType = hostedSiteConversationEventItemType('replace', 'succeeded', 'op1');
  expect(
    hostedSiteConversationEvent(message(itemType, hostedSiteConversationEventText(details))),
  ).toMatchObject(details);
  expect(hostedSiteConversationEvent(message(itemType, 'Published'))).toBeNull();
  expect(() => hostedSiteConversationEventText({ ...details, title: '' })).toThrow(
    'Valid hosted site event details are required.',
  );
  // An id of 128 characters gets past the id check, so it is the length of the whole item type
  // that throws.
  expect(() => hostedSiteConversationEventItemType('replace', 'failed', 'x'.repeat(128))).toThrow(
    'The hosted site event item type is too long.',
  );
});
