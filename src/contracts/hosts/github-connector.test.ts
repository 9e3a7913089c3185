/*
 * Covers reading a host's GitHub connector responses and choosing which page addresses may be
 * opened. Unknown members are dropped, while a missing or wrong one refuses the whole response.
 */
import { expect, test } from 'vitest';
import {
  DISCONNECTED_GITHUB_CONNECTOR,
  decodeHostGitHubConnectorRepositories,
  decodeHostGitHubConnectorStatus,
  githubPage,
  withoutGitHubPages,
} from './github-connector';

test('a status keeps its known members; one that is missing refuses it', () => {
  const status = {
    ...DISCONNECTED_GITHUB_CONNECTOR,
    installUrl: null,
    revokeUrl: 'https://x.test/',
  };
  expect(decodeHostGitHubConnectorStatus({ ...status, token: 'secret' })).toStrictEqual(status);
  // Strict equality demands that both page members are gone, not just undefined.
  expect(withoutGitHubPages(status)).toStrictEqual(DISCONNECTED_GITHUB_CONNECTOR);
  // Leaving the login out is not the same as null, which the status above has and which is
  // accepted.
  const { login: _login, ...incomplete } = status;
  expect(() => decodeHostGitHubConnectorStatus(incomplete)).toThrow(
    'Invalid GitHub connector response.',
  );
});

test('one wrong repository refuses the list', () => {
  const repository = { fullName: 'octo-org/hello', private: true };
  // The total may exceed the length of the list, so 12 with one repository is valid.
  const list = { repositories: [repository], total: 12 };
  expect(
    decodeHostGitHubConnectorRepositories({ ...list, repositories: [{ ...repository, id: 1 }] }),
  ).toStrictEqual(list);
  expect(() =>
    decodeHostGitHubConnectorRepositories({ ...list, repositories: [repository, {}] }),
  ).toThrow('Invalid GitHub connector response.');
});

// The result is the normalized address, hence the default port disappears. Subdomains such as gist
// are refused because the host must match exactly.
test.each([
  ['https://github.com:443/login/device', 'https://github.com/login/device'],
  ['http://github.com/login/device', null],
  ['https://github.com.evil.test/login/device', null],
  ['https://gist.github.com/', null],
  ['https://github.com:8443/', null],
  ['github.com', null],
  [null, null],
])('page %s', (address, page) => {
  expect(githubPage(address)).toBe(page);
});
