import { anyOf, copyMembers, listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isNumber, isString } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';

const GITHUB_WEB_HOST = 'github.com';

const CONNECTOR_STATES = ['disconnected', 'pending', 'connected', 'expired'] as const;

export type GitHubConnectorStatus = {
  /** Whether the host can connect to GitHub at all. */
  available: boolean;
  state: (typeof CONNECTOR_STATES)[number];
  login: string | null;
  avatarUrl: string | null;
  /** The code to enter on the page `verificationUri` while the sign-in is pending. */
  userCode: string | null;
  verificationUri: string | null;
  error: string | null;
};

export type HostGitHubConnectorStatus = GitHubConnectorStatus & {
  /** The page that gives the host more repositories. */
  installUrl: string | null;
  /** The page that takes its access away after disconnecting. */
  revokeUrl: string | null;
};

export type GitHubConnectorRepositories = {
  repositories: { fullName: string; private: boolean }[];
  /** All that the connection reaches; the list may hold fewer. */
  total: number;
};

export const DISCONNECTED_GITHUB_CONNECTOR: GitHubConnectorStatus = {
  available: false,
  state: 'disconnected',
  login: null,
  avatarUrl: null,
  userCode: null,
  verificationUri: null,
  error: null,
};

const isNullableString = nullableOf(isString);

const STATUS_GUARDS = {
  available: isBoolean,
  state: anyOf(CONNECTOR_STATES),
  login: isNullableString,
  avatarUrl: isNullableString,
  userCode: isNullableString,
  verificationUri: isNullableString,
  error: isNullableString,
};
const isStatus = recordGuard<GitHubConnectorStatus>(STATUS_GUARDS);
const isHostStatus = recordGuard<HostGitHubConnectorStatus>({
  ...STATUS_GUARDS,
  installUrl: isNullableString,
  revokeUrl: isNullableString,
});

const isRepository = recordGuard<GitHubConnectorRepositories['repositories'][number]>({
  fullName: isString,
  private: isBoolean,
});
const isRepositories = recordGuard<GitHubConnectorRepositories>({
  repositories: listOf(isRepository),
  total: isNumber,
});

/** The status without the two page addresses. */
export function withoutGitHubPages(status: GitHubConnectorStatus): GitHubConnectorStatus {
  return copyMembers(status, isStatus.keys);
}

export function parseGitHubConnectorStatus(value: unknown): GitHubConnectorStatus | null {
  return isStatus(value) ? copyMembers(value, isStatus.keys) : null;
}

export function parseHostGitHubConnectorStatus(value: unknown): HostGitHubConnectorStatus | null {
  return isHostStatus(value) ? copyMembers(value, isHostStatus.keys) : null;
}

export function parseGitHubConnectorRepositories(
  value: unknown,
): GitHubConnectorRepositories | null {
  if (!isRepositories(value)) return null;
  return {
    repositories: value.repositories.map((repository) =>
      copyMembers(repository, isRepository.keys),
    ),
    total: value.total,
  };
}

function required<Value>(parsed: Value | null): Value {
  if (parsed === null) throw new Error('Invalid GitHub connector response.');
  return parsed;
}

export function decodeHostGitHubConnectorStatus(value: unknown): HostGitHubConnectorStatus {
  return required(parseHostGitHubConnectorStatus(value));
}

export function decodeHostGitHubConnectorRepositories(value: unknown): GitHubConnectorRepositories {
  return required(parseGitHubConnectorRepositories(value));
}

/** The address when it is a page of GitHub itself: hosts send links that the app opens. */
export function githubPage(address: string | null): string | null {
  const url = address === null ? null : parseWebAddress(address);
  return url?.protocol === 'https:' && url.hostname === GITHUB_WEB_HOST && url.port === ''
    ? url.href
    : null;
}
