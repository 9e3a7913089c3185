import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import { uploadChatAttachments } from '#/features/files/api/upload-chat-attachments';
import { uploadAgentFile } from '#/features/files/api/upload-chat-file';
import { attachmentUploadSource } from '#/features/files/model/composer-files';
import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { hasTimedOut } from '#/features/workspace/api/send-team-request';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { ChannelHistoryRefreshError } from '#/features/workspace/model/channels/channel-entry';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { requestFate } from '#/shared/lib/request-fate';
import type { OutboxDelivery } from '../model/outbox-queue';
import type { OutboxMessage } from '../model/outbox-types';
import { untilAnswered } from './until-answered';

/** What a delivery needs of the workspace. */
export type DeliveryWorkspace = Pick<
  WorkspaceValue,
  | 'canRetryMessage'
  | 'serverCapabilities'
  | 'sendRequest'
  | 'uploadAttachment'
  | 'discardAttachment'
  | 'sendMessage'
  | 'startAgentTask'
  | 'sendAgentTaskMessage'
> & { channelStore: Pick<ChannelStore, 'upload' | 'discard' | 'command'> };

type Target<Kind> = Extract<OutboxMessage['target'], { kind: Kind }>;

type Steps<Result> = {
  upload(file: LocalAttachment, onProgress: (fraction: number) => void): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  /** Whether the server recognises the message when it comes again. */
  isRepeatSafe(): boolean;
  /** Makes the server store the message. After `onTaken` it is not called again, however long the rest takes. */
  store(draftIds: readonly string[], isRepeatSafe: boolean, onTaken: () => void): Promise<Result>;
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
  switch (target.kind) {
    case 'agent':
      return deliver(delivery, agentSteps(workspace, message, target, delivery));
    case 'channel':
      return deliver(delivery, channelSteps(workspace, message, target));
    case 'thread':
      return deliver(delivery, threadSteps(workspace, message, target, delivery));
  }
}

async function deliver<Result>(delivery: OutboxDelivery, steps: Steps<Result>): Promise<Result> {
  let isSent = false;
  return uploadChatAttachments(delivery.files, {
    upload: (file, onProgress) =>
      steps.upload(file, onProgress).catch((error) => {
        // Its answer may have got lost, and the file may be there twice.
        if (!hasTimedOut(error) || delivery.signal.aborted) throw error;
        return steps.upload(file, onProgress);
      }),
    discard: steps.discard,
    async send(draftIds) {
      const isRepeatSafe = steps.isRepeatSafe();
      await delivery.beforeStore(isRepeatSafe);
      isSent = true;
      let isTaken = false;
      const onTaken = () => {
        isTaken = true;
      };
      return untilAnswered(
        () => steps.store(draftIds, isRepeatSafe, onTaken),
        () => !isTaken && isRepeatSafe && delivery.isOnline(),
      );
    },
    mayBeStored: (error) => isSent && requestFate(error) === 'unknown',
    signal: delivery.signal,
    progress: delivery.progress,
    fileProgress: delivery.fileProgress,
  });
}

/** The same for the chat with an agent and for its threads. */
function stepsToAgent(
  workspace: () => DeliveryWorkspace,
  { serverId, agentId }: Target<'agent' | 'thread'>,
  { signal }: OutboxDelivery,
): Omit<Steps<unknown>, 'store'> {
  return {
    upload: (file, onProgress) =>
      uploadAgentFile(workspace, { agentId, serverId }, file, { onProgress, signal }),
    discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
    isRepeatSafe: () => workspace().canRetryMessage(serverId),
  };
}

function agentSteps(
  workspace: () => DeliveryWorkspace,
  { clientMessageId, text, replyToMessageId }: OutboxMessage,
  target: Target<'agent'>,
  delivery: OutboxDelivery,
): Steps<{ messageId: string }> {
  const { serverId, agentId } = target;
  return {
    ...stepsToAgent(workspace, target, delivery),
    async store(draftIds, isRepeatSafe) {
      const id = isRepeatSafe ? clientMessageId : undefined;
      const { sendMessage } = workspace();
      const messageId = await sendMessage(agentId, text, draftIds, replyToMessageId, serverId, id);
      return { messageId };
    },
  };
}

function threadSteps(
  workspace: () => DeliveryWorkspace,
  { clientMessageId, text }: OutboxMessage,
  target: Target<'thread'>,
  delivery: OutboxDelivery,
): Steps<{ messageId: string }> {
  const { serverId, agentId, taskId } = target;
  return {
    ...stepsToAgent(workspace, target, delivery),
    async store(draftIds) {
      const { startAgentTask, sendAgentTaskMessage } = workspace();
      const message = {
        agentId,
        text: text.trim(),
        attachmentDraftIds: [...draftIds],
        clientMessageId,
      };
      if (taskId !== null) {
        const receipt = await sendAgentTaskMessage({ ...message, taskId }, serverId);
        // The rows of the thread have the id of the delivery.
        const own = receipt.deliveries.find(({ recipientAgentId }) => recipientAgentId === agentId);
        return { messageId: own?.id ?? receipt.messageId };
      }
      // What the server makes of the first message is the thread.
      const { id } = await startAgentTask(message, serverId);
      return { messageId: id };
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
    async store(draftIds, _isRepeatSafe, onTaken) {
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
        // Sent again, it would also have the channel read anew: on a slow connection, without end.
        const options = { waitForRefresh: true, onTaken };
        await workspace().channelStore.command(serverId, command, options);
      } catch (error) {
        // The message is there, only the channel could not be read again.
        if (!(error instanceof ChannelHistoryRefreshError)) throw error;
      }
      return { messageId: null };
    },
  };
}
