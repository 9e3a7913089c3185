import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { RequestId } from '#/contracts/values/value-guards';
import type { AgentWaitReason, PendingPrompt, PersonalAttention } from '../live-types';

/** Something that an agent waits for, and what to show of it. */
export type OpenRequest = {
  reason: AgentWaitReason;
  requestId: RequestId;
  agentId: string;
  threadId: string;
  turnId: string;
  detail: string | null;
};

export type Request = Omit<OpenRequest, 'reason' | 'detail'>;

/** Tells a request from all others: servers use its id again in other turns. */
export const requestKey = ({ agentId, threadId, turnId, requestId }: Request): string =>
  `${agentId}:${threadId}:${turnId}:${requestId}`;

/** Also changes with the site that a secret is for: what was typed for one must not reach another. */
export const browserRequestKey = (request: BrowserTakeoverRequest): string =>
  `${requestKey(request)} ${request.secret?.origin}`;

/** Some servers send the id of a request as a number, and later as a text. */
export const sameRequestId = (one: RequestId, other: RequestId) => String(one) === String(other);

/** Gives the list itself when all of it stays. */
export function keepItems<Item>(
  items: readonly Item[],
  stays: (item: Item) => boolean,
): readonly Item[] {
  return items.every(stays) ? items : items.filter(stays);
}

const textOf = (text: string | null | undefined) => text?.trim() || null;

const openRequest = (
  reason: AgentWaitReason,
  { requestId, agentId, threadId, turnId }: Request,
  detail: string | null,
): OpenRequest => ({ reason, requestId, agentId, threadId, turnId, detail });

export const openApproval = (approval: AgentApproval) =>
  openRequest('approval', approval, textOf(approval.command) ?? textOf(approval.reason));

export const openTakeover = (request: BrowserTakeoverRequest) =>
  openRequest('takeover', request, null);

export const openPrompt = (prompt: PendingPrompt) =>
  openRequest('question', prompt, textOf(prompt.questions[0]?.question));

/** From the least to the most pressing: where an agent waits for several, the last one is shown. */
export function openRequests({
  approvals,
  takeovers,
  prompts,
}: Pick<PersonalAttention, 'approvals' | 'takeovers' | 'prompts'>): OpenRequest[] {
  return [
    ...approvals.map(openApproval),
    ...takeovers.map(openTakeover),
    ...prompts.map(openPrompt),
  ];
}
