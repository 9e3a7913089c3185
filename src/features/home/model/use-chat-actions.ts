import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { SIDEBAR_UNASSIGNED_SECTION_ID } from '#/contracts/conversation/sidebar-layout';
import { isBuiltInAgentId } from '#/features/agents/model/built-in-agents';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { canToggleAgentPin } from '#/features/workspace/model/conversations/workspace-pins';
import { showsOnline } from '#/features/workspace/model/hosts/server-records';
import { useServer } from '#/features/workspace/model/hosts/use-server';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText, useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { whenLayersGone } from '#/platform/modal-turns';
import { random } from '#/platform/random';
import { showFailureAlert, showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import type { ActionSheetProps } from '#/ui/blocks/sheet';
import { type ChatActionKey, chatActions, sectionActions, sectionOf } from './chat-actions';
import type { HomeChat } from './home-types';

const NO_IDS: readonly string[] = [];

const hostOf = (chat: HomeChat): string =>
  chat.kind === 'agent' ? chat.agent.serverId : chat.serverId;

/** The actions of the chat whose sheet is open, and the second sheet that one of them opens. */
export function useChatActions(chat: HomeChat | null, unreadAgentIds: ReadonlySet<string>) {
  const workspace = useMobileWorkspaceActions();
  const agentsOf = useAgentsOf();
  const { isBusy, runAlone } = useRunAlone();
  const actions = useEntries(chat, unreadAgentIds, isBusy);
  const { moveToSection, sectionSheet } = useSectionSheet(runAlone);
  const confirmDelete = useDeletion(runAlone);

  const run = (target: HomeChat, key: string) => {
    const { kind, id } = target;
    const serverId = hostOf(target);
    const isAgent = kind === 'agent';
    switch (key as ChatActionKey) {
      case 'read':
        if (unreadAgentIds.has(id)) workspace.markAgentRead(id, undefined, serverId);
        else workspace.markAgentUnread(id, serverId);
        haptics.selection();
        return;
      case 'pin': {
        const toggle = isAgent ? workspace.toggleAgentPin : workspace.toggleChannelPin;
        if (toggle(id, serverId) !== 'error') haptics.selection();
        return;
      }
      case 'section':
        moveToSection(target);
        return;
      case 'hide':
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
        clipboard.write(id).then(
          () => haptics.notification(),
          () => haptics.notification('error'),
        );
        return;
      case 'duplicate': {
        const before = agentsOf(serverId).length;
        runAlone(() => workspace.duplicateAgent(id, serverId), {
          title: 'mobile.agent.menu.duplicateFailed',
          message: 'mobile.agent.menu.actionFailed',
          hasHappened: () => agentsOf(serverId).length > before,
        });
        return;
      }
      case 'delete':
        confirmDelete(target);
    }
  };
  return { actions, run, sectionSheet };
}

/** Gives the agents that a host is known to have when it is asked. */
function useAgentsOf() {
  const workspace = useMobileWorkspaceReader();
  return (serverId: string) => workspace().agents.filter((agent) => agent.serverId === serverId);
}

function useEntries(chat: HomeChat | null, unreadAgentIds: ReadonlySet<string>, isBusy: boolean) {
  const { t } = useText();
  const serverId = chat ? hostOf(chat) : '';
  const server = useServer(serverId);
  const hasSections = useMobileWorkspaceSelector(
    ({ sidebarByServer }) => !!sidebarByServer.get(serverId)?.layout,
  );
  const hostHides = useMobileWorkspaceSelector(({ hidesAgentsOnServer }) =>
    hidesAgentsOnServer(serverId),
  );
  const preferences = useMobileWorkspaceSelector(({ preferencesByServer }) =>
    preferencesByServer.get(serverId),
  );
  if (!chat) return [];
  const { pinned = NO_IDS, pinnedChannels = NO_IDS } = preferences ?? {};
  const isPinned = (chat.kind === 'agent' ? pinned : pinnedChannels).includes(chat.id);
  return chatActions(
    chat,
    {
      isUnread: unreadAgentIds.has(chat.id),
      isPinned,
      canTogglePin: isPinned || canToggleAgentPin([...pinned, ...pinnedChannels], chat.id),
      hasSections,
      hostHides,
      isOnline: showsOnline(server),
      isBusy,
      role: server?.role,
      isBuiltIn: isBuiltInAgentId(chat.id),
    },
    t,
  );
}

type Failure = {
  title: MobileKey;
  message: MobileKey;
  /** The host has done it all the same: only its answer got lost. */
  hasHappened: () => boolean;
};
type RunAlone = (operation: () => Promise<unknown>, failure: Failure) => Promise<void>;

/** Makes one change of a host at a time, and tells the user how it ended. */
function useRunAlone(): { isBusy: boolean; runAlone: RunAlone } {
  const { isBusy, run } = useOneAtATime();
  const change: RunAlone = async (operation, { title, message, hasHappened }) => {
    try {
      await operation();
    } catch (error) {
      if (!hasHappened()) {
        const { t, errorMessage } = currentText();
        haptics.notification('error');
        showFailureAlert(error, 'agent', t(title), errorMessage(error, t(message)));
        return;
      }
    }
    haptics.notification();
  };
  return { isBusy, runAlone: (operation, failure) => run(() => change(operation, failure)) };
}

type SectionSheet = Pick<
  ActionSheetProps,
  'visible' | 'title' | 'actions' | 'onClose' | 'onSelect'
>;

function useSectionSheet(runAlone: RunAlone) {
  const { t } = useText();
  const { mutateSidebarLayout } = useMobileWorkspaceActions();
  const workspace = useMobileWorkspaceReader();
  // The sheet keeps its agent while it slides out.
  const [moving, setMoving] = useState<{ agentId: string; serverId: string } | null>(null);
  const [isOpen, setOpen] = useState(false);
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
      runAlone(
        () =>
          mutateSidebarLayout(serverId, {
            type: 'assign',
            agentId,
            sectionId: sectionId === SIDEBAR_UNASSIGNED_SECTION_ID ? null : sectionId,
          }),
        {
          title: 'mobile.agent.section.moveFailed',
          message: 'mobile.agent.section.tryAgain',
          hasHappened() {
            const latest = workspace().sidebarByServer.get(serverId)?.layout;
            return !!latest && sectionOf(latest, agentId) === sectionId;
          },
        },
      );
    },
  };
  const moveToSection = (chat: HomeChat) => {
    if (chat.kind !== 'agent') return;
    setMoving({ agentId: chat.id, serverId: chat.agent.serverId });
    setOpen(true);
  };
  return { moveToSection, sectionSheet };
}

/** Asks first, once the sheet is gone from which the deletion was chosen. */
function useDeletion(runAlone: RunAlone): (chat: HomeChat) => void {
  const { deleteAgent, channelStore } = useMobileWorkspaceActions();
  const agentsOf = useAgentsOf();
  const [doomed, setDoomed] = useState<HomeChat | null>(null);

  const deleteNow = (chat: HomeChat) => {
    const { id } = chat;
    const serverId = hostOf(chat);
    if (chat.kind === 'agent') {
      runAlone(() => deleteAgent(id, serverId), {
        title: 'mobile.agent.menu.deleteFailed',
        message: 'mobile.agent.menu.actionFailed',
        hasHappened: () => agentsOf(serverId).every((agent) => agent.id !== id),
      });
      return;
    }
    // It can be brought back from the deleted channels.
    const command = { type: 'archive', operationId: random.uuid(), channelId: id } as const;
    runAlone(() => channelStore.command(serverId, command), {
      title: 'mobile.channel.list.deleteFailed',
      message: 'mobile.channel.list.deleteFailedBody',
      hasHappened: () =>
        channelStore
          .get(serverId)
          .channels.every(({ id: other, archived }) => other !== id || archived),
    });
  };
  const ask = useLatestCallback((chat: HomeChat) => {
    const { t } = currentText();
    const [title, body] =
      chat.kind === 'agent'
        ? [
            t('mobile.agent.menu.deleteTitle', { name: chat.agent.name }),
            t('mobile.agent.menu.deleteBody'),
          ]
        : [
            t('mobile.channel.list.deleteTitle', { name: chat.channel.name }),
            t('mobile.channel.list.deleteBody'),
          ];
    showWarningAlert('agent', title, body, [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.delete'), style: 'destructive', onPress: () => deleteNow(chat) },
    ]);
  });
  useEffect(() => {
    if (!doomed) return undefined;
    return whenLayersGone(() => {
      setDoomed(null);
      ask(doomed);
    });
  }, [doomed]);
  return setDoomed;
}
