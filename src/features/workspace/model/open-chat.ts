import { create } from 'zustand';

/** The chat in front of the user. Agents have their id within their server only. */
export type OpenChat = { serverId: string; agentId: string };

let openChat: OpenChat | null = null;

/** The chat screen tells itself when it comes into focus, and null when it loses it. */
export function setOpenChat(chat: OpenChat | null): void {
  openChat = chat;
}

export const currentOpenChat = (): OpenChat | null => openChat;

type OpenedChat = {
  /** The chat that was opened last, until it has its place among the recent ones. */
  chat: OpenChat | null;
  /** The same chat for good: another object each time that one is opened. */
  latest: OpenChat | null;
};

export const useOpenedChat = create<OpenedChat>()(() => ({ chat: null, latest: null }));

export const noteChatOpened = (chat: OpenChat): void =>
  useOpenedChat.setState({ chat, latest: chat });
