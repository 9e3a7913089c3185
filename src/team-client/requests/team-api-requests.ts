/*
 * Describes the calls a client can make to one host, as plain tuples of method, route, decoder,
 * body and upload. The builders in the object at the end send nothing; `teamRequests` turns them
 * into the exported functions. Most builders go through `post`, and the two that carry a thread
 * message share `threadMessage`, which picks the route by whether files are attached. A host's
 * answer is `unknown` until the decoder in the tuple has accepted it, so each call names one, or
 * `ignoreResponse` where the answer has no use.
 */
import {
  type AgentTaskReadState,
  isAgentTask,
  isAgentTaskReadState,
  isAgentTasksSnapshot,
} from '#/contracts/agents/agent-tasks';
import {
  BROWSER_SECRET_RESPONSE_PATH,
  type BrowserSecretResponse,
  remoteBrowserSecretResponse,
} from '#/contracts/agents/browser-takeover';
import { type AttachmentSummary, isAttachmentSummary } from '#/contracts/conversation/attachments';
import { isConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import { isQueuedMessageReceipt } from '#/contracts/conversation/queue-deliveries';
import {
  type ApplyInstanceTransferInput,
  decodeRemoteInstanceTransferPreview,
  decodeRemoteInstanceTransferResult,
  decodeRemoteInstanceTransferSummary,
  type ExportInstanceInput,
} from '#/contracts/hosts/instance-transfer';
import {
  type ApplyAgentImportInput,
  decodeRemoteAgentImportPreview,
  decodeRemoteAgentImportResult,
} from '#/contracts/marketplace/agent-import';
import { decodeInstalledSkills } from '#/contracts/marketplace/skills';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import {
  AGENT_THREAD_BRANCHES_ROUTES,
  isAgentThreadBranchLinks,
} from '#/contracts/team-protocol/features/agents/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_ROUTES } from '#/contracts/team-protocol/features/agents/agent-thread-files-v1';
import { AGENT_THREAD_READS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-thread-reads-v1';
import { AGENT_THREADS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-threads-v1';
import { CONTEXT_RESET_ROUTES } from '#/contracts/team-protocol/features/agents/context-reset-v1';
import { BROWSER_SECRET_VAULT_ROUTES } from '#/contracts/team-protocol/features/browser/browser-secret-vault-v1';
import {
  INSTANCE_TRANSFER_REMOTE_BYTES,
  INSTANCE_TRANSFER_ROUTES,
} from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import {
  AGENT_IMPORT_ROUTES,
  AGENT_IMPORT_UPLOAD_BYTES,
} from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { type Decoder, guardedDecoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import { listOf, recordGuard } from '#/contracts/values/record-guard';
import { isString, type RequestId } from '#/contracts/values/value-guards';
import type { FileSource, RemoteFileUpload } from '../peer/remote-peer-types';
import { type TeamCall, teamRequests } from './request-types';

/**
 * The members of `agent` build a path from the agent ID, so calls on them leave the ID out of the
 * body. The feature routes used further down are fixed strings, and their calls carry `agentId` in
 * the body.
 */
const { agent, respond } = TEAM_API_ROUTES;

/**
 * Both forms have a `name` and a `mimeType`, which `uploadAttachmentDraft` reads without asking
 * which form it got.
 */
type Upload = FileSource | RemoteFileUpload;
/**
 * On the wire the two parts separate: `agentId` goes into the path and `deliveryId` into the body.
 */
type QueuedMessage = { agentId: string; deliveryId: string };
type SteeredMessage = QueuedMessage & { expectedTurnId: string };
/**
 * Both lists are required, so an edit that leaves no files has to pass two empty arrays.
 */
type EditedMessage = QueuedMessage & {
  text: string;
  keepAttachmentIds: string[];
  attachmentDraftIds: string[];
};

export type AgentThread = { agentId: string; taskId: string };
type ReadThread = AgentThread & { throughMessageId: string };

export type ThreadMessage = {
  text: string;
  attachmentDraftIds?: string[];
  /** Lets the message be sent again without arriving twice. */
  clientMessageId?: string;
};

type BranchAgentThreadInput = {
  agentId: string;
  /** Null for the agent's main conversation. */
  taskId: string | null;
  messageId: string;
  requestId: string;
};

/**
 * A type guard only answers yes or no. `guardedDecoder` makes it a `Decoder`, the form that a
 * `TeamCall` needs.
 */
const decodeTasks = guardedDecoder(isAgentTasksSnapshot, 'agent tasks response');
const decodeTask = guardedDecoder(isAgentTask, 'agent task response');
const decodeTaskConversation = guardedDecoder(isConversationSnapshot, 'task conversation response');
const decodeReceipt = guardedDecoder(isQueuedMessageReceipt, 'task message receipt');
const decodeRead = guardedDecoder(isAgentTaskReadState, 'thread read state');
/**
 * The host wraps the list in an object with a `reads` member. The whole object is checked here,
 * and `listAgentThreadReads` then takes the list out.
 */
const decodeReads = guardedDecoder(
  recordGuard<{ reads: AgentTaskReadState[] }>({ reads: listOf(isAgentTaskReadState) }),
  'thread read states',
);
const decodeBranches = guardedDecoder(isAgentThreadBranchLinks, 'thread branches');
/**
 * A downloaded archive looks like a remote upload without `maxBytes`. That limit is the client's
 * own and is added when a file is staged, so it is not expected from the host.
 */
const decodeArchive = guardedDecoder(
  recordGuard<Omit<RemoteFileUpload, 'maxBytes'>>({
    name: isString,
    mimeType: isString,
    base64: isString,
  }),
  'transfer file',
);

/**
 * Throws on a bad answer instead of returning null, so a caller never gets a half-checked
 * attachment.
 */
function decodeAttachment(value: unknown): AttachmentSummary {
  if (!isAttachmentSummary(value)) throw new Error('The host returned an invalid attachment.');
  return value;
}

/**
 * The tuple has five places whatever is passed: a body or upload that was left out is `undefined`.
 * A call that uploads a file must therefore pass `undefined` for the body to reach the fifth
 * place.
 */
const post = <Value>(
  route: string,
  decode: Decoder<Value>,
  body?: object,
  upload?: Upload,
): TeamCall<Value> => ['POST', route, decode, body, upload];

/** Hosts take messages with files on routes of their own. */
function threadMessage<Value>(
  step: 'start' | 'send',
  decode: Decoder<Value>,
  recipient: { agentId: string; taskId?: string },
  { text, attachmentDraftIds = [], clientMessageId }: ThreadMessage,
): TeamCall<Value> {
  // An empty list counts as no files. With `['d1']` a 'send' takes the files route and carries the
  // IDs; with `[]`, or without the member, it takes the plain task route.
  const hasFiles = attachmentDraftIds.length > 0;
  // Optional members are left out altogether, not sent as `undefined`: spreading `false` adds
  // nothing. `clientMessageId` is compared with `undefined`, so any string given is passed on as
  // it is.
  return post((hasFiles ? AGENT_THREAD_FILES_ROUTES : AGENT_TASKS_ROUTES)[step], decode, {
    ...recipient,
    text,
    ...(hasFiles && { attachmentDraftIds }),
    ...(clientMessageId !== undefined && { clientMessageId }),
  });
}

/**
 * The requests of the team API. Each takes the request function of one host, whose caller has checked
 * that the host has the feature, and then its input.
 */
export const {
  uploadAttachmentDraft,
  discardAttachmentDraft,
  interruptAgentTurn,
  cancelQueuedMessage,
  steerQueuedMessage,
  updateQueuedMessage,
  reorderQueue,
  clearAgentContext,
  listAgentTasks,
  readAgentTask,
  startAgentTask,
  sendAgentTaskMessage,
  agentTaskControl,
  renameAgentThread,
  deleteAgentThread,
  listAgentThreadReads,
  markAgentThreadRead,
  branchAgentThread,
  listAgentThreadBranches,
  stageAgentImport,
  applyAgentImport,
  discardAgentImport,
  loadInstanceTransferSummary,
  downloadInstanceTransfer,
  stageInstanceTransfer,
  applyInstanceTransfer,
  discardInstanceTransfer,
  listInstalledSkills,
  deleteAgent,
  respondToApproval,
  respondToBrowserTakeover,
  respondToBrowserSecret,
} = teamRequests({
  uploadAttachmentDraft: (file: Upload) => {
    // The file takes the place of the body, so its name and type travel in the query.
    // `URLSearchParams` escapes them: `a&b.txt` becomes `name=a%26b.txt` and can't break into a
    // second parameter.
    const query = new URLSearchParams({ name: file.name, mime: file.mimeType });
    return post(`${TEAM_API_ROUTES.attachments}?${query}`, decodeAttachment, undefined, file);
  },
  // The ID is part of the path, so the tuple ends after the decoder, with no body.
  discardAttachmentDraft: (attachmentId: string) => [
    'DELETE',
    TEAM_API_ROUTES.attachment(attachmentId),
    ignoreResponse,
  ],

  interruptAgentTurn: (agentId: string, turnId: string) =>
    post(agent.interrupt(agentId), ignoreResponse, { turnId }),
  cancelQueuedMessage: ({ agentId, deliveryId }: QueuedMessage) =>
    post(agent.queueCancel(agentId), ignoreResponse, { deliveryId }),
  steerQueuedMessage: ({ agentId, deliveryId, expectedTurnId }: SteeredMessage) =>
    post(agent.queueSteer(agentId), ignoreResponse, { deliveryId, expectedTurnId }),
  // Everything except `agentId` is sent as it came: the delivery ID, the text and both lists. A
  // member added to `EditedMessage` would go to the host without a change here, unlike in the
  // calls that pick their members by name.
  updateQueuedMessage: ({ agentId, ...message }: EditedMessage) =>
    post(agent.queueUpdate(agentId), ignoreResponse, message),
  // The order of the array is the only thing that tells the host the new order.
  reorderQueue: ({ agentId, deliveryIds }: { agentId: string; deliveryIds: string[] }) =>
    post(agent.queueReorder(agentId), ignoreResponse, { deliveryIds }),
  clearAgentContext: (agentId: string) =>
    post(CONTEXT_RESET_ROUTES.clear, ignoreResponse, { agentId }),

  listAgentTasks: (agentId: string) => post(AGENT_TASKS_ROUTES.list, decodeTasks, { agentId }),
  readAgentTask: ({ agentId, taskId }: AgentThread) =>
    post(AGENT_TASKS_ROUTES.read, decodeTaskConversation, { agentId, taskId }),
  // There is no `taskId` yet, so only the agent is named as recipient. The answer is decoded as a
  // task, while a message to an existing task brings back a receipt.
  startAgentTask: ({ agentId, ...message }: ThreadMessage & { agentId: string }) =>
    threadMessage('start', decodeTask, { agentId }, message),
  sendAgentTaskMessage: ({ agentId, taskId, ...message }: ThreadMessage & AgentThread) =>
    threadMessage('send', decodeReceipt, { agentId, taskId }, message),
  // The action is also the key into the route table, so a new action needs a route of the same
  // name there.
  agentTaskControl: (action: 'stop' | 'close' | 'reopen', { agentId, taskId }: AgentThread) =>
    post(AGENT_TASKS_ROUTES[action], ignoreResponse, { agentId, taskId }),
  renameAgentThread: ({ agentId, taskId, title }: AgentThread & { title: string }) =>
    post(AGENT_THREADS_ROUTES.rename, ignoreResponse, { agentId, taskId, title }),
  deleteAgentThread: ({ agentId, taskId }: AgentThread) =>
    post(AGENT_THREADS_ROUTES.delete, ignoreResponse, { agentId, taskId }),
  // Checks the whole answer first and then unwraps it, so callers get the bare list.
  listAgentThreadReads: (agentId: string) =>
    post(AGENT_THREAD_READS_ROUTES.list, (answer) => decodeReads(answer).reads, { agentId }),
  markAgentThreadRead: ({ agentId, taskId, throughMessageId }: ReadThread) =>
    post(AGENT_THREAD_READS_ROUTES.mark, decodeRead, { agentId, taskId, throughMessageId }),
  // A null `taskId` stays in the body as null, which stands for the main conversation. `requestId`
  // comes from the caller and none is made here, so repeating a call with the same input repeats
  // the ID. The answer is a task, as when one is started.
  branchAgentThread: ({ agentId, taskId, messageId, requestId }: BranchAgentThreadInput) =>
    post(AGENT_THREAD_BRANCHES_ROUTES.branch, decodeTask, {
      agentId,
      taskId,
      messageId,
      requestId,
    }),
  // Unwraps `branches` once the whole answer has passed its check.
  listAgentThreadBranches: (agentId: string) =>
    post(AGENT_THREAD_BRANCHES_ROUTES.list, (answer) => decodeBranches(answer).branches, {
      agentId,
    }),

  // `maxBytes` comes after the spread on purpose: a file that already carries a limit gets the one
  // for imports instead. In the other order the file's own limit would win.
  stageAgentImport: (file: Upload) =>
    post(AGENT_IMPORT_ROUTES.stage, decodeRemoteAgentImportPreview, undefined, {
      ...file,
      maxBytes: AGENT_IMPORT_UPLOAD_BYTES,
    }),
  // `timezone` follows the spread, so it holds even if the input has a member of that name.
  applyAgentImport: (input: ApplyAgentImportInput, timezone: string) =>
    post(AGENT_IMPORT_ROUTES.apply, decodeRemoteAgentImportResult, { ...input, timezone }),
  discardAgentImport: (token: string) =>
    post(AGENT_IMPORT_ROUTES.discard, ignoreResponse, { token }),

  // Sends an empty object instead of no body at all.
  loadInstanceTransferSummary: () =>
    post(INSTANCE_TRANSFER_ROUTES.summary, decodeRemoteInstanceTransferSummary, {}),
  // Picks the three members by name, so anything else on the input stays on the client.
  downloadInstanceTransfer: ({ agentIds, includeFiles, includeSettings }: ExportInstanceInput) =>
    post(INSTANCE_TRANSFER_ROUTES.export, decodeArchive, {
      agentIds,
      includeFiles,
      includeSettings,
    }),
  // Works like `stageAgentImport`, but with the limit for instance transfers.
  stageInstanceTransfer: (file: Upload) =>
    post(INSTANCE_TRANSFER_ROUTES.stage, decodeRemoteInstanceTransferPreview, undefined, {
      ...file,
      maxBytes: INSTANCE_TRANSFER_REMOTE_BYTES,
    }),
  // Unlike `applyAgentImport`, this names each member it sends, so a new member of the input must
  // be added here to reach the host.
  applyInstanceTransfer: (
    { token, keys, includeSettings }: ApplyInstanceTransferInput,
    timezone: string,
  ) =>
    post(INSTANCE_TRANSFER_ROUTES.apply, decodeRemoteInstanceTransferResult, {
      token,
      keys,
      includeSettings,
      timezone,
    }),
  discardInstanceTransfer: (token: string) =>
    post(INSTANCE_TRANSFER_ROUTES.discard, ignoreResponse, { token }),

  listInstalledSkills: (agentId: string) => ['GET', agent.skills(agentId), decodeInstalledSkills],
  deleteAgent: (agentId: string) => ['DELETE', agent.one(agentId), ignoreResponse],

  respondToApproval: (response: { requestId: RequestId; decision: 'accept' | 'decline' }) =>
    post(respond.approval, ignoreResponse, { ...response }),
  respondToBrowserTakeover: (response: { requestId: RequestId; decision: 'complete' | 'cancel' }) =>
    post(respond.browserTakeover, ignoreResponse, { ...response }),
  /** The route alone tells the host to keep the secret in its vault. */
  respondToBrowserSecret: (response: BrowserSecretResponse & { saveToVault?: boolean }) =>
    post(
      response.decision === 'submit' && response.saveToVault
        ? BROWSER_SECRET_VAULT_ROUTES.respond
        : BROWSER_SECRET_RESPONSE_PATH,
      ignoreResponse,
      remoteBrowserSecretResponse(response),
    ),
});
