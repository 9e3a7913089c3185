import type {
  GitHubConnectorRepositories,
  HostGitHubConnectorStatus,
} from '#/contracts/hosts/github-connector';
import { Refusal } from '../../refusal';
import { GITHUB } from '../../sample/connectors';
import { CATALOG } from '../../sample/workflows/github';

const SIGNED_OUT = { login: null, installUrl: null, revokeUrl: null };
const NO_CODE = { userCode: null, verificationUri: null };

/** A host's way to its repositories. */
export class GitHubConnector {
  #status: HostGitHubConnectorStatus = { ...GITHUB };

  /** A sign-in is shown once; by the next look somebody has entered the code. */
  readStatus(): HostGitHubConnectorStatus {
    const seen = this.#status;
    if (seen.state === 'pending') this.#status = { ...GITHUB };
    return seen;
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
    return { repositories, total: repositories.length };
  }
}
