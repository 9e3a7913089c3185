/*
 * Passes people's decisions on to `state.requests`, which settles the request with the given id.
 * Prompts carry answers, while approvals and takeovers carry one of two words. A request for a
 * secret has three outcomes, which are mapped onto the same takeover calls, and it is a feature of
 * its own with its own capability.
 */
import {
  BROWSER_SECRET_CAPABILITY,
  BROWSER_SECRET_RESPONSE_PATH,
  type BrowserSecretResponse,
} from '#/contracts/agents/browser-takeover';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { TEAM_PROMPT_MULTI_SELECT_CAPABILITY } from '#/contracts/team-protocol/features/prompt-multi-select-v1';
import {
  TEAM_UI_BLOCKS_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
} from '#/contracts/team-protocol/features/ui-blocks';
import type { RequestId } from '#/contracts/values/value-guards';
import { type Call, feature } from '../feature';

/**
 * The body of a yes-or-no route; the type argument names the two words that the route accepts.
 */
type Decided<Decision> = Call<{ requestId: RequestId; decision: Decision }>;

/** What people answer to agents that wait for them. */
export const requests = feature({
  isCore: true,
  capabilities: [
    TEAM_PROMPT_MULTI_SELECT_CAPABILITY,
    TEAM_UI_BLOCKS_CAPABILITY,
    TEAM_UI_BLOCKS_V2_CAPABILITY,
  ],
  routes: {
    'POST /v1/prompts/respond': ({
      state,
      body,
    }: Call<{ requestId: RequestId; answers: PromptAnswers }>) =>
      state.requests.answer(body.requestId, body.answers),
    'POST /v1/approvals/respond': ({ state, body }: Decided<'accept' | 'decline'>) =>
      state.requests.settleApproval(body.requestId, body.decision),
    'POST /v1/browser-takeovers/respond': ({ state, body }: Decided<'complete' | 'cancel'>) =>
      state.requests.settleTakeover(body.requestId, body.decision),
  },
});

/** The secret goes into the page, and is kept nowhere. */
export function respondWithSecret({
  state,
  body: { requestId, decision },
}: Call<BrowserSecretResponse>): void {
  // `takeover` replaces the request instead of settling it. Of the others, `submit` settles it as
  // `complete`, and what remains as `cancel`. The body may hold more than these two members, but
  // nothing else is read from it here.
  if (decision === 'takeover') state.requests.replaceSecret(requestId);
  else state.requests.settleTakeover(requestId, decision === 'submit' ? 'complete' : 'cancel');
}

/**
 * The path comes from the contract as a constant, hence the computed key.
 */
export const browserSecrets = feature({
  capabilities: [BROWSER_SECRET_CAPABILITY],
  posts: { [BROWSER_SECRET_RESPONSE_PATH]: respondWithSecret },
});
