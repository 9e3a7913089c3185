/*
 * Offers what a screen can do with conversations on a server: search messages and files, read and
 * change an agent's queue, react to a message and download attachments. Each action builds a
 * route, sends it through the context's `request` and names the decoder for the answer. The
 * actions do not ask whether the server has the feature; `conversationChecks` answers that
 * separately, and callers need to ask it first. Downloads alone keep state between calls, as one
 * chain of promises for each server in `attachmentDownloads`.
 */
import type { AttachmentSupport } from '#/contracts/conversation/attachment-file-types';
import { isQueueSnapshot, type QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import {
  TEAM_EML_ATTACHMENTS_CAPABILITY,
  TEAM_MEDIA_ATTACHMENTS_CAPABILITY,
  TEAM_MP4_ATTACHMENTS_CAPABILITY,
  TEAM_ZIP_ATTACHMENTS_CAPABILITY,
} from '#/contracts/team-protocol/features/capabilities';
import {
  CONVERSATION_FILE_SEARCH_CAPABILITY,
  CONVERSATION_FILE_SEARCH_ROUTES,
  type ConversationFileSearchPage,
  decodeConversationFileSearchResponse,
} from '#/contracts/team-protocol/features/conversation/conversation-file-search-v1';
import { TEAM_MESSAGE_CLIENT_ID_CAPABILITY } from '#/contracts/team-protocol/features/conversation/message-client-id-v1';
import {
  type QueueEditRequest,
  TEAM_QUEUE_EDIT_CAPABILITY,
} from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { DownloadedFile } from '#/team-client/files/cache-file-sink';
import { decodeConversationSearchPage } from '#/team-client/requests/conversation-pages';
import { queueFromHost, withoutPreview } from '../model/conversations/host-messages';
import type { HostRequestContext } from '../model/workspace-types';
import { featureCheck } from './capability-gates';
import { downloadFile } from './download-file';

const { agent, attachment, messages } = TEAM_API_ROUTES;

const SEARCH_PAGE_SIZE = 50;

/**
 * Ties each action to the body it needs, so that 'steer' without an `expectedTurnId` does not
 * compile.
 */
type QueueChange =
  | [action: 'cancel', change: { deliveryId: string }]
  | [action: 'steer', change: { deliveryId: string; expectedTurnId: string }]
  | [action: 'reorder', change: { deliveryIds: readonly string[] }];

/**
 * `changeQueue` looks up its route here by the action, so an action added to `QueueChange` needs
 * an entry too.
 */
const CHANGE_ROUTES = {
  cancel: agent.queueCancel,
  steer: agent.queueSteer,
  reorder: agent.queueReorder,
};

/**
 * Refuses an answer that is no queue and also one that belongs to another agent. If 'a' was asked
 * for and the queue names 'b', it throws `message`, so the caller cannot show one agent's queue
 * under another.
 */
const queueDecoder =
  (agentId: string, message: string) =>
  (answer: unknown): QueueSnapshot => {
    if (!isQueueSnapshot(answer) || answer.agentId !== agentId) throw new Error(message);
    return queueFromHost(answer);
  };

/**
 * Replaces only the attachment of each result, by way of `withoutPreview`; the other fields and
 * the cursor stay as decoded.
 */
function decodeFoundFiles(answer: unknown): ConversationFileSearchPage {
  const { results, nextCursor } = decodeConversationFileSearchResponse(answer);
  const files = results.map((result) => ({
    ...result,
    attachment: withoutPreview(result.attachment),
  }));
  return { results: files, nextCursor };
}

const isEmptyAnswer = (answer: unknown) =>
  isDynamicRecord(answer) && Object.keys(answer).length === 0;

export function conversationChecks(context: HostRequestContext) {
  // `has` takes the capability now and the server id later, so the first three members below are
  // functions that still wait for a server.
  const has = featureCheck(context);
  return {
    canSearchFiles: has(CONVERSATION_FILE_SEARCH_CAPABILITY),
    canEditQueue: has(TEAM_QUEUE_EDIT_CAPABILITY),
    /** A message that may have arrived can be sent again: the server tells by its id. */
    canRetryMessage: has(TEAM_MESSAGE_CLIENT_ID_CAPABILITY),
    // Each kind of file has a capability of its own, since a server may take one kind and not
    // another.
    attachmentSupport: (serverId: string): AttachmentSupport => ({
      eml: has(TEAM_EML_ATTACHMENTS_CAPABILITY)(serverId),
      media: has(TEAM_MEDIA_ATTACHMENTS_CAPABILITY)(serverId),
      zip: has(TEAM_ZIP_ATTACHMENTS_CAPABILITY)(serverId),
      mp4: has(TEAM_MP4_ATTACHMENTS_CAPABILITY)(serverId),
    }),
  };
}

export function createConversationActions({ request, attachmentDownloads }: HostRequestContext) {
  /** The first step of an edit gives the queue; servers may answer the others with nothing. */
  function editQueue(
    agentId: string,
    serverId: string,
    edit: QueueEditRequest & { action: 'begin' },
  ): Promise<QueueSnapshot>;
  // For a step not known to be 'begin', the caller has to be ready for null.
  function editQueue(
    agentId: string,
    serverId: string,
    edit: QueueEditRequest,
  ): Promise<QueueSnapshot | null>;
  async function editQueue(agentId: string, serverId: string, edit: QueueEditRequest) {
    const decodeQueue = queueDecoder(agentId, 'The host returned an invalid queue edit.');
    // An empty record means null only after the first step. In answer to 'begin', `{}` goes on to
    // the queue decoder and throws there, as it names no agent. That is what lets the first
    // signature promise a queue without null.
    const decode = (answer: unknown) =>
      edit.action !== 'begin' && isEmptyAnswer(answer) ? null : decodeQueue(answer);
    return request('POST', agent.queueEdit(agentId), decode, edit, serverId);
  }

  return {
    async searchMessages(query: string, serverId: string, cursor?: string | null) {
      // Spreading a missing, null or empty cursor adds no field. A search for 'tea' ends in
      // `?q=tea&limit=50`, and with the cursor 'c2' in `?q=tea&limit=50&cursor=c2`.
      const page = { limit: String(SEARCH_PAGE_SIZE), ...(cursor && { cursor }) };
      const search = new URLSearchParams({ q: query, ...page });
      const route = `${messages.search}?${search}`;
      return request('GET', route, decodeConversationSearchPage, undefined, serverId);
    },
    /** For servers of which `canSearchFiles` is true. */
    async searchFiles(
      query: string,
      serverId: string,
      cursor?: string | null,
    ): Promise<ConversationFileSearchPage> {
      // No file has so long a name, and the request takes no longer text: somebody looks for a whole message.
      if (query.length > INPUT_LIMITS.attachmentName) return { results: [], nextCursor: null };
      // Here the cursor is part of the body in any case: a missing or empty one is sent as null,
      // unlike in the message search, which leaves it out.
      const body = { query, cursor: cursor || null, limit: SEARCH_PAGE_SIZE };
      const route = CONVERSATION_FILE_SEARCH_ROUTES.search;
      return request('POST', route, decodeFoundFiles, body, serverId);
    },

    loadQueue: async (agentId: string, serverId: string) =>
      request(
        'GET',
        agent.queue(agentId),
        queueDecoder(agentId, 'The host returned an invalid queue.'),
        undefined,
        serverId,
      ),
    editQueue,
    // The answer is not read, so the promise tells that the request went through but brings no new
    // queue.
    changeQueue: async (
      agentId: string,
      serverId: string,
      ...[action, change]: QueueChange
    ): Promise<void> =>
      request('POST', CHANGE_ROUTES[action](agentId), ignoreResponse, change, serverId),

    // Only sends the reaction. No store is changed here, so the caller cannot count on seeing it
    // once the promise resolves.
    setMessageReaction: async (
      agentId: string,
      serverId: string,
      messageId: string,
      emoji: string | null,
    ) => request('POST', agent.reactions(agentId), ignoreResponse, { messageId, emoji }, serverId),

    /** One after another from each server, as files are large and its link is shared. */
    downloadAttachment(serverId: string, attachmentId: string): Promise<DownloadedFile> {
      // The promise kept for a server never rejects, see below, so `then` with one function is
      // enough to wait for it.
      const earlier = attachmentDownloads.get(serverId) ?? Promise.resolve();
      const download = earlier.then(() =>
        downloadFile(request, 'GET', attachment(attachmentId), undefined, serverId),
      );
      // Keeps the end of this download whether it worked or failed; otherwise one failure would
      // fail all later downloads from the server. It is set before anything is awaited, so of two
      // calls made in a row the second waits for the first. The caller gets `download` itself, and
      // with it the error.
      attachmentDownloads.set(serverId, download.then(ignoreResponse, ignoreResponse));
      return download;
    },
  };
}
