/*
 * Exercises the rules for published sites: which file paths and names are allowed, how host names
 * and expiry dates are read, and how lists and route manifests from outside are decoded. Most
 * tests are tables with values on both sides of a limit. The tests share no state, so each can run
 * alone. Refused input shows up as a problem or as null, not as an exception.
 */
import { expect, test } from 'vitest';
import {
  checkHostedSiteName,
  checkHostedSitePath,
  HOSTED_SITE_RESERVED_NAMES,
  hostedSiteNameCandidates,
  normalizeHostedSiteName,
} from './hosted-site-files';
import {
  decodeHostedSiteRouteManifest,
  HOSTED_SITE_DOMAIN,
  HOSTED_SITE_LEGACY_DOMAIN,
  hostedSiteExpires,
  hostedSiteServerHeaders,
  parseHostedSiteHostname,
  parseHostedSiteList,
  readHostedSiteServerHeaders,
} from './hosted-sites';

// The checks run in a fixed order and the first that fails names the problem, so each refused path
// here is meant to trip just one of them. The pair of 240 and 241 characters marks the longest
// path.
test.each([
  ['.\\about\\index.txt', { path: 'about/index.txt' }],
  ['a'.repeat(240), { path: 'a'.repeat(240) }],
  ['a'.repeat(241), { problem: 'invalid' }],
  ['', { problem: 'invalid' }],
  ['/index.html', { problem: 'invalid' }],
  ['css//site.css', { problem: 'invalid' }],
  ['../index.html', { problem: 'hidden' }],
  ['a/.cache/x.js', { problem: 'hidden' }],
  ['api/data.json', { problem: 'unsafe' }],
  ['Server/notes.txt', { problem: 'unsafe' }],
  ['my-private_key.pem', { problem: 'secret' }],
  ['client_secret.json', { problem: 'secret' }],
  ['worker.mts', { problem: 'secret' }],
  ['secrets.txt', { path: 'secrets.txt' }],
  ['worker.min.js', { path: 'worker.min.js' }],
  ['report.map', { problem: 'archive' }],
  ['site.ZIP', { problem: 'archive' }],
])('file %s', (path, check) => {
  expect(checkHostedSitePath(path)).toStrictEqual(check);
});

// The limit is 40 characters. In the last row "aaaa-" and 35 letters fill it exactly and a "-"
// follows, so the last word is whole and stays. In the row before, cutting at the dash would leave
// only "ab", so the long word is broken instead.
test.each([
  ['accents and punctuation go', '  Café  & Bar: Öffnungszeiten! ', 'cafe-bar-offnungszeiten'],
  ['cut at the last word', `${'a'.repeat(30)}-${'b'.repeat(19)}`, 'a'.repeat(30)],
  ['no word to cut at', 'a'.repeat(50), 'a'.repeat(40)],
  ['too little would be left', `ab-${'c'.repeat(47)}`, `ab-${'c'.repeat(37)}`],
  ['a word ends at the limit', `aaaa-${'b'.repeat(35)}-ccc`, `aaaa-${'b'.repeat(35)}`],
])('site name: %s', (_, title, name) => {
  expect(normalizeHostedSiteName(title)).toBe(name);
});

// A reserved name comes back along with the problem, in its normalized form; an invalid one does
// not.
test.each([
  ['My site', { name: 'my-site' }],
  ['a!', { problem: 'invalid' }],
  ['WWW', { problem: 'reserved', name: 'www' }],
  ['my vosel page', { problem: 'reserved', name: 'my-vosel-page' }],
])('site name %s', (title, check) => {
  expect(checkHostedSiteName(title)).toStrictEqual(check);
});

test('other names keep their order and the limit', () => {
  // Counts distinct names, so this number has to change with the list, while a repeated word would
  // go unnoticed.
  expect(HOSTED_SITE_RESERVED_NAMES.size).toBe(51);
  expect(hostedSiteNameCandidates('blog').join(' ')).toBe(
    'blog-2 blog-site blog-zw blog-3 blog-web blog-online blog-4 blog-app blog-5',
  );
  // This name is exactly 40 characters long, so every suffix forces a cut. For "online" the cut
  // falls right before the dash, which leaves the 33 letters.
  const long = hostedSiteNameCandidates(`${'a'.repeat(33)}-${'b'.repeat(6)}`);
  expect(long).toContain(`${'a'.repeat(33)}-online`);
  expect(long.every((name) => name.length <= 40)).toBe(true);
});

// Capitals are refused, not lowered. The domain must follow a dot, which rules out both the bare
// domain and a longer name that merely ends in the same letters, and the label may hold no dot of
// its own.
test.each([
  [`my-site.${HOSTED_SITE_DOMAIN}`, { label: 'my-site', domain: HOSTED_SITE_DOMAIN }],
  [`x.${HOSTED_SITE_LEGACY_DOMAIN}`, { label: 'x', domain: HOSTED_SITE_LEGACY_DOMAIN }],
  [`My-site.${HOSTED_SITE_DOMAIN}`, null],
  [`-site.${HOSTED_SITE_DOMAIN}`, null],
  [`a.b.${HOSTED_SITE_DOMAIN}`, null],
  [`evil${HOSTED_SITE_DOMAIN}`, null],
  [HOSTED_SITE_DOMAIN, null],
])('host name %s', (hostname, parsed) => {
  expect(parseHostedSiteHostname(hostname)).toStrictEqual(parsed);
});

// A date that cannot be read counts as no expiry, just like null. The last two rows lie one second
// apart around the limit, which itself already means that the site stays.
test.each([
  [null, false],
  ['some day', false],
  ['2026-04-01T00:00:00Z', true],
  ['9999-12-31T23:59:58Z', true],
  ['9999-12-31T23:59:59Z', false],
])('a site until %s', (expiresAt, expires) => {
  expect(hostedSiteExpires(expiresAt)).toBe(expires);
});

test('a list counts its sites when the host does not, and one bad site refuses it', () => {
  const site = {
    id: 'site-1',
    hostname: `notes.${HOSTED_SITE_DOMAIN}`,
    url: `https://notes.${HOSTED_SITE_DOMAIN}/`,
    title: 'Notes',
    description: '',
    framework: 'astro',
    status: 'blocked',
    fileCount: 3,
    size: 2048,
    expiresAt: null,
    updatedAt: '2026-03-01T08:00:00.000Z',
  };
  // The unknown owner is dropped, the absent server becomes null, and the count falls back to the
  // one site in the list.
  expect(parseHostedSiteList({ sites: [{ ...site, owner: 'x' }], limit: 5 })).toStrictEqual({
    sites: [{ ...site, serverId: null }],
    limit: 5,
    used: 1,
  });
  // A count from the host wins, even when it differs from the length of the list.
  expect(parseHostedSiteList({ sites: [], limit: 5, used: 2 })?.used).toBe(2);
  // The member is taken out, not set to null: null is a valid expiry, a missing one is not.
  const { expiresAt: _expiresAt, ...incomplete } = site;
  expect(parseHostedSiteList({ sites: [site, incomplete], limit: 5 })).toBeNull();
});

test('a manifest serves files of its own deployment only', () => {
  const file = { key: 'sites/s/deployments/d/1', size: 5, mimeType: 'text/html' };
  // As JSON brings it: a path may have any name.
  const files = JSON.parse(`{"__proto__": ${JSON.stringify(file)}}`);
  const manifest = {
    version: 1,
    status: 'active',
    siteId: 's',
    deploymentId: 'd',
    expiresAt: null,
    spaFallback: true,
    files,
  };
  // Read through its entries, because "__proto__" in an object literal would set the prototype
  // instead of making a member. The decoder must likewise define the path as an own member; a
  // plain assignment would lose the file.
  expect(Object.entries(decodeHostedSiteRouteManifest(manifest)?.files ?? {})).toStrictEqual([
    ['__proto__', file],
  ]);
  // The file's key still names deployment "d", so it no longer starts with the prefix built from
  // the manifest.
  expect(decodeHostedSiteRouteManifest({ ...manifest, deploymentId: 'e' })).toBeNull();
  expect(decodeHostedSiteRouteManifest({ ...manifest, version: 2 })).toBeNull();
});

test('a host is known by its two headers', () => {
  const host = { hostId: 'host-1', machineToken: 'token' };
  expect(readHostedSiteServerHeaders(new Headers(hostedSiteServerHeaders(host)))).toStrictEqual(
    host,
  );
  // Missing headers give empty text, so a caller has to check for that and not for null.
  expect(readHostedSiteServerHeaders(new Headers())).toStrictEqual({
    hostId: '',
    machineToken: '',
  });
});
