/*
 * Fetches pages of a conversation and puts them into the store of the server they came from: the
 * latest page, older ones, or the one around a message. A call without a server id goes to the
 * server in view. The check from `whileShown` is made before the request is sent, so that
 * afterwards it can tell whether the answer still matters. For the latest page, cached messages
 * fill an empty store first, and the server is asked all the same.
 */
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { addressPart } from '#/contracts/values/address-part';
import { textError } from '#/i18n/text-error';
import { decodeConversationPage } from '#/team-client/requests/conversation-pages';
import type { ConversationStore, HostRequest, HostRequestOptions } from '../model/workspace-types';
import type { ConversationActions } from '../model/workspace-value-types';

export const PAGE_LIMIT = 50;

/** Reads the latest page, or the one that `part` names. */
export function readConversationPage(
  request: HostRequest,
  serverId: string | undefined,
  agentId: string,
  part: { before?: string; around?: string } = {},
  options?: HostRequestOptions,
): Promise<ConversationPage> {
  // Each field of `part` becomes one more query field. `{ around: 'm7' }` makes the route end in
  // `?limit=50&around=m7`, and the default `{}` in `?limit=50`, which asks for the latest page.
  const query = Object.entries(part).map(([name, value]) => `&${name}=${addressPart(value)}`);
  const route = `${TEAM_API_ROUTES.agent.conversationPage(agentId)}?limit=${PAGE_LIMIT}${query.join('')}`;
  return request(
    'GET',
    route,
    decodeConversationPage,
    undefined,
    serverId,
    undefined,
    undefined,
    options,
  );
}

type Needs = {
  request: HostRequest;
  activeServerId(): string | null;
  conversationStore(serverId: string): ConversationStore;
  cachedPage(serverId: string, agentId: string): ConversationPage | null;
  /** So that its conversation goes with the server. */
  knowAgent(serverId: string, agentId: string): void;
  /** Gives a check that holds until the user has gone elsewhere, or the server has. */
  whileShown(serverId: string): () => boolean;
};

type ConversationLoading = Pick<
  ConversationActions,
  'loadConversation' | 'loadLatestMessages' | 'loadConversationAround' | 'loadOlderMessages'
>;

/** Reads conversations from their servers into the stores. */
export function createConversationLoading(needs: Needs): ConversationLoading {
  const { request, conversationStore, cachedPage, whileShown } = needs;

  // Throws before anything is sent or stored when no server is named and none is in view.
  function hostOf(serverId: string | undefined): string {
    const host = serverId ?? needs.activeServerId();
    if (!host) throw textError('mobile.workspace.error.transportNotReady');
    return host;
  }

  async function loadConversation(
    agentId: string,
    serverId?: string,
    dirty = false,
    attach = false,
  ): Promise<ConversationPage> {
    const host = hostOf(serverId);
    const isCurrent = whileShown(host);
    const store = conversationStore(host);
    // Without the check, an agent could become known for a server that has already gone.
    if (isCurrent()) needs.knowAgent(host, agentId);
    // The cache only fills a gap: over a conversation that the store already holds, it could put
    // older messages in place of newer ones.
    if (!store.get(agentId)) {
      const cached = cachedPage(host, agentId);
      if (cached) store.hydrate(cached);
    }
    // Passed on as a function, so that the store decides when the request is sent.
    const fetchPage = () => readConversationPage(request, host, agentId);
    return store.loadLatest(agentId, fetchPage, isCurrent, dirty, attach);
  }

  return {
    loadConversation,

    // Sets both `dirty` and `attach`, which are false by default, and gives no page back.
    async loadLatestMessages(agentId, serverId) {
      await loadConversation(agentId, serverId, true, true);
    },

    async loadConversationAround(agentId, messageId, serverId) {
      const host = hostOf(serverId);
      const isCurrent = whileShown(host);
      const page = await readConversationPage(request, host, agentId, { around: messageId });
      if (page.agentId !== agentId) {
        throw new Error('The server returned a page for another conversation.');
      }
      // False means that the store was left alone, because the user or the server has gone or the
      // page lacks the message. Asked for 'm7', a page with only 'm5' and 'm6' gives false, so a
      // caller must not scroll to the message then.
      if (!isCurrent() || !page.messages.some(({ id }) => id === messageId)) return false;
      conversationStore(host).applyAround(page);
      return true;
    },

    async loadOlderMessages(agentId, serverId) {
      const host = hostOf(serverId);
      // The store supplies the cursor, and this only turns it into a request to the same server.
      const fetchOlder = (cursor: string | null) =>
        readConversationPage(request, host, agentId, { before: cursor ?? '' });
      await conversationStore(host).loadOlder(agentId, fetchOlder, whileShown(host));
    },
  };
}
