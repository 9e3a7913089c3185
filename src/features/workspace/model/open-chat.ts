import { create } from 'zustand';

/** The chat in front of the user. Agents have their id within their server only. */
export type OpenChat = { serverId: string; agentId: string };

let openChat: OpenChat | null = null;

/** The chat screen tells itself when it comes into focus, and null when it loses it. */
export function setOpenChat(chat: OpenChat | null): void {
  openChat = chat;
}

export const currentOpenChat = (): OpenChat | null => openChat;

/** The chat that was opened last: another object each time that one is opened. */
export const useOpenedChat = create<{ chat: OpenChat | null }>()(() => ({ chat: null }));

export const noteChatOpened = (chat: OpenChat): void => useOpenedChat.setState({ chat });
