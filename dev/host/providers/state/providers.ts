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
import { PROVIDER_KEYS, RUNTIMES } from '../../sample/providers';

const SIGN_IN_MS = 15 * 60 * 1000;

/** The providers of a host: what runs them, and how the host is signed in to them. */
export class Providers {
  #revision = 1;
  readonly #runtimes = structuredClone(RUNTIMES);
  /** Only that there is a key: nobody reads it again. */
  readonly #withKey = new Set(PROVIDER_KEYS);

  constructor(private readonly host: HostState) {}

  get runtimes(): ProviderRuntimeSnapshot {
    return { revision: this.#revision, ...this.#runtimes };
  }

  /** A sign-in that goes on elsewhere is shown once; by the next look somebody has finished it. */
  readStatus(): AgentStatus {
    const { status } = this.host.content;
    const seen = structuredClone(status);
    for (const provider of status.providers ?? []) {
      if (provider.connectionState === 'connecting' && signInKind(provider.id) !== 'paste') {
        this.connect(provider.id);
      }
    }
    return seen;
  }

  download(provider: string): void {
    const runtime = this.#runtimeOf(provider);
    const version = runtime.availableVersion ?? runtime.version;
    this.#revision += 1;
    Object.assign(runtime, { phase: 'ready', message: null, version, availableVersion: null });
    const status = this.#statusOf(provider);
    status.version = version;
    if (status.state === 'not-installed') status.state = 'sign-in-required';
  }

  startSignIn(provider: string): ProviderCodeLoginStart {
    const status = this.#statusOf(provider);
    const kind = signInKind(provider);
    if (kind === 'none') throw new Refusal(409, 'Connect this provider on the host’s computer.');
    if (status.state === 'not-installed') throw new Refusal(409, 'Download the provider first.');
    status.connectionState = 'connecting';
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

  connect(provider: string): void {
    const status = this.#statusOf(provider);
    delete status.connectionState;
    Object.assign(status, { state: 'available', message: null });
  }

  keyState(provider: string): ProviderApiKeyState {
    return this.#withKey.has(provider) ? 'saved' : 'missing';
  }

  setKey(provider: string, key: string): void {
    if (!key.trim()) throw new Refusal(400, 'Enter a key.');
    this.connect(provider);
    this.#statusOf(provider).apiKeyInUse = true;
    this.#withKey.add(provider);
  }

  clearKey(provider: string): void {
    const status = this.#statusOf(provider);
    if (!this.#withKey.delete(provider)) return;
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
