import { createStore, type StoreApi } from 'zustand/vanilla';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';
import { type AttachmentOwner, createChatAttachments } from './chat-attachments';
import type { ComposerDraft } from './composer-types';

/** What stands in the composer of one conversation. Its screens come and go. */
export type KeptComposer = {
  draft: ComposerDraft;
  reply: StoreApi<{ target: ChatMessageRow | null }>;
  /** The rules of the screen that was drawn last. */
  fileOwner: { current: AttachmentOwner };
  files: ReturnType<typeof createChatAttachments>;
};

/** A conversation of a server: the chat with an agent, one of its threads, or a channel. */
export type ComposerPlace = { serverId: string } & (
  | { agentId: string; taskId?: string }
  | { channelId: string }
);

/** For as long as the app runs: who looks something up finds again what they were writing. */
const composers = new Map<string, KeptComposer>();

function createComposer(): KeptComposer {
  const fileOwner: KeptComposer['fileOwner'] = {
    current: { rules: () => ({ byteLimit: MOBILE_ATTACHMENT_BYTES }) },
  };
  return {
    draft: createStore(() => ({ text: '' })),
    reply: createStore(() => ({ target: null })),
    fileOwner,
    files: createChatAttachments([], () => fileOwner.current),
  };
}

export function keptComposer(place: ComposerPlace): KeptComposer {
  const key = JSON.stringify(
    'channelId' in place
      ? [place.serverId, 'channel', place.channelId]
      : [place.serverId, 'agent', place.agentId, place.taskId],
  );
  const known = composers.get(key);
  if (known) return known;
  const composer = createComposer();
  composers.set(key, composer);
  return composer;
}

/** Whether the user has begun a message anywhere. A restart of the app would lose it. */
export const isAnythingBegun = (): boolean =>
  [...composers.values()].some(
    ({ draft, files }) =>
      draft.getState().text.trim() !== '' || files.store.getState().items.length > 0,
  );

/** Nobody else may read what an account has not sent. */
export function forgetComposers(): void {
  for (const { files } of composers.values()) files.close();
  composers.clear();
}
