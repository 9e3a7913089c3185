import { QueryClient } from '@tanstack/react-query';
import { vi } from 'vitest';
import type * as browserAppState from '#/platform/app-state.web';
import type { SecureStore } from '#/platform/secure-store';

type Request = {
  method: string;
  path: string;
  /** The session that the request is made with. */
  token: string | undefined;
  signal: AbortSignal | null | undefined;
};
/** Undefined leaves the request to the real account service. */
type Answer = (request: Request) => Response | Promise<Response> | undefined;

const realFetch = globalThis.fetch;
const never = () => new Promise<never>(() => {});

/**
 * For tests: a phone on which the app can be started again and again. What the app has stored
 * outlives it; whatever else an app was doing ends when the next one starts.
 */
export class ScriptedPhone {
  /** The secure store: texts by key, whatever the options. */
  readonly stored = new Map<string, string>();
  readonly requests: Request[] = [];
  /** Called when the account's data is cleared. */
  onClearData: () => void = () => {};
  isOnline = true;
  answer: Answer = () => undefined;
  /** Keys that the store fails to read or to write. */
  unreadable: string[] = [];
  unwritable: string[] = [];
  failedReads = 0;
  #stopApp = () => {};
  #runningApp = 0;

  constructor(private readonly accountOrigin: string) {}

  /** In the background, as a push message does it, the app may have to wait for the session. */
  async startApp({ inBackground = false } = {}) {
    this.#stopApp();
    const app = ++this.#runningApp;
    const isRunning = () => app === this.#runningApp;
    vi.resetModules();
    vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', this.accountOrigin);
    vi.stubGlobal('fetch', (address: URL, options: RequestInit) =>
      isRunning() ? this.#fetch(address, options) : never(),
    );
    vi.doMock('#/platform/secure-store', () => ({ secureStore: this.#secureStore(isRunning) }));
    vi.doMock('#/features/auth/api/app-connection-manager', () => ({
      disposeConnectionManager: () => this.onClearData(),
    }));
    const appState = await import('#/platform/app-state');
    const { setAppState } = appState as typeof browserAppState;
    if (inBackground) setAppState('background');
    const [{ createMobileSessionStore }, ...functions] = await Promise.all([
      import('../model/mobile-session-store'),
      import('../api/mobile-auth/email-sign-in'),
      import('../api/mobile-auth/pairing-redemption'),
      import('../api/mobile-auth/account-request'),
      import('../api/mobile-auth/account-devices'),
      import('../api/mobile-auth/sign-out'),
    ]);
    const [email, pairing, request, devices, signOut] = functions;
    const queryClient = new QueryClient();
    const { store, start } = createMobileSessionStore(queryClient);
    this.#stopApp = start();
    if (!inBackground) await vi.waitUntil(() => !store.getState().loading);
    return {
      queryClient,
      setAppState,
      /** What a screen gets from `useMobileSession`. */
      get account() {
        return store.getState();
      },
      ...email,
      ...pairing,
      ...request,
      ...devices,
      ...signOut,
    };
  }

  async #fetch(address: URL, options: RequestInit): Promise<Response> {
    const { method = 'GET', headers, signal } = options;
    const token = new Headers(headers).get('Authorization')?.replace('Bearer ', '');
    const request = { method, path: address.pathname, token, signal };
    this.requests.push(request);
    if (!this.isOnline) throw new TypeError('Failed to fetch');
    return this.answer(request) ?? realFetch(address, options);
  }

  #secureStore(isRunning: () => boolean): SecureStore {
    const nameOf = (key: string, service = '') => `${service}:${key}`;
    const failure = () => new Error('The store can not be used.');
    const store: SecureStore = {
      getItem: (key, options) => {
        if (this.unreadable.includes(key)) {
          this.failedReads += 1;
          throw failure();
        }
        return this.stored.get(nameOf(key, options?.service)) ?? null;
      },
      setItem: (key, text, options) => {
        if (this.unwritable.includes(key)) throw failure();
        this.stored.set(nameOf(key, options?.service), text);
      },
      deleteItem: (key, options) => {
        this.stored.delete(nameOf(key, options?.service));
        this.unreadable = this.unreadable.filter((unreadable) => unreadable !== key);
      },
      getItemAsync: async (key, options) => (isRunning() ? store.getItem(key, options) : never()),
      setItemAsync: async (key, text, options) =>
        isRunning() ? store.setItem(key, text, options) : never(),
      deleteItemAsync: async (key, options) =>
        isRunning() ? store.deleteItem(key, options) : never(),
    };
    return store;
  }
}
