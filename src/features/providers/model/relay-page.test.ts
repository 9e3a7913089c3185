/*
 * Checks which sign-in addresses relayPage accepts, and when the user has to paste an address
 * back.
 */
import { expect, test } from 'vitest';
import { relayPage } from './relay-page';

/**
 * A redirect to the computer's own localhost, percent-encoded as a query value; it makes a state
 * compulsory.
 */
const LOOPBACK = 'redirect_uri=http%3A%2F%2Flocalhost%3A41234%2Fback';

test.each([
  ['not an address', { error: 'mobile.server.providers.relayNotWebPage' }],
  ['http://login.example', { error: 'mobile.server.providers.relayNotWebPage' }],
  [`https://login.example/?${LOOPBACK}`, { error: 'mobile.server.providers.relayNoState' }],
  [`https://login.example/?${LOOPBACK}&state=s1`, { state: 's1', paste: true }],
  ['https://login.example', { url: 'https://login.example/', state: null, paste: false }],
])('the sign-in page %s', (address, page) => {
  expect(relayPage(address)).toMatchObject(page);
});
