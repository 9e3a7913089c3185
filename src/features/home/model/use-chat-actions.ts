/*
 * Decides which actions the sheet of a chat offers, and carries out the one chosen. useEntries
 * gathers what the offer depends on and hands it to chatActions; run then acts on the key that
 * comes back. Moving, duplicating and deleting go through one shared change runner, whose busy
 * state flows back into the entries. Choosing 'section' changes nothing yet: it opens a second
 * sheet, and the choice made there sends the move.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { SIDEBAR_UNASSIGNED_SECTION_ID } from '#/contracts/conversation/sidebar-layout';
import { isBuiltInAgentId } from '#/features/agents/model/built-in-agents';
import { copyId, useAgentActions } from '#/features/agents/model/use-agent-actions';
import { canToggleAgentPin } from '#/features/workspace/model/conversations/workspace-pins';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useViewOnlyAgents } from '#/features/workspace/model/servers/use-agent-view-only';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useServer } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { type Change, useChange } from '#/shared/lib/use-change';
import type { ActionSheetProps } from '#/ui/blocks/sheet';
import { type ChatActionKey, chatActions, sectionActions, sectionOf } from './chat-actions';
import type { HomeChat } from './home-types';

const NO_IDS: readonly string[] = [];

/**
 * An agent chat carries its server on the agent record, a channel chat on itself.
 */
const serverOf = (chat: HomeChat): string =>
  chat.kind === 'agent' ? chat.agent.serverId : chat.serverId;

/** The actions of the chat whose sheet is open, and the second sheet that one of them opens. */
export function useChatActions(chat: HomeChat | null, unreadAgentIds: ReadonlySet<string>) {
  const workspace = useMobileWorkspaceActions();
  // One runner for all three kinds of change, so that isBusy covers whichever of them is under
  // way.
  const { isBusy, run: change } = useChange();
  const actions = useEntries(chat, unreadAgentIds, isBusy);
  const { moveToSection, sectionSheet } = useSectionSheet(change);
  const { duplicate, remove } = useAgentActions(change);
  const deleteChannel = useChannelDeletion(change);

  // Takes the chat as an argument instead of reading the hook's own, which may be null by the time
  // an action runs. A key that matches no case does nothing.
  const run = (target: HomeChat, key: string) => {
    const { kind, id } = target;
    const serverId = serverOf(target);
    const isAgent = kind === 'agent';
    switch (key as ChatActionKey) {
      case 'read':
        // The same action works both ways: an unread chat becomes read, any other becomes unread.
        if (unreadAgentIds.has(id)) workspace.markAgentRead(id, undefined, serverId);
        else workspace.markAgentUnread(id, serverId);
        haptics.selection();
        return;
      case 'pin': {
        const toggle = isAgent ? workspace.toggleAgentPin : workspace.toggleChannelPin;
        // The phone answers with a touch only if the pin has changed; an 'error' stays without
        // one.
        if (toggle(id, serverId) !== 'error') haptics.selection();
        return;
      }
      case 'section':
        moveToSection(target);
        return;
      case 'hide':
        // Hiding a channel can be turned down, and then there is no haptic either. Hiding an agent
        // gives no result that is looked at here.
        if (isAgent) workspace.hideAgent(id, serverId);
        else if (!workspace.hideChannel(id, serverId)) return;
        haptics.impact();
        return;
      case 'info':
        if (isAgent) {
          router.push({ pathname: '/agent-info/[agentId]', params: { agentId: id, serverId } });
        } else {
          router.push({
            pathname: '/channel-info/[channelId]',
            params: { channelId: id, serverId },
          });
        }
        return;
      case 'copy':
        copyId(id);
        return;
      case 'duplicate':
        void duplicate({ id, serverId });
        return;
      case 'delete':
        // The check is on the target itself, because remove needs the agent record and TypeScript
        // does not narrow the target through the kind taken out of it above.
        if (target.kind === 'agent') void remove(target.agent);
        else void deleteChannel(target);
    }
  };
  return { actions, run, sectionSheet };
}

function useEntries(chat: HomeChat | null, unreadAgentIds: ReadonlySet<string>, isBusy: boolean) {
  const { t } = useText();
  const serverId = chat ? serverOf(chat) : '';
  const server = useServer(serverId);
  const isViewOnly = useViewOnlyAgents(serverId);
  // Sections can be offered only once the server's layout has come.
  const hasSections = useMobileWorkspaceSelector(
    ({ sidebarByServer }) => !!sidebarByServer.get(serverId)?.layout,
  );
  const serverHides = useMobileWorkspaceSelector(({ hidesAgentsOnServer }) =>
    hidesAgentsOnServer(serverId),
  );
  const preferences = useMobileWorkspaceSelector(({ preferencesByServer }) =>
    preferencesByServer.get(serverId),
  );
  // Has to stay below all the hooks: React needs the same ones in the same order on every render,
  // with or without a chat.
  if (!chat) return [];
  // Agents and channels keep their pins in separate lists, but the check for a further pin gets
  // both as one. A chat that is already pinned skips that check, so it can always be unpinned.
  const { pinned = NO_IDS, pinnedChannels = NO_IDS } = preferences ?? {};
  const isPinned = (chat.kind === 'agent' ? pinned : pinnedChannels).includes(chat.id);
  return chatActions(
    chat,
    {
      isUnread: unreadAgentIds.has(chat.id),
      isPinned,
      canTogglePin: isPinned || canToggleAgentPin([...pinned, ...pinnedChannels], chat.id),
      hasSections,
      serverHides,
      isOnline: showsOnline(server),
      isBusy,
      role: server?.role,
      isBuiltIn: isBuiltInAgentId(chat.id),
      isViewOnly: isViewOnly(chat.id),
    },
    t,
  );
}

type SectionSheet = Pick<
  ActionSheetProps,
  'visible' | 'title' | 'actions' | 'onClose' | 'onSelect'
>;

function useSectionSheet(change: Change['run']) {
  const { t } = useText();
  const { mutateSidebarLayout } = useMobileWorkspaceActions();
  const ask = useAskServer();
  // The sheet keeps its agent while it slides out.
  const [moving, setMoving] = useState<{ agentId: string; serverId: string } | null>(null);
  const [isOpen, setOpen] = useState(false);
  // Follows the server of the agent being moved, not that of the open chat, which may have closed
  // or changed since.
  const layout = useMobileWorkspaceSelector(({ sidebarByServer }) =>
    moving ? sidebarByServer.get(moving.serverId)?.layout : null,
  );
  const sectionSheet: SectionSheet = {
    visible: isOpen,
    title: t('mobile.agent.section.moveTo'),
    actions: moving && layout ? sectionActions(layout, moving.agentId, t) : [],
    onClose: () => setOpen(false),
    onSelect(sectionId) {
      if (!moving) return;
      const { agentId, serverId } = moving;
      // The sheet's id for the unassigned section is sent as null, which takes the agent out of
      // its section.
      void change(
        () =>
          mutateSidebarLayout(serverId, {
            type: 'assign',
            agentId,
            sectionId: sectionId === SIDEBAR_UNASSIGNED_SECTION_ID ? null : sectionId,
          }),
        {
          alert: 'mobile.agent.section.moveFailed',
          failed: 'mobile.agent.section.tryAgain',
          about: agentId,
          // Asks the server anew whether the move took place. The comparison uses the sheet's id
          // and not the null that was sent, so it relies on sectionOf naming the unassigned
          // section by that same id.
          hasHappened: async () => sectionOf(await ask.sidebar(serverId), agentId) === sectionId,
        },
      );
    },
  };
  const moveToSection = (chat: HomeChat) => {
    // Only agents are assigned to sections here, so a channel leaves the sheet shut.
    if (chat.kind !== 'agent') return;
    setMoving({ agentId: chat.id, serverId: chat.agent.serverId });
    setOpen(true);
  };
  return { moveToSection, sectionSheet };
}

/** Deletes a channel, if the user is sure. */
function useChannelDeletion(change: Change['run']) {
  const { t } = useText();
  const { channelStore } = useMobileWorkspaceActions();
  return async ({ id: channelId, serverId, channel }: HomeChat & { kind: 'channel' }) => {
    const question = {
      title: t('mobile.channel.list.deleteTitle', { name: channel.name }),
      body: t('mobile.channel.list.deleteBody'),
      yes: t('common.delete'),
    };
    // Nothing has been sent up to here, so a "no" ends it without a trace.
    if (!(await askFirst(question))) return;
    // It can be brought back from the deleted channels.
    const command = { type: 'archive', operationId: random.uuid(), channelId } as const;
    // The command is built outside the callback: should the callback run more than once, each call
    // carries the same operationId.
    await change(() => channelStore.command(serverId, command), {
      alert: 'mobile.channel.list.deleteFailed',
      failed: 'mobile.channel.list.deleteFailedBody',
      about: channelId,
      // A channel that is not found gives undefined, which also counts as gone. Only one that is
      // found and not archived is still there.
      isGone: async () => (await channelStore.find(serverId, channelId))?.archived !== false,
    });
  };
}
