import type {
  GitHubConnectorRepositories,
  HostGitHubConnectorStatus,
} from '#/contracts/hosts/github-connector';
import { Refusal } from '../../refusal';
import { GITHUB } from '../../sample/connectors';
import { CATALOG } from '../../sample/workflows/github';

const SIGNED_OUT = { login: null, installUrl: null, revokeUrl: null };
const NO_CODE = { userCode: null, verificationUri: null };

/** No answer of a host names more repositories. */
const LISTED = 500;

/** A host's way to its repositories. */
export class GitHubConnector {
  #status: HostGitHubConnectorStatus = { ...GITHUB };
  #more = 0;

  get status(): HostGitHubConnectorStatus {
    return this.#status;
  }

  /** Somebody has entered the code at GitHub. */
  enterCode(): void {
    this.#status = { ...GITHUB };
  }

  /** GitHub no longer takes the sign-in. */
  expire(): void {
    this.#status = { ...GITHUB, state: 'expired' };
  }

  /** Somebody has chosen repositories at GitHub, until the host reaches so many. */
  choose(count: number): void {
    this.#more = Math.max(0, count - CATALOG.repositories.length);
  }

  connect(): HostGitHubConnectorStatus {
    this.#status = {
      ...GITHUB,
      ...SIGNED_OUT,
      state: 'pending',
      userCode: 'GULL-0062',
      verificationUri: 'https://github.com/login/device',
    };
    return this.#status;
  }

  /** Still names the page on which people take the host's access away. */
  disconnect(): HostGitHubConnectorStatus {
    this.#status = { ...GITHUB, ...SIGNED_OUT, ...NO_CODE, state: 'disconnected' };
    return { ...this.#status, revokeUrl: GITHUB.revokeUrl };
  }

  get repositories(): GitHubConnectorRepositories {
    if (this.#status.state !== 'connected') throw new Refusal(409, 'Connect GitHub first.');
    const repositories = CATALOG.repositories.map(({ fullName, private: isPrivate }) => ({
      fullName,
      private: isPrivate,
    }));
    const more = Array.from({ length: this.#more }, (_, index) => ({
      fullName: `harbour/berth-${index + 1}`,
      private: index % 3 === 0,
    }));
    const all = [...repositories, ...more];
    return { repositories: all.slice(0, LISTED), total: all.length };
  }
}
