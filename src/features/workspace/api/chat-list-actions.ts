/*
 * Changes what the chat lists of a server hide, pin and count as read. Pins, and hiding where the
 * app keeps it, go through the preference updater, whose null means that nothing was written.
 * Where the server owns hiding, the change is shown in the held state first, then sent, and taken
 * back on an error. Pins of such agents go only after the server has agreed.
 */
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { currentText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { createChangeRunner } from '#/shared/lib/change-runner';
import { withEntry } from '#/shared/lib/read-only-maps';
import { watchAccount } from '#/shared/lib/watch-account';
import type { ChannelStore } from '../model/channel-store-types';
import { canToggleAgentPin, setChannelHidden } from '../model/conversations/workspace-pins';
import { type HeldWorkspaceStore, serverOf } from '../model/servers/held-workspace';
import type { KnownHosts } from '../model/servers/known-hosts';
import type { PreferenceChanges } from '../model/servers/preference-changes';
import type { HostRequestContext, WorkspacePreferences } from '../model/workspace-types';
import type { ChatListActions, PinResult } from '../model/workspace-value-types';
import { hostOwnsHide, readHostHiddenAgents, writeHostAgentHidden } from './host-hidden-agents';

type Needs = {
  context: HostRequestContext;
  held: HeldWorkspaceStore;
  known: KnownHosts;
  preferences: PreferenceChanges;
  channelStore: Pick<ChannelStore, 'markAllRead'>;
  /**
   * Not the channel store's function of the same name: markAllRead below starts both.
   */
  reads: Pick<ChatListActions, 'markAgentRead' | 'markAllRead'>;
};

const without = (ids: readonly string[], id: string) => ids.filter((other) => other !== id);
/**
 * Adding an id that is there changes nothing, so hiding twice leaves one entry.
 */
const withId = (ids: readonly string[], id: string) => (ids.includes(id) ? [...ids] : [...ids, id]);
/**
 * An id that is put back goes to the end: a, b without a is b, and with a again it is b, a.
 */
const toggled = (ids: readonly string[], id: string) =>
  ids.includes(id) ? without(ids, id) : [...ids, id];

/** Agents and channels share the pins of a server. */
const pinsOf = ({ pinned, pinnedChannels = [] }: WorkspacePreferences) => [
  ...pinned,
  ...pinnedChannels,
];

/** What users keep in sight, read and unread in their lists. */
export function createChatListActions(needs: Needs): ChatListActions {
  const { context, held, known, channelStore, reads } = needs;
  const { update: updatePreferences } = needs.preferences;

  function trackHiding(hidden: boolean, succeeded: boolean): void {
    mobileAnalytics.track('conversation_action', {
      action: hidden ? 'hide' : 'unhide',
      result: succeeded ? 'succeeded' : 'failed',
    });
  }

  // A server with no entry yet counts as hiding nobody.
  const hostHides = (serverId: string, agentId: string) =>
    held.getState().hostHiddenByServer.get(serverId)?.includes(agentId) ?? false;

  // Worked out on each call, because capabilities and role may become known or change while these
  // actions live.
  const ownsHide = (serverId: string) =>
    hostOwnsHide(context.capabilities.get(serverId), serverOf(held, serverId)?.role);

  function showHostHidden(serverId: string, agentId: string, hidden: boolean): void {
    // This check makes the toggle below safe to call twice: when the list already agrees, a toggle
    // would turn it the wrong way. A removed server gets no new entry.
    if (known.isRemoved(serverId) || hostHides(serverId, agentId) === hidden) return;
    held.setState(({ hostHiddenByServer }) => {
      const ids = toggled(hostHiddenByServer.get(serverId) ?? [], agentId);
      return { hostHiddenByServer: withEntry(hostHiddenByServer, serverId, ids) };
    });
  }

  /**
   * Optimistic: shows the change at once, and takes it back if the server refuses it. Gives whether it took it. The
   * list that it answers with may lack what was changed right after this.
   */
  async function setAgentHiddenOnHost(
    serverId: string,
    agentId: string,
    hidden: boolean,
  ): Promise<boolean> {
    showHostHidden(serverId, agentId, hidden);
    const request = context.teamApi(serverId);
    const advertised = context.capabilities.get(serverId) ?? [];
    // Watched from before the request, so that a change of account during the wait is noticed.
    const account = watchAccount();
    // One of its own for each press: none is dropped for the one before.
    const outcome = await createChangeRunner(() => {}).run(
      () => writeHostAgentHidden(request, { agentId, hidden }),
      {
        async hasHappened() {
          // With no list to read, the comparison is undefined === hidden, which is false whether
          // hiding or showing was asked. So a missing list never counts as proof.
          const agents = await readHostHiddenAgents(request, advertised);
          return agents?.some((agent) => agent.agentId === agentId) === hidden;
        },
      },
    );
    account.stop();
    trackHiding(hidden, outcome === 'done');
    // Only an object carries an error. For the other outcomes the change stays as shown.
    if (typeof outcome !== 'object') return true;
    // After a change of account, nothing is put back and no alert is shown. The false still keeps
    // hideOnHost from touching pins.
    if (account.hasGone()) return false;
    // Changes nothing if the list has meanwhile gone back by itself.
    showHostHidden(serverId, agentId, !hidden);
    const { t, errorMessage } = currentText();
    showFailureAlert(
      outcome.error,
      'agent',
      t(hidden ? 'mobile.agent.menu.hideFailed' : 'mobile.agent.hidden.showFailed'),
      errorMessage(outcome.error, t('mobile.agent.menu.actionFailed')),
    );
    return false;
  }

  /** An agent that comes back because its server did not hide it still has its pin. */
  async function hideOnHost(serverId: string, agentId: string): Promise<void> {
    // An agent that the server already hides needs no request, only the removal of its pin.
    const isHidden =
      hostHides(serverId, agentId) || (await setAgentHiddenOnHost(serverId, agentId, true));
    // Read after the wait, since the pins may have changed during it.
    const { preferencesByServer } = held.getState();
    if (!isHidden || !preferencesByServer.get(serverId)?.pinned.includes(agentId)) return;
    updatePreferences(serverId, (current) => ({
      ...current,
      pinned: without(current.pinned, agentId),
    }));
  }

  /** Gives whether the id is pinned after the change, or "error" when nothing could be changed. */
  function togglePin(
    serverId: string,
    id: string,
    list: 'pinned' | 'pinnedChannels' | 'pinnedWorkflows',
  ): PinResult {
    // Stays "error" when the updater never runs the callback or the limit stops the pin.
    let result: PinResult = 'error';
    const written = updatePreferences(serverId, (current) => {
      const ids = current[list] ?? [];
      const isLimited = list !== 'pinnedWorkflows';
      // Unpinning is never limited. A new agent or channel pin is measured against both lists
      // together; workflow pins are free of this limit.
      if (isLimited && !ids.includes(id) && !canToggleAgentPin(pinsOf(current), id)) return current;
      result = ids.includes(id) ? 'unpinned' : 'pinned';
      return { ...current, [list]: toggled(ids, id) };
    });
    // The callback sets the result before it is known whether the write succeeded, so a null has
    // the last word.
    return written ? result : 'error';
  }

  const changeChannelHidden = (channelId: string, serverId: string, hidden: boolean) =>
    updatePreferences(serverId, (current) => setChannelHidden(current, channelId, hidden)) !== null;

  return {
    hideAgent(agentId, serverId) {
      if (ownsHide(serverId)) {
        void hideOnHost(serverId, agentId);
        return;
      }
      // Hiding and unpinning are one update, so no state shows a hidden agent that is still
      // pinned.
      const written = updatePreferences(serverId, (current) => ({
        ...current,
        hidden: withId(current.hidden, agentId),
        pinned: without(current.pinned, agentId),
      }));
      trackHiding(true, written !== null);
    },

    unhideAgent(agentId, serverId) {
      // Done for servers that own hiding too: an agent can be in the preferences, in the server's
      // list or in both.
      const written = updatePreferences(serverId, (current) => ({
        ...current,
        hidden: without(current.hidden, agentId),
      }));
      if (ownsHide(serverId) && hostHides(serverId, agentId)) {
        void setAgentHiddenOnHost(serverId, agentId, false);
      } else {
        // The other branch tracks its own outcome, so each press is counted once.
        trackHiding(false, written !== null);
      }
      // Tells only of the preferences. A refusal by the server comes later, as an alert.
      return written !== null;
    },

    toggleAgentPin: (agentId, serverId) => togglePin(serverId, agentId, 'pinned'),
    toggleChannelPin: (channelId, serverId) => togglePin(serverId, channelId, 'pinnedChannels'),
    toggleWorkflowPin: (workflowId, serverId) => togglePin(serverId, workflowId, 'pinnedWorkflows'),

    reconcileWorkflowPins(serverId, workflowIds) {
      const pinned = held.getState().preferencesByServer.get(serverId)?.pinnedWorkflows ?? [];
      // Also true when there are no pins, which spares a write. Pins a, b with workflows b, c
      // leave b; an empty list of workflows removes all pins, so callers must pass the complete
      // one.
      if (pinned.every((id) => workflowIds.includes(id))) return;
      updatePreferences(serverId, (current) => ({
        ...current,
        pinnedWorkflows: current.pinnedWorkflows?.filter((id) => workflowIds.includes(id)),
      }));
    },

    hideChannel: (channelId, serverId) => changeChannelHidden(channelId, serverId, true),
    unhideChannel: (channelId, serverId) => changeChannelHidden(channelId, serverId, false),

    markAgentRead: reads.markAgentRead,
    // The null in place of a read position is what asks for unread.
    markAgentUnread: (agentId, serverId) => reads.markAgentRead(agentId, null, serverId),

    async markAllRead() {
      const { activeServerId } = held.getState();
      // Both are waited for even if one fails. Without an active server the second entry is no
      // promise and counts as fulfilled.
      const outcomes = await Promise.allSettled([
        reads.markAllRead(),
        activeServerId && channelStore.markAllRead(activeServerId, random.uuid),
      ]);
      // If both fail, the first in the order of the list is thrown, not the first in time.
      const failure = outcomes.find((outcome) => outcome.status === 'rejected');
      if (failure) throw failure.reason;
    },
  };
}
