/*
 * Brings a server's screens up to date once its link is up: loadServer finds out what the server
 * can do, reads agents, hidden agents, sections and read states side by side, and hands the
 * answers to the stores. Reads may set out on the capabilities known from before, and are used
 * only if the server still advertises the same ones. Two questions guard the writing: isCurrent
 * asks whether this load still counts, and isNews whether the answer has been overtaken for its
 * key. The stage in the context is moved along with the work, so that a failure can be told by
 * where it happened.
 */
import { supportLog } from '#/base/support-log';
import { TEAM_PROTOCOL_V3 } from '#/contracts/team-protocol/adapters/v3';
import { decodeTeamProtocolSupportV9 } from '#/contracts/team-protocol/adapters/v9';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { currentText } from '#/i18n/text-bundle';
import { withEntry } from '#/shared/lib/read-only-maps';
import { sourceText } from '#/source-texts/source-text';
import type { LinkStatus } from '#/team-client/links/link-types';
import type { RemoteReadRefresh } from '#/team-client/links/remote-reads';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import { SIDEBAR_LAYOUT_CAPABILITY, supportsBrowserView } from '../../api/capability-gates';
import { readConversationPage } from '../../api/conversation-loading';
import { readHostHiddenAgents } from '../../api/host-hidden-agents';
import { decodeAgentSummaries, decodeSidebarLayout } from '../agent-records';
import type { ChannelStore } from '../channel-store-types';
import { linkCapabilities, reloadCachedChats } from '../conversations/cached-chat-reload';
import type { ConversationReadActions } from '../conversations/conversation-reads';
import { readBrowserTabs } from '../live/browser-events';
import { decodeMobileBrowserTabs } from '../live/browser-tabs';
import type { LiveStore } from '../live-types';
import type { ConversationStore, HostRequest, ServerLoadContext } from '../workspace-types';
import { agentListKey, type HostUpdates, hiddenAgentsKey, sidebarKey } from './host-updates';

type Needs = {
  request: HostRequest;
  /** Shared with everybody who asks what a server can do. */
  capabilities: Map<string, readonly string[]>;
  linkStatus(serverId: string): LinkStatus;
  isRemoved(serverId: string): boolean;
  loadPreferences(serverId: string): void;
  updates: HostUpdates;
  liveState: LiveStore;
  channelStore: Pick<ChannelStore, 'configure' | 'refresh'>;
  conversationStore(serverId: string): ConversationStore;
  readRefresh: RemoteReadRefresh;
} & Pick<ConversationReadActions, 'loadConversationReads'>;

const { agents, browser, compatibility, sidebarLayout } = TEAM_API_ROUTES;

const ignore = () => {};

/** Reads what a server's screens begin with, all at once. */
export function startWorkspaceReads(client: TeamApiFunction, capabilities: readonly string[]) {
  // The requests go out while this object is built and nothing is awaited, so the caller gets
  // running promises. A failed read of the hidden agents becomes the value 'failed' and cannot
  // reject.
  const reads = {
    /** Null for a server without sections. */
    sections: capabilities.includes(SIDEBAR_LAYOUT_CAPABILITY)
      ? client('GET', sidebarLayout.state, decodeSidebarLayout)
      : null,
    agents: client('GET', agents.all, decodeAgentSummaries),
    hidden: readHostHiddenAgents(client, capabilities).catch(() => 'failed' as const),
  };
  // They may fail before anybody waits for them, or be given up for others.
  reads.sections?.catch(ignore);
  // This only marks a rejection as handled. The stored promise still rejects for whoever awaits it
  // later.
  reads.agents.catch(ignore);
  return reads;
}

/**
 * The order does not count: ['a', 'b'] and ['b', 'a'] are the same, while ['a'] and ['a', 'b']
 * differ already in length.
 */
export function sameCapabilities(one: readonly string[], other: readonly string[]): boolean {
  return one.length === other.length && one.every((capability) => other.includes(capability));
}

/**
 * Gives the load that runs whenever a server has come online. After each wait, another load may have
 * taken its place, or the server may have gone: nothing more is written then.
 */
export function createHostLoading(needs: Needs) {
  const { request, capabilities, updates, liveState, channelStore, readRefresh } = needs;

  async function readCapabilities(
    serverId: string,
    client: TeamApiFunction,
  ): Promise<readonly string[]> {
    const support = await client('GET', compatibility, decodeTeamProtocolSupportV9);
    const { appVersion, protocol } = support;
    // Logged before the check below, so that a host that is turned down leaves its version and
    // protocol range too.
    supportLog.add(
      'info',
      'connection',
      `${serverId} host ${VOSEL_BRAND.name} ${appVersion}, protocol ${protocol.minimum}-${protocol.maximum}, capabilities: ${support.capabilities.join(' ')}`,
    );
    // The host's range must include TEAM_PROTOCOL_V3. A range that lies wholly above or below it
    // ends the load while the stage is still 'compatibility'.
    if (protocol.minimum > TEAM_PROTOCOL_V3 || protocol.maximum < TEAM_PROTOCOL_V3) {
      throw new Error(sourceText('error.remote.mobileUpdateRequired'));
    }
    return support.capabilities;
  }

  // The readRefresh.begin() call stands before the requests, so that whatever is told while they
  // are under way can count as newer than their answers.
  const startReads = (client: TeamApiFunction, offered: readonly string[]) => ({
    isNews: readRefresh.begin(),
    ...startWorkspaceReads(client, offered),
  });

  // A failed read of the sections is shown as a text beside them and does not reject, so it does
  // not end the load as failing agents do.
  async function showSections(
    serverId: string,
    { sections, isNews }: ReturnType<typeof startReads>,
    isCurrent: () => boolean,
  ): Promise<void> {
    // No wait lies between the last isCurrent check in loadServer and this point, so it is not
    // asked again here.
    if (sections === null) {
      updates.withoutSidebar(serverId);
      return;
    }
    try {
      const layout = await sections;
      if (isCurrent()) {
        updates.applySidebarLayout(serverId, layout, isNews(sidebarKey(serverId)));
      }
    } catch (error) {
      const { t, errorMessage } = currentText();
      const text = errorMessage(error, t('mobile.workspace.error.sectionsLoadFailed'));
      if (isCurrent()) updates.sidebarFailed(serverId, text);
    }
  }

  async function showAgents(
    serverId: string,
    reads: ReturnType<typeof startReads>,
    isCurrent: () => boolean,
  ): Promise<readonly string[]> {
    // Only the agents can make this reject. With hidden 'failed', the agents are still listed and
    // the hidden ones known before stay as they are.
    const [listed, hidden] = await Promise.all([reads.agents, reads.hidden]);
    if (isCurrent()) {
      // First, so that no hidden agent shows for a moment.
      if (hidden !== 'failed' && reads.isNews(hiddenAgentsKey(serverId))) {
        updates.applyHostHidden(serverId, hidden);
      }
      if (reads.isNews(agentListKey(serverId))) updates.applyAgents(serverId, listed);
      // Marked as loaded even if isNews has turned this list down. applyServerStatus takes the
      // mark away again when the server is no longer online.
      liveState.update('agentListLoaded', (loaded) => withEntry(loaded, serverId, true));
    }
    // These ids are given back even when the load has been overtaken; the caller checks isCurrent
    // before it uses them.
    return listed.map(({ id }) => id);
  }

  return async function loadServer(serverId: string, context: ServerLoadContext): Promise<void> {
    const { signal } = context;
    // Asked anew after waits, since a server can be removed while its load is running.
    const isCurrent = () => context.isCurrent() && !needs.isRemoved(serverId);
    const client: TeamApiFunction = (method, route, decode, body) =>
      request(method, route, decode, body, serverId, undefined, undefined, { signal });
    // Like the other early reads, this one may fail before it is awaited, hence the empty handler
    // beside the promise that is returned.
    const startReadStates = () => {
      const load = needs.loadConversationReads(serverId, client, isCurrent);
      load.catch(ignore);
      return load;
    };

    context.stage = 'preferences';
    needs.loadPreferences(serverId);
    context.stage = 'connection';
    const conversations = needs.conversationStore(serverId);
    conversations.markStale();
    if (!isCurrent()) return;

    context.stage = 'compatibility';
    const linked = linkCapabilities(needs.linkStatus(serverId));
    // What the server could do last time it most likely can now: its agents need not wait.
    const expected = linked ?? capabilities.get(serverId);
    // Undefined when neither the link nor an earlier load has named capabilities; then nothing
    // starts before the compatibility answer. An empty list does count as known, since an array is
    // truthy.
    const early = expected && {
      reads: startReads(client, expected),
      readStates: startReadStates(),
    };
    // Capabilities that came with the link spare the compatibility request, and with it the
    // protocol check in readCapabilities.
    const advertised = linked ?? (await readCapabilities(serverId, client));
    if (!isCurrent()) return;
    capabilities.set(serverId, advertised);
    channelStore.configure(serverId, [...advertised]);
    // Channels and browser tabs are extras to this load: they are not awaited, and their failure
    // does not put the server into an error.
    channelStore.refresh(serverId).catch(ignore);
    if (supportsBrowserView(advertised)) {
      const read = () => client('GET', browser.tabs, decodeMobileBrowserTabs);
      readBrowserTabs(liveState, serverId, read, isCurrent).catch(ignore);
    }
    // If ['a'] was remembered and the server now tells ['a', 'b'], the early reads are dropped
    // unread and new ones start. The read states do not depend on capabilities, so the early ones
    // are used in either case.
    const reads =
      early && sameCapabilities(expected, advertised)
        ? early.reads
        : startReads(client, advertised);

    /** The first failure tells where the load ended. */
    const at = <Value>(stage: 'agents' | 'reads', work: Promise<Value>) =>
      work.catch((error) => {
        // Only the first to fail finds 'compatibility' here. If the agents fail and then the read
        // states, the stage stays 'agents', which matches the error that Promise.all passes on.
        if (context.stage === 'compatibility') context.stage = stage;
        throw error;
      });
    const [agentIds] = await Promise.all([
      at('agents', showAgents(serverId, reads, isCurrent)),
      at('reads', early?.readStates ?? startReadStates()),
      showSections(serverId, reads, isCurrent),
    ]);
    if (!isCurrent()) return;

    // Not awaited: the load counts as done while the chats are still being read again.
    void reloadCachedChats(agentIds, {
      // Somebody may wait for a chat that could not be read before.
      isCached: (agentId) =>
        conversations.get(agentId) !== undefined || conversations.isObserved(agentId),
      isObserved: (agentId) => conversations.isObserved(agentId),
      isCurrent,
      load: (agentId) =>
        conversations.loadLatest(
          agentId,
          () => readConversationPage(request, serverId, agentId, {}, { signal }),
          isCurrent,
          true,
        ),
    });
    context.stage = 'connection';
  };
}
