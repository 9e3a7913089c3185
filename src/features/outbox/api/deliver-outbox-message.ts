import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import { uploadChatAttachments } from '#/features/files/api/upload-chat-attachments';
import { uploadAgentFile } from '#/features/files/api/upload-chat-file';
import { attachmentUploadSource } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { ChannelHistoryRefreshError } from '#/features/workspace/model/channels/channel-entry';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { requestFate } from '#/shared/lib/request-fate';
import type { OutboxDelivery } from '../model/outbox-queue';
import type { OutboxMessage } from '../model/outbox-types';

/** What a delivery needs of the workspace. */
export type DeliveryWorkspace = Pick<
  WorkspaceValue,
  | 'canRetryMessage'
  | 'serverCapabilities'
  | 'sendRequest'
  | 'uploadAttachment'
  | 'discardAttachment'
  | 'sendMessage'
> & { channelStore: Pick<ChannelStore, 'upload' | 'discard' | 'command'> };

type Target<Kind> = Extract<OutboxMessage['target'], { kind: Kind }>;

type Steps<Result> = {
  upload(file: LocalAttachment, onProgress: (fraction: number) => void): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  /** Whether the server recognises the message when it comes again. */
  isRepeatSafe(): boolean;
  /** Makes the server store the message. */
  store(draftIds: readonly string[], isRepeatSafe: boolean): Promise<Result>;
};

/**
 * Brings a message to its server. The workspace is asked for at each step: while files are on their way,
 * another one may have taken its place.
 */
export function deliverOutboxMessage(
  workspace: () => DeliveryWorkspace,
  message: OutboxMessage,
  delivery: OutboxDelivery,
): Promise<{ messageId: string | null }> {
  const { target } = message;
  return target.kind === 'agent'
    ? deliver(delivery, agentSteps(workspace, message, target, delivery))
    : deliver(delivery, channelSteps(workspace, message, target));
}

async function deliver<Result>(delivery: OutboxDelivery, steps: Steps<Result>): Promise<Result> {
  let isSent = false;
  return uploadChatAttachments(delivery.files, {
    upload: steps.upload,
    discard: steps.discard,
    async send(draftIds) {
      const isRepeatSafe = steps.isRepeatSafe();
      await delivery.beforeStore(isRepeatSafe);
      isSent = true;
      return steps.store(draftIds, isRepeatSafe);
    },
    mayBeStored: (error) => isSent && requestFate(error) === 'unknown',
    signal: delivery.signal,
    progress: delivery.progress,
    fileProgress: delivery.fileProgress,
  });
}

function agentSteps(
  workspace: () => DeliveryWorkspace,
  { clientMessageId, text, replyToMessageId }: OutboxMessage,
  { serverId, agentId }: Target<'agent'>,
  { signal }: OutboxDelivery,
): Steps<{ messageId: string }> {
  return {
    upload: (file, onProgress) =>
      uploadAgentFile(workspace, { agentId, serverId }, file, { onProgress, signal }),
    discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
    isRepeatSafe: () => workspace().canRetryMessage(serverId),
    async store(draftIds, isRepeatSafe) {
      const id = isRepeatSafe ? clientMessageId : undefined;
      const { sendMessage } = workspace();
      const messageId = await sendMessage(agentId, text, draftIds, replyToMessageId, serverId, id);
      return { messageId };
    },
  };
}

function channelSteps(
  workspace: () => DeliveryWorkspace,
  { clientMessageId, text, replyToMessageId }: OutboxMessage,
  { serverId, channelId, recipientAgentId }: Target<'channel'>,
): Steps<{ messageId: null }> {
  return {
    async upload(file, onProgress) {
      const source = await attachmentUploadSource(file);
      return workspace().channelStore.upload(serverId, source, onProgress);
    },
    discard: (draftId) => workspace().channelStore.discard(serverId, draftId),
    isRepeatSafe: () => true,
    async store(draftIds) {
      const command: ChannelCommand = {
        type: 'send',
        operationId: clientMessageId,
        channelId,
        text,
        recipientAgentId,
        replyToMessageId,
        attachmentDraftIds: [...draftIds],
      };
      try {
        await workspace().channelStore.command(serverId, command, { waitForRefresh: true });
      } catch (error) {
        // The message is there, only the channel could not be read again.
        if (!(error instanceof ChannelHistoryRefreshError)) throw error;
      }
      return { messageId: null };
    },
  };
}
