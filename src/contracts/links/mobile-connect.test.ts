import { expect, test } from 'vitest';
import {
  createMobileConnectUrl,
  isMobileConnectDevelopmentHost,
  parseMobileConnectUrl,
  remoteHostFingerprint,
  validateMobileConnectHostBinding,
} from './mobile-connect';

const ticket = 'T'.repeat(32);
const host = { hostId: 'host-1', fingerprint: remoteHostFingerprint('key') };
const query = `api=https%3A%2F%2Faccount.test&ticket=${ticket}`;
const binding = `host=host-1&fingerprint=${host.fingerprint}`;

test('a link leads back to what it was made of', () => {
  const content = { apiUrl: 'https://account.test', ticket, host };
  const link = createMobileConnectUrl(content);
  expect(link).toBe(`vosel-bot://mobile-connect?${query}&${binding}`);
  expect(parseMobileConnectUrl(link)).toEqual(content);
});

test('the fingerprint is the SHA-256 of the text', () => {
  expect(remoteHostFingerprint('abc')).toBe('ungWv48Bz-pBQUDeXa4iI7ADYaOWF3qctBD_YfIAFa0');
});

test.each([
  ['an old host names no binding', `vosel-bot://mobile-connect/?${query}`, 'https://account.test'],
  [
    'a development host needs no TLS',
    `vosel-bot://mobile-connect?api=http://192.168.1.20:4100/&ticket=+${ticket}%0A`,
    'http://192.168.1.20:4100',
  ],
  [
    'a login in the address is dropped',
    `vosel-bot://mobile-connect?api=https://me:secret@account.test&ticket=${ticket}`,
    'https://account.test',
  ],
])('%s', (_, link, apiUrl) => {
  expect(parseMobileConnectUrl(link)).toEqual({ apiUrl, ticket });
});

test.each([
  ['another scheme', `https://mobile-connect?${query}`],
  ['another host', `vosel-bot://mobile-connect.evil?${query}`],
  ['a path', `vosel-bot://mobile-connect/now?${query}`],
  ['a fragment', `vosel-bot://mobile-connect?${query}#x`],
  ['a key too many', `vosel-bot://mobile-connect?${query}&x=1`],
  ['a repeated key', `vosel-bot://mobile-connect?${query}&ticket=${ticket}`],
  ['no address', `vosel-bot://mobile-connect?ticket=${ticket}`],
  ['no TLS', `vosel-bot://mobile-connect?api=http://account.test&ticket=${ticket}`],
  ['more than an origin', `vosel-bot://mobile-connect?api=https://a.test/x&ticket=${ticket}`],
  ['a short ticket', `vosel-bot://mobile-connect?api=https://a.test&ticket=${ticket.slice(1)}`],
  ['a host without a fingerprint', `vosel-bot://mobile-connect?${query}&host=host-1`],
  ['a fingerprint without a host', `vosel-bot://mobile-connect?${query}&${binding.slice(12)}`],
  ['a bad host id', `vosel-bot://mobile-connect?${query}&${binding.replace('-1', '_1')}`],
  ['a long fingerprint', `vosel-bot://mobile-connect?${query}&${binding}0`],
])('%s makes a link unreadable', (_, link) => {
  expect(parseMobileConnectUrl(link)).toBeNull();
});

test.each([
  ['localhost', true],
  ['127.0.0.1', true],
  ['127.0.0.2', false],
  ['10.255.0.1', true],
  ['10.0.0.300', false],
  ['172.15.0.1', false],
  ['172.16.0.1', true],
  ['172.31.255.255', true],
  ['172.32.0.1', false],
  ['192.168.1.20', true],
  ['192.169.1.20', false],
  ['10.0.0.1.evil.test', false],
  ['[::1]', false],
])('%s is a development host: %s', (hostName, expected) => {
  expect(isMobileConnectDevelopmentHost(hostName)).toBe(expected);
});

test('no link is made that nobody could read', () => {
  const apiUrl = 'https://account.test';
  expect(() => createMobileConnectUrl({ apiUrl: 'http://account.test', ticket })).toThrow(
    'Invalid Mobile Connect payload.',
  );
  expect(() =>
    createMobileConnectUrl({ apiUrl, ticket, host: { ...host, fingerprint: 'short' } }),
  ).toThrow('Invalid Mobile Connect host.');
});

test('a code that was redeemed for another host is refused', () => {
  expect(validateMobileConnectHostBinding(host, { ...host })).toEqual(host);
  for (const other of [
    { ...host, hostId: 'host-2' },
    { ...host, fingerprint: remoteHostFingerprint('other key') },
    undefined,
  ]) {
    expect(() => validateMobileConnectHostBinding(host, other)).toThrow(
      'The redeemed Mobile Connect code belongs to a different desktop identity.',
    );
  }
});
