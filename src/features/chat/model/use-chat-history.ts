import { useIsFocused } from 'expo-router';
import { useLayoutEffect, useRef, useState } from 'react';
import { useConversation } from '#/features/workspace/model/conversations/use-conversation';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppForeground } from '#/shared/lib/app-foreground';
import type { ChatHistoryState } from './chat-types';
import { holds } from './use-wanted-message';

/** A message that the chat was opened for, until it has been shown. */
type FocusTarget = {
  messageId: string;
  /** The conversation holds its page. */
  isLoaded: boolean;
};

const targetOf = (messageId: string | null): FocusTarget | null =>
  messageId ? { messageId, isLoaded: false } : null;

export type ChatHistory = {
  conversation: ConversationWindow | undefined;
  state: ChatHistoryState;
  hasFailed: boolean;
  isOnline: boolean;
  /** The server can't be reached, and the phone has looked for what it has saved. */
  isAway: boolean;
  load(): void;
  /** Joins the latest messages when the chat shows an older part. */
  loadLatest(): Promise<void>;
  /** A message to show, once it is held. */
  focusMessageId: string | null;
  /** The message was shown, or can't be. */
  endFocus(): void;
};

/** Keeps the conversation with an agent loaded while its chat is open, and finds the wanted message in it. */
export function useChatHistory(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  wantedMessageId: string | null,
): ChatHistory {
  const actions = useMobileWorkspaceActions();
  const conversation = useConversation(serverId, agentId);
  const server = useServer(serverId);
  const isOnline = showsOnline(server);
  const [hasFailed, setFailed] = useState(false);
  const [focus, setFocus] = useState(() => targetOf(wantedMessageId));
  const [lastWantedId, setLastWantedId] = useState(wantedMessageId);
  if (wantedMessageId !== lastWantedId) {
    // A link leads to another message of the chat that is open already.
    setLastWantedId(wantedMessageId);
    setFocus(targetOf(wantedMessageId));
  }
  const [hasLooked, setHasLooked] = useState(false);
  const latestLoad = useRef<object>(null);

  /** Gives false when the message is not to be had. */
  async function loadAround(messageId: string): Promise<boolean> {
    const store = actions.conversationStore(serverId);
    return (
      holds(store.get(agentId), messageId) ||
      actions.loadConversationAround(agentId, messageId, serverId)
    );
  }

  async function loadFromServer(isLatest: () => boolean): Promise<void> {
    const store = actions.conversationStore(serverId);
    const messageId = focus && !focus.isLoaded ? focus.messageId : null;
    if (messageId !== null) {
      const isFound = await loadAround(messageId);
      if (isLatest()) setFocus(isFound ? { messageId, isLoaded: true } : null);
      if (!isFound) {
        await actions.loadLatestMessages(agentId, serverId);
        return;
      }
      if (store.get(agentId)?.detached) return;
    }
    if (!store.isUpToDate(agentId)) await actions.loadConversation(agentId, serverId);
  }

  function load(): void {
    const store = actions.conversationStore(serverId);
    const run = {};
    latestLoad.current = run;
    const isLatest = () => latestLoad.current === run;
    setFailed(false);
    if (isOnline) {
      loadFromServer(isLatest).catch(() => {
        if (!isLatest()) return;
        setFailed(true);
        setFocus(null);
      });
    } else if (!store.get(agentId)) {
      // For what the phone has saved: the server itself can't answer yet.
      actions.loadConversation(agentId, serverId).catch(() => {});
    }
    // What was saved is there already, and belongs into the first picture. Online, that would only draw the chat again.
    if (!isOnline) setHasLooked(true);
  }
  const loadNow = useLatestCallback(load);

  const isFocused = useIsFocused();
  const isForeground = useAppForeground();
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back wants to see the latest.
  useLayoutEffect(() => {
    if (isForeground) loadNow();
    return () => {
      latestLoad.current = null;
    };
  }, [agentId, serverId, wantedMessageId, isOnline, isFocused, isForeground]);

  const isHeld = focus !== null && holds(conversation, focus.messageId);
  const isSought = focus !== null && !isHeld && isOnline;
  const isConnecting = !isOnline && server?.initialConnectionPending === true;
  const waits = isConnecting ? 'connecting' : 'waiting';
  const missing = hasFailed ? 'error' : 'loading';
  return {
    conversation,
    // The latest messages would only flash up before the one that the user wants to see.
    state: conversation && !isSought ? 'ready' : isOnline ? missing : waits,
    hasFailed,
    isOnline,
    isAway: hasLooked && !isOnline && !isConnecting,
    load,
    loadLatest: () => actions.loadLatestMessages(agentId, serverId),
    focusMessageId: isHeld ? focus.messageId : null,
    endFocus: () => setFocus(null),
  };
}
