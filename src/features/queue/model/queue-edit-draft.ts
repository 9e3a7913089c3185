/*
 * Turns the stored text of a queue edit back into a checked draft, or says which part of it is
 * damaged. The edit itself is checked first, then its added files, then a save that is still
 * pending, because the later checks rely on the ids of the first. A missing list of files becomes
 * an empty one, and a missing save stays missing.
 */
import { isQueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { decodeQueueEditRequest } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { parseJson } from '#/contracts/values/parse-json';
import { copyMembers, isAnything, listOf, recordGuard } from '#/contracts/values/record-guard';
import { isBoolean, isString } from '#/contracts/values/value-guards';
import { isDigest, isSize, isStoredName } from '#/features/outbox/model/persisted-outbox';
import { isQueueEditId } from './queue-edit-files';
import type { QueueEditDraft, QueueSaveRequest, StoredQueueAttachment } from './queue-types';

type Part = 'edit' | 'attachments' | 'pendingSave';

const MESSAGES: Record<Part, string> = {
  edit: 'Could not read the saved queue edit.',
  attachments: 'Could not read the saved edit attachments.',
  pendingSave: 'Could not read the pending queue save.',
};

/** The part of a stored edit that is damaged. */
export class QueueEditDraftError extends Error {
  override readonly name = 'QueueEditDraftError';

  /**
   * The part is kept beside the message, so that a caller can tell the cases apart without reading
   * words.
   */
  constructor(readonly part: Part) {
    super(MESSAGES[part]);
  }
}

/**
 * The last two members are left unknown here: were they checked along with the rest, damage to
 * them would be reported as damage to the whole edit.
 */
type StoredDraft = Pick<
  QueueEditDraft,
  'editId' | 'initialized' | 'delivery' | 'text' | 'keepAttachmentIds'
> & { addedAttachments?: unknown; pendingSave?: unknown };

const isStoredDraft = recordGuard<StoredDraft>(
  {
    editId: isQueueEditId,
    initialized: isBoolean,
    delivery: isQueueDelivery,
    text: isString,
    keepAttachmentIds: listOf(isString),
  },
  { addedAttachments: isAnything, pendingSave: isAnything },
);

const isStoredFile = recordGuard<StoredQueueAttachment>(
  { id: isString, name: isString, mimeType: isString, size: isSize, fileName: isStoredName },
  { sha256: isDigest },
);
/**
 * A list longer than the limit for attachments counts as damaged too.
 */
const areStoredFiles = listOf(isStoredFile, INPUT_LIMITS.attachments);

/**
 * A save is taken only if it belongs to this very edit and message. One with another `editId`
 * would otherwise be sent on behalf of the wrong edit.
 */
function decodePendingSave(value: unknown, editId: string, deliveryId: string): QueueSaveRequest {
  const request = decodeQueueEditRequest(value);
  if (request.action !== 'save' || request.editId !== editId || request.deliveryId !== deliveryId) {
    throw new QueueEditDraftError('pendingSave');
  }
  return request;
}

/** Reads a stored edit; null when there is none. */
export function decodeQueueEditDraft(text: string | null): QueueEditDraft | null {
  if (!text) return null;
  const stored = parseJson(text);
  if (!isStoredDraft(stored)) throw new QueueEditDraftError('edit');
  const { editId, initialized, delivery, keepAttachmentIds } = stored;
  // The default replaces `undefined` alone; a stored null still goes through the check.
  const { addedAttachments = [], pendingSave } = stored;
  if (!areStoredFiles(addedAttachments)) throw new QueueEditDraftError('attachments');
  return {
    editId,
    initialized,
    delivery,
    text: stored.text,
    keepAttachmentIds,
    addedAttachments: addedAttachments.map((file) => copyMembers(file, isStoredFile.keys)),
    ...(pendingSave !== undefined && {
      pendingSave: decodePendingSave(pendingSave, editId, delivery.id),
    }),
  };
}
