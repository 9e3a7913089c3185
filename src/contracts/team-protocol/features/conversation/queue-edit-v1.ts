import { INPUT_LIMITS } from '../../../values/input-limits';
import { listOf } from '../../../values/record-guard';
import { requestPath } from '../../../values/request-path';
import { isBoundedString, isDynamicRecord, isIdentifier } from '../../../values/value-guards';

export const TEAM_QUEUE_EDIT_CAPABILITY = 'queue-edit-v1';

type QueueEditStep =
  | { action: 'begin' | 'cancel' }
  | { action: 'retain-attachments'; attachmentDraftIds: string[] }
  | {
      action: 'save';
      text: string;
      /** Of the attachments that the message has, those that stay. */
      keepAttachmentIds: string[];
      attachmentDraftIds: string[];
    };

/** One step in editing a message that waits in an agent's queue. All steps of an edit share its id. */
export type QueueEditRequest = { deliveryId: string; editId: string } & QueueEditStep;

const QUEUE_EDIT_PATH = /^\/v1\/agents\/[^/]+\/queue\/edit$/;

export function isQueueEditRoute(method: string, path: string): boolean {
  return method === 'POST' && QUEUE_EDIT_PATH.test(requestPath(path));
}

const isFileList = listOf(isIdentifier, INPUT_LIMITS.attachments);

export function decodeQueueEditRequest(body: unknown): QueueEditRequest {
  if (isDynamicRecord(body) && isIdentifier(body.deliveryId) && isIdentifier(body.editId)) {
    const { action, deliveryId, editId, text, keepAttachmentIds, attachmentDraftIds } = body;
    if (action === 'begin' || action === 'cancel') return { action, deliveryId, editId };
    if (action === 'retain-attachments' && isFileList(attachmentDraftIds)) {
      return { action, deliveryId, editId, attachmentDraftIds };
    }
    if (
      action === 'save' &&
      isBoundedString(text, INPUT_LIMITS.messageText) &&
      isFileList(keepAttachmentIds) &&
      isFileList(attachmentDraftIds) &&
      keepAttachmentIds.length + attachmentDraftIds.length <= INPUT_LIMITS.attachments
    ) {
      return { action, deliveryId, editId, text, keepAttachmentIds, attachmentDraftIds };
    }
  }
  throw new Error('Invalid queue edit request.');
}

const REJECTED = 'Queue edit rejected: ';

/** The host no longer lets the message be edited. */
export class QueueEditRejectedError extends Error {
  override readonly name = 'QueueEditRejectedError';

  constructor(reason: string) {
    super(`${REJECTED}${reason}`);
  }
}

/** By the message: the error may have been wrapped on its way. */
export function isQueueEditRejected(error: unknown): boolean {
  return error instanceof Error && error.message.includes(REJECTED);
}
