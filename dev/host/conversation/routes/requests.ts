/*
 * Brings people's answers to agents that have stopped to ask: prompts, approvals and browser
 * takeovers. A request is first traced to its agent, whose access rules are applied to the member,
 * and only then is it answered or settled in the shared open requests. The route for browser
 * secrets takes the same way, with its own set of decisions.
 */
import {
  BROWSER_SECRET_CAPABILITY,
  BROWSER_SECRET_RESPONSE_PATH,
  type BrowserSecretResponse,
} from '#/contracts/agents/browser-takeover';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { TEAM_PROMPT_MULTI_SELECT_CAPABILITY } from '#/contracts/team-protocol/features/conversation/prompt-multi-select-v1';
import {
  TEAM_UI_BLOCKS_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
} from '#/contracts/team-protocol/features/conversation/ui-blocks';
import type { RequestId } from '#/contracts/values/value-guards';
import { AccessLevels } from '../../agents/state/access-levels';
import { type Call, feature } from '../../feature';
import type { OpenRequests } from '../state/open-requests';

/**
 * `Body` defaults to `unknown`, so that `openRequests` accepts the call of any route whose body
 * has a request id.
 */
type OfRequest<Body = unknown> = Call<{ requestId: RequestId } & Body>;
type Decided<Decision> = OfRequest<{ decision: Decision }>;

/** Whoever may only read what an agent writes decides nothing for it. */
function openRequests({ state, member, capabilities, body }: OfRequest): OpenRequests {
  // The body names no agent, so the request has to lead to the one whose access counts.
  const agentId = state.requests.agentOf(body.requestId);
  if (agentId) state.of(AccessLevels).demand(member, agentId, 'chat', capabilities);
  // Handed out only after the check, so a route that gets its requests from here can't skip it.
  return state.requests;
}

/** What people answer to agents that wait for them. */
export const requests = feature({
  isCore: true,
  capabilities: [
    TEAM_PROMPT_MULTI_SELECT_CAPABILITY,
    TEAM_UI_BLOCKS_CAPABILITY,
    TEAM_UI_BLOCKS_V2_CAPABILITY,
  ],
  routes: {
    'POST /v1/prompts/respond': (call: OfRequest<{ answers: PromptAnswers }>) =>
      openRequests(call).answer(call.body.requestId, call.body.answers),
    'POST /v1/approvals/respond': (call: Decided<'accept' | 'decline'>) =>
      openRequests(call).settleApproval(call.body.requestId, call.body.decision),
    'POST /v1/browser-takeovers/respond': (call: Decided<'complete' | 'cancel'>) =>
      openRequests(call).settleTakeover(call.body.requestId, call.body.decision),
  },
});

/** The secret goes into the page, and is kept nowhere. */
export function respondWithSecret(call: Call<BrowserSecretResponse>): void {
  // Only the id and the decision are taken from the body, which is how the secret stays out of the
  // host's state.
  const { requestId, decision } = call.body;
  const requests = openRequests(call);
  // A takeover doesn't settle the request but replaces it, so the agent goes on waiting. Otherwise
  // `submit` becomes `complete`, and what is left becomes `cancel`.
  if (decision === 'takeover') requests.replaceSecret(requestId);
  else requests.settleTakeover(requestId, decision === 'submit' ? 'complete' : 'cancel');
}

export const browserSecrets = feature({
  capabilities: [BROWSER_SECRET_CAPABILITY],
  posts: { [BROWSER_SECRET_RESPONSE_PATH]: respondWithSecret },
});
