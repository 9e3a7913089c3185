import { createStore, type StoreApi } from 'zustand/vanilla';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { drafts } from '#/features/workspace/model/caches/draft-cache';
import { joinLines } from '#/shared/lib/join-lines';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';
import { type AttachmentOwner, createChatAttachments } from './chat-attachments';
import type { ComposerDraft } from './composer-types';

/** What stands in the composer of one conversation. Its screens come and go. */
export type KeptComposer = {
  draft: ComposerDraft;
  /** The part of the text that is nowhere else: unsent messages stand here, too, and the outbox has those. */
  ownText: { current: (text: string) => string };
  /**
   * Runs what brings a text to somebody without the outbox, as an answer. Should the app end meanwhile, the text stands
   * in the composer again.
   */
  keepDuring<Result>(text: string, work: () => Promise<Result>): Promise<Result>;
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

/** Who looks something up finds again what they were writing. Of that, only the text outlasts the app. */
const composers = new Map<string, KeptComposer>();

function createComposer(key: string): KeptComposer {
  const fileOwner: KeptComposer['fileOwner'] = {
    current: { rules: () => ({ byteLimit: MOBILE_ATTACHMENT_BYTES }) },
  };
  const draft: ComposerDraft = createStore(() => ({ text: drafts.read(key) }));
  const ownText: KeptComposer['ownText'] = { current: (text) => text };
  const onTheirWay = new Set<{ text: string }>();
  const keep = () => {
    // The next account may write in the same place by now.
    if (composers.get(key)?.draft !== draft) return;
    drafts.changed(key, () => {
      const texts = Array.from(onTheirWay, ({ text }) => text);
      return joinLines(...texts, ownText.current(draft.getState().text));
    });
  };
  draft.subscribe(({ text }) => {
    keep();
    // What has just been sent must not come back.
    if (text === '') drafts.flush();
  });
  return {
    draft,
    ownText,
    async keepDuring(text, work) {
      const leaving = { text };
      onTheirWay.add(leaving);
      keep();
      try {
        return await work();
      } finally {
        onTheirWay.delete(leaving);
        keep();
        drafts.flush();
      }
    },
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
  const composer = createComposer(key);
  composers.set(key, composer);
  return composer;
}

/** Whether an unsent message has files anywhere. A restart of the app would lose them. */
export const hasUnsentFiles = (): boolean =>
  [...composers.values()].some(({ files }) => files.store.getState().items.length > 0);

/** Nobody else may read what an account has not sent. */
export function forgetComposers(): void {
  for (const { files } of composers.values()) files.close();
  composers.clear();
}
