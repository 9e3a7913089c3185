/*
 * Plays the sign-in to two password managers and holds the status of each. Connecting checks the
 * input, sets the status to connecting and hands the last step to `#signIn`, which runs it at once
 * or, when sign-ins are slow, keeps it until `settle`. Each change puts a new status object in
 * place, as the two disconnected ones are shared constants and must not be modified.
 */
import type { OnePasswordConnectorStatus } from '#/contracts/hosts/password-connectors';
import { parseHttpAddress } from '#/contracts/values/web-address';
import { Refusal } from '../../refusal';

/** As a host sends it; the phone makes two marks of the state. */
type BitwardenStatus = { state: string; serverUrl: string | null; error: string | null };

export type BitwardenSignIn = {
  serverUrl: string;
  clientId: string;
  clientSecret: string;
  masterPassword: string;
};

const NO_ONE_PASSWORD: OnePasswordConnectorStatus = {
  state: 'disconnected',
  loginCount: null,
  vaultNames: [],
  error: null,
};
const NO_BITWARDEN: BitwardenStatus = { state: 'disconnected', serverUrl: null, error: null };

export type PasswordManager = 'onePassword' | 'bitwarden';

/** A host's ways to the password managers of its people. What they sign in with is kept nowhere. */
export class PasswordConnectors {
  onePassword = NO_ONE_PASSWORD;
  bitwarden = NO_BITWARDEN;
  /** Sign-ins take until `settle`. */
  isSlow = false;
  /**
   * At most one step for each manager: a further slow sign-in replaces the one that waits.
   */
  #waiting: Partial<Record<PasswordManager, () => void>> = {};

  connectOnePassword(token: string): OnePasswordConnectorStatus {
    if (!token.startsWith('ops_')) {
      this.onePassword = { ...NO_ONE_PASSWORD, error: '1Password does not know this token.' };
      return this.onePassword;
    }
    this.onePassword = { ...NO_ONE_PASSWORD, state: 'connecting' };
    this.#signIn('onePassword', () => {
      const vaultNames = ['Agents', 'Gemeinsam'];
      this.onePassword = { state: 'connected', loginCount: 62, vaultNames, error: null };
    });
    // Already connected unless sign-ins are slow, because the step above has then run within the
    // call.
    return this.onePassword;
  }

  disconnectOnePassword(): OnePasswordConnectorStatus {
    // Drops the waiting step, or a later `settle` would connect a manager that has been
    // disconnected.
    delete this.#waiting.onePassword;
    this.onePassword = NO_ONE_PASSWORD;
    return this.onePassword;
  }

  connectBitwarden({ serverUrl, ...secrets }: BitwardenSignIn): BitwardenStatus {
    const address = parseHttpAddress(serverUrl);
    if (!address) throw new Refusal(400, 'Enter the address of the server.');
    // Covers the client id, the client secret and the master password; the address has been split
    // off and checked before.
    if (Object.values(secrets).includes('')) throw new Refusal(400, 'Fill in all fields.');
    this.bitwarden = { ...NO_BITWARDEN, state: 'connecting' };
    this.#signIn('bitwarden', () => {
      // The ending `.invalid` is reserved and never resolves, so such an address plays a server
      // that can't be reached. This shows up as an error in the status and not as a refusal.
      this.bitwarden = address.hostname.endsWith('.invalid')
        ? { ...NO_BITWARDEN, error: 'The server does not answer.' }
        : { state: 'connected', serverUrl, error: null };
    });
    return this.bitwarden;
  }

  disconnectBitwarden(): BitwardenStatus {
    delete this.#waiting.bitwarden;
    this.bitwarden = NO_BITWARDEN;
    return this.bitwarden;
  }

  /** Ends a slow sign-in, with what went wrong where something did. False when nobody is signing in. */
  settle(manager: PasswordManager, error: string | null = null): boolean {
    const connect = this.#waiting[manager];
    if (!connect) return false;
    // Each step runs once at most; a second `settle` finds nothing and returns false.
    delete this.#waiting[manager];
    if (error === null) connect();
    else if (manager === 'bitwarden') this.bitwarden = { ...NO_BITWARDEN, error };
    else this.onePassword = { ...NO_ONE_PASSWORD, error };
    return true;
  }

  #signIn(manager: PasswordManager, connect: () => void): void {
    if (this.isSlow) this.#waiting[manager] = connect;
    else connect();
  }
}
