/*
 * Sample calls for the provider administration of a server, with one table for the admin itself
 * and one for each optional group within it. Each entry takes the admin and returns whatever the
 * operation returns; unlike the other tables, nothing here says what a server without the feature
 * does. Sign-in flows run through two exported helpers, which poll a status until it holds an
 * address and then build the query a browser would return with. Entries that need a flow id start
 * a flow of their own.
 */
import type { ProviderAdmin } from '../../api/provider-admin';

type ProviderCall = (admin: ProviderAdmin) => unknown;

/** A call for each operation: one without is an error of the types. */
type ProviderCalls<Group> = {
  /**
   * Keeps only the members that are functions. A group such as accounts maps to never and drops
   * out, which is why it has a table of its own. The never[] parameters let a function with any
   * parameter list match.
   */
  readonly [Name in keyof Group as Group[Name] extends (...input: never[]) => unknown
    ? Name
    : never]: ProviderCall;
};

const provider = 'claude';
const accountId = 'a7c41e90b2d85f362';

const LOOK_AGAIN_MS = 50;

/** Looks again, as phones do, until the server has got so far. */
export async function lookUntil<Answer>(
  look: () => Promise<Answer>,
  isThere: (answer: Answer) => boolean,
): Promise<Answer> {
  // Looks once before any waiting, so an answer that is already there costs no delay. A rejected
  // look ends the whole search; otherwise it goes on until isThere agrees, and a limit on time has
  // to come from the caller.
  const answer = await look();
  if (isThere(answer)) return answer;
  // Ten looks in vain add up to at least 500 ms of waiting.
  await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN_MS));
  return lookUntil(look, isThere);
}

/** What the address brings back on which the browser ends, once the server has a page for it. */
export async function queryFor(
  status: () => Promise<{ authorizeUrl: string | null }>,
): Promise<string> {
  // lookUntil has already ruled out null, but its condition does not narrow the type, so the next
  // line still needs a fallback to compile.
  const { authorizeUrl } = await lookUntil(status, (answer) => answer.authorizeUrl !== null);
  // The state must be the one the server gave out, as it ties the answer to the flow: an address
  // with state=abc yields code=1&state=abc.
  return `code=1&state=${new URL(authorizeUrl ?? '').searchParams.get('state')}`;
}

/**
 * The id is the one that deleteCustom names at the end of the table, so the two have to change
 * together.
 */
const teaProvider = {
  id: 'tea',
  name: 'Tea',
  baseUrl: 'https://tea.example/v1',
  apiKey: 'key',
  models: [{ id: 'oolong', name: 'Oolong' }],
  headers: [],
};
const teaAgent = { id: 'tea', name: 'Tea', command: 'tea', args: [], env: [], usagePrompt: null };

/** They run in this order. */
export const PROVIDER_CALLS = {
  readStatus: (admin) => admin.readStatus(),
  readRuntimes: (admin) => admin.readRuntimes(),
  checkUpdates: (admin) => admin.checkUpdates(),
  download: (admin) => admin.download(provider),
  // Comes straight after the download of the same provider, so that there may be one to cancel.
  cancelDownload: (admin) => admin.cancelDownload(provider),

  startCodeSignIn: (admin) => admin.startCodeSignIn(provider),
  submitCode: (admin) => admin.submitCode(provider, 'code-1'),
  cancelCodeSignIn: (admin) => admin.cancelCodeSignIn(provider),

  startRelay: (admin) => admin.startRelay(provider),
  // Starts a flow first because the id from the entry above is not passed on; entries share no
  // variables.
  relayStatus: async (admin) => admin.relayStatus(await admin.startRelay(provider)),
  async completeRelay(admin) {
    const flowId = await admin.startRelay(provider);
    // The flow id is used twice, to poll for the address and to complete, so both concern the same
    // flow.
    return admin.completeRelay(flowId, await queryFor(() => admin.relayStatus(flowId)));
  },
  cancelRelay: async (admin) => admin.cancelRelay(await admin.startRelay(provider)),

  setKey: (admin) => admin.setKey('opencode', 'key-1'),
  keyState: (admin) => admin.keyState('opencode'),
  clearKey: (admin) => admin.clearKey('opencode'),

  saveCustom: (admin) => admin.saveCustom(teaProvider),
  listCustom: (admin) => admin.listCustom(),
  deleteCustom: (admin) => admin.deleteCustom('tea'),
} satisfies ProviderCalls<ProviderAdmin>;

/**
 * Where the admin has no accounts, the optional chaining gives undefined and no request is made.
 * The same holds for the tables below. NonNullable strips that missing case from the type, so
 * every operation of the group still needs an entry.
 */
export const ACCOUNT_CALLS = {
  list: ({ accounts }) => accounts?.list(),
  rename: ({ accounts }) => accounts?.rename(provider, accountId, 'Tea'),
  canSignIn: ({ accounts }) => accounts?.canSignIn(provider),
  startRelay: ({ accounts }) => accounts?.startRelay(provider, null),
  remove: ({ accounts }) => accounts?.remove(provider, accountId),
} satisfies ProviderCalls<NonNullable<ProviderAdmin['accounts']>>;

export const CUSTOM_AGENT_CALLS = {
  save: ({ customAgents }) => customAgents?.save(teaAgent),
  list: ({ customAgents }) => customAgents?.list(),
  remove: ({ customAgents }) => customAgents?.remove('tea'),
} satisfies ProviderCalls<NonNullable<ProviderAdmin['customAgents']>>;

/**
 * Install and cancel name the same agent, while remove names another, so removal does not concern
 * the one whose install was cancelled.
 */
export const REGISTRY_CALLS = {
  search: ({ registry }) => registry?.search('long'),
  install: ({ registry }) => registry?.install({ registryId: 'kimi', customAgentId: 'kimi' }),
  status: ({ registry }) => registry?.status(),
  cancel: ({ registry }) => registry?.cancel('kimi'),
  remove: ({ registry }) => registry?.remove('goose'),
} satisfies ProviderCalls<NonNullable<ProviderAdmin['registry']>>;

export const DEFAULT_PROVIDER_CALLS = {
  set: ({ defaultProvider }) => defaultProvider?.set(provider),
  read: ({ defaultProvider }) => defaultProvider?.read(),
} satisfies ProviderCalls<NonNullable<ProviderAdmin['defaultProvider']>>;
