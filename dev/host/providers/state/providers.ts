import type { AgentProviderStatus, AgentStatus } from '#/contracts/agents/agent-status';
import { agentProviderDescriptor, isAgentProvider } from '#/contracts/providers/agent-providers';
import type {
  ProviderRuntimeSnapshot,
  ProviderRuntimeStatus,
} from '#/contracts/providers/provider-runtimes';
import type {
  ProviderApiKeyState,
  ProviderCodeLoginStart,
} from '#/contracts/providers/provider-sign-in';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { FAILING_DOWNLOADS, PROVIDER_KEYS, RUNTIMES } from '../../sample/providers';
import { Downloads } from './downloads';
import { SIGN_IN_PROBLEMS, type SignInOutcome } from './sign-in-relay';

const SIGN_IN_MS = 15 * 60 * 1000;

/** The providers of a host: what runs them, and how the host is signed in to them. */
export class Providers {
  #revision = 1;
  readonly #runtimes = structuredClone(RUNTIMES);
  /** Only what has become of each key: nobody reads it again. */
  readonly #keys = new Map<string, ProviderApiKeyState>(PROVIDER_KEYS);
  readonly #downloads: Downloads;

  constructor(private readonly host: HostState) {
    this.#downloads = new Downloads(host, FAILING_DOWNLOADS);
  }

  get runtimes(): ProviderRuntimeSnapshot {
    return { revision: this.#revision, ...this.#runtimes };
  }

  get status(): AgentStatus {
    return this.host.content.status;
  }

  download(provider: string): void {
    const runtime = this.#runtimeOf(provider);
    const before = { ...runtime };
    const show = (members: Partial<ProviderRuntimeStatus>) => {
      this.#revision += 1;
      Object.assign(runtime, members);
    };
    this.#downloads.begin(provider, {
      onProgress: (progress) => show({ phase: 'downloading', progress, message: null }),
      onFinishing: () => show({ phase: 'finishing', progress: null }),
      onFailed: () =>
        show({ phase: 'download-error', progress: null, message: 'The disk was full.' }),
      onCancelled: () => show(before),
      onDone: () => {
        const version = runtime.availableVersion ?? runtime.version;
        show({ phase: 'ready', version, availableVersion: null });
        const status = this.#statusOf(provider);
        status.version = version;
        if (status.state === 'not-installed') status.state = 'sign-in-required';
      },
    });
  }

  cancelDownload(provider: string): void {
    this.#downloads.cancel(provider);
  }

  startSignIn(provider: string): ProviderCodeLoginStart {
    const status = this.#statusOf(provider);
    const kind = signInKind(provider);
    if (kind === 'none') throw new Refusal(409, 'Connect this provider on the host’s computer.');
    if (status.state === 'not-installed') throw new Refusal(409, 'Download the provider first.');
    Object.assign(status, { connectionState: 'connecting', message: null });
    const verificationUrl = `https://login.example/${provider}`;
    const page = { verificationUrl, expiresAt: Date.now() + SIGN_IN_MS };
    return kind === 'code' ? { kind, userCode: 'FERR-Y062', ...page } : { kind, ...page };
  }

  submitCode(provider: string, code: string): void {
    if (this.#statusOf(provider).connectionState !== 'connecting') {
      throw new Refusal(409, 'The sign-in is over. Begin once more.');
    }
    if (!code.trim()) throw new Refusal(400, 'Enter the code that the page shows.');
    this.connect(provider);
  }

  cancelSignIn(provider: string): void {
    delete this.#statusOf(provider).connectionState;
  }

  /** The person has come to the end of the provider's page. False when no sign-in goes on. */
  settleSignIn(provider: string, outcome: SignInOutcome): boolean {
    const status = this.host.content.status.providers?.find(({ id }) => id === provider);
    if (status?.connectionState !== 'connecting') return false;
    this.cancelSignIn(provider);
    if (outcome === 'finish') this.connect(provider);
    else status.message = SIGN_IN_PROBLEMS[outcome];
    return true;
  }

  connect(provider: string): void {
    const status = this.#statusOf(provider);
    delete status.connectionState;
    Object.assign(status, { state: 'available', message: null });
  }

  keyState(provider: string): ProviderApiKeyState {
    return this.#keys.get(provider) ?? 'missing';
  }

  setKey(provider: string, key: string): void {
    if (!key.trim()) throw new Refusal(400, 'Enter a key.');
    this.connect(provider);
    this.#statusOf(provider).apiKeyInUse = true;
    this.#keys.set(provider, 'saved');
  }

  clearKey(provider: string): void {
    const status = this.#statusOf(provider);
    if (!this.#keys.delete(provider)) return;
    delete status.apiKeyInUse;
    status.state = 'sign-in-required';
  }

  #statusOf(provider: string): AgentProviderStatus {
    const status = this.host.content.status.providers?.find(({ id }) => id === provider);
    return existing(status, 'The host does not know this provider.');
  }

  #runtimeOf(provider: string): ProviderRuntimeStatus {
    const runtimes = new Map(Object.entries(this.#runtimes.providers));
    return existing(runtimes.get(provider), 'The host does not know this provider.');
  }
}

const signInKind = (provider: string) =>
  isAgentProvider(provider) ? agentProviderDescriptor(provider).localCodeSignIn : 'none';
