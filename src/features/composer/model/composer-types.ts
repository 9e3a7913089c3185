import type { StoreApi } from 'zustand';
import type { AgentMentionSkill } from '#/features/agents/model/use-agent-mention-skills';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import type { ComposerVoice } from '#/features/voice/model/composer-voice';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { PickedFile } from '#/platform/picked-file';

// Types alone: what composer, footer, files and queue hand each other. None of them knows the agent's chat.

/** A file in a composer. Its id begins with "mobile-draft-attachment-". */
export type ComposerAttachment = LocalAttachment;

/** The files of one composer. Its operations stay the same and act on the latest list. */
export type ChatAttachments = {
  items: readonly ComposerAttachment[];
  preparing: boolean;
  choosePhotos(): Promise<void>;
  chooseFiles(): Promise<void>;
  /** False once the user has been told that the camera may not be used. */
  requestCamera(): Promise<boolean>;
  addPhoto(uri: string): Promise<void>;
  replace(id: string): Promise<void>;
  remove(id: string): void;
  /** Takes back the files of an unsent message. Gives what takes them out again. */
  restore(files: readonly LocalAttachment[]): () => void;
  /** A long text becomes a file, a short one goes to `insert`. */
  pasteText(text: string, insert: (text: string) => void): Promise<void> | undefined;
  addShared(
    text: string,
    files: readonly PickedFile[],
    insert: (text: string) => void,
  ): Promise<void>;
  clear(): void;
};

/** What is being written. A store: a letter that is typed has to draw next to nothing. */
export type ComposerDraft = StoreApi<{ text: string }>;

/**
 * Where a message is written. Its text travels as a draft in the wire form, in which mentions and quotes are
 * references; the composer shows it as people read it. Whoever shows the composer owns that text and clears it.
 */
export type ChatComposerProps = {
  /** For the labels. */
  agentName: string;
  placeholder?: string;
  mentionAgents: readonly WorkspaceAgent[];
  mentionSkills?: readonly AgentMentionSkill[];
  /** What the phone takes of the screen below the composer. */
  bottomInset: number;
  /** Nothing can be written or sent now. */
  disabled: boolean;
  /** Nobody can be told anything for the moment: the user can go on writing. */
  sendingWaits?: boolean;
  draft: ComposerDraft;
  /** Puts the text into the draft. */
  onChangeDraft(text: string): void;
  /** Gets the draft as it is, with the last letter typed. */
  onSend(draft: string): void;
  /** Only while there is a turn that can be stopped. */
  onStop?: () => void;
  stopping?: boolean;
  /** Without it, the composer takes text alone. */
  attachments?: ChatAttachments;
  /** Raise it when the same text may be sent again, after each send that was refused or has failed. */
  sendRetryVersion: number;
  replyTarget?: Pick<ChatMessageRow, 'body'> | null;
  onCancelReply(): void;
  /** Each of these three calls for the keyboard when it is raised: with a new reply, by the chat, by another screen. */
  replyFocusVersion: number;
  focusVersion?: number;
  handoffFocusVersion?: number;
  /** While it is open, it stands in place of all the rest. What was being written is there again afterwards. */
  voice?: ComposerVoice;
};

/** What can be done with the text of a selected message. */
export type ChatSelection = {
  canSend: boolean;
  onAction(instruction: string): void;
  onEnd(): void;
};
