/*
 * Draws the chat's header with the agent's name and a menu button, and carries out what is chosen
 * in the menu. One hook gathers the menu's state from tasks, read marks, presence and preferences.
 * That state decides both the entries of the sheet and the count of threads with news on the
 * button. A chosen entry comes back as a key, which leads to another screen or changes the agent's
 * pin or visibility.
 */
import { router } from 'expo-router';
import { memo, useState } from 'react';
import { useOpenAgentTasks } from '#/features/agents/model/use-open-agent-tasks';
import { useAgentThreadReads } from '#/features/agents/model/use-thread-reads';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { canToggleAgentPin } from '#/features/workspace/model/conversations/workspace-pins';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Header, IconButton } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { chatMenu, hasNews, threadOfKey } from '../model/chat-menu';

type Props = {
  agent: Pick<WorkspaceAgent, 'id' | 'serverId' | 'name'>;
  /** Leaves the chat. */
  onBack: () => void;
};

/** Names the agent, and leads to its threads, its browser and its page. */
export const ChatHeader = memo(function ChatHeader({ agent, onBack }: Props) {
  const { id: agentId, serverId, name } = agent;
  const { t } = useText();
  const { toggleAgentPin, hideAgent } = useMobileWorkspaceActions();
  const [isOpen, setOpen] = useState(false);
  const menu = useMenuState(agent);
  // Without threads the value is null, and the count falls back to 0. With four threads of which
  // two have news it is 2, which colours the button and puts the number into its label.
  const newsCount = menu.threads?.filter((task) => hasNews(menu.reads, task)).length ?? 0;

  // Thread entries carry their task id inside the key, and threadOfKey gives null for a key that
  // is not one of them. The remaining keys are compared with fixed words, so they must match those
  // that chatMenu hands out.
  const select = (key: string) => {
    haptics.selection();
    const taskId = threadOfKey(key);
    if (taskId !== null) {
      router.push({ pathname: '/task/[taskId]', params: { serverId, agentId, taskId } });
    }
    if (key === 'all') router.push({ pathname: '/server-tasks', params: { serverId, agentId } });
    if (key === 'browser') {
      router.push({ pathname: '/browser/[agentId]', params: { agentId, serverId } });
    }
    if (key === 'info') {
      router.push({ pathname: '/agent-info/[agentId]', params: { agentId, serverId } });
    }
    // The call inside the condition does the toggling; its result is compared just to make a
    // failure felt.
    if (key === 'pin' && toggleAgentPin(agentId, serverId) === 'error') {
      haptics.notification('error');
    }
    // The agent is hidden first and the chat left afterwards, since the user would otherwise stay
    // in the chat of an agent just hidden.
    if (key === 'hide') {
      hideAgent(agentId, serverId);
      haptics.impact('light');
      onBack();
    }
  };

  return (
    <>
      <Header
        back
        onBack={onBack}
        title={name}
        right={
          <IconButton
            glyph={GLYPHS.dotsThree}
            label={
              newsCount > 0
                ? t('mobile.chat.threads.menuAttention', { name, count: newsCount })
                : t('mobile.thread.chat.options')
            }
            tone={newsCount > 0 ? 'accentText' : undefined}
            onPress={() => setOpen(true)}
          />
        }
      />
      <ActionSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={name}
        actions={chatMenu(menu, t)}
        onSelect={select}
      />
    </>
  );
});

const NO_IDS: readonly string[] = [];

/**
 * Collects what chatMenu needs. It takes the agent's two ids and not its name, as nothing here
 * depends on the name.
 */
function useMenuState({ id: agentId, serverId }: Props['agent']) {
  const tasks = useOpenAgentTasks(serverId, agentId);
  const reads = useAgentThreadReads(serverId, agentId);
  const hasThreads = useMobileWorkspaceSelector(({ canUseTasks }) => canUseTasks(serverId));
  const isOnline = useServerPresence(serverId) === 'online';
  // Undefined when the map has no entry for this server; both pin lists then count as empty.
  const preferences = useMobileWorkspaceSelector(({ preferencesByServer }) =>
    preferencesByServer.get(serverId),
  );
  const { pinned = NO_IDS, pinnedChannels = NO_IDS } = preferences ?? {};
  // A null for threads means that tasks cannot be used on this server, which is not the same as an
  // empty list. The browser hook stands before the && so that it runs on each render; behind
  // isOnline it would be skipped while offline and break the order of hooks. Whether the pin can
  // be toggled is judged on pinned agents and channels together.
  return {
    threads: hasThreads ? tasks : null,
    reads,
    hasBrowser: useBrowserView(serverId) && isOnline,
    isPinned: pinned.includes(agentId),
    canTogglePin: canToggleAgentPin([...pinned, ...pinnedChannels], agentId),
  };
}
