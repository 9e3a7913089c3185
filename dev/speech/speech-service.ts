import { randomUUID } from 'node:crypto';
import { Refusal } from '../account/refusal';
import {
  SPEECH_ACCOUNTS,
  type SpeechAccount,
  type SpeechPermission,
} from '../sample/speech-accounts';
import type { DownloadFault } from './model-files';

const USUAL_SENTENCE = 'What is there to do today?';

/** One dictation that the service hears. */
export type OpenDictation = { send(message: object): void; close(): void };

/** What the cloud speech service knows. Nothing of it belongs to the account service. */
export class SpeechService {
  readonly dictations = new Set<OpenDictation>();
  /** What goes wrong with the next dictation; see `dictationEvents`. */
  nextFault: string | null = null;
  /** What happens to the next file of a model. */
  nextDownloadFault: DownloadFault | null = null;
  readonly #tokens = new Set<string>();
  readonly #script: string[] = [];

  /** The account of a key that allows this. */
  account(key: string | undefined, permission: SpeechPermission): SpeechAccount {
    const account = Object.hasOwn(SPEECH_ACCOUNTS, key ?? '') && SPEECH_ACCOUNTS[key ?? ''];
    if (!account) throw new Refusal(401, 'invalid_api_key', 'Invalid API key');
    if (!account.permissions.includes(permission)) {
      throw new Refusal(401, 'missing_permissions', `The key lacks the permission ${permission}.`);
    }
    if (account.hasNoCredits && permission !== 'voices_read') {
      throw new Refusal(401, 'quota_exceeded', 'This request exceeds your quota of 10000.');
    }
    return account;
  }

  issueToken(): string {
    const token = randomUUID();
    this.#tokens.add(token);
    return token;
  }

  /** Each token works once. */
  takeToken = (token: string): boolean => this.#tokens.delete(token);

  takeDownloadFault(): DownloadFault | null {
    const fault = this.nextDownloadFault;
    this.nextDownloadFault = null;
    return fault;
  }

  hearNext(text: string): void {
    this.#script.push(text);
  }

  nextSentence = (): string => this.#script.shift() ?? USUAL_SENTENCE;
}
