import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { TEAM_PROMPT_MULTI_SELECT_CAPABILITY } from '#/contracts/team-protocol/features/prompt-multi-select-v1';
import {
  TEAM_UI_BLOCKS_CAPABILITY,
  TEAM_UI_BLOCKS_V2_CAPABILITY,
} from '#/contracts/team-protocol/features/ui-blocks';
import type { RequestId } from '#/contracts/values/value-guards';
import type { Call, Feature } from '../router';

type Decided<Decision> = Call<{ requestId: RequestId; decision: Decision }>;

/** What people answer to agents that wait for them. */
export const requests: Feature = {
  isCore: true,
  capabilities: [
    TEAM_PROMPT_MULTI_SELECT_CAPABILITY,
    TEAM_UI_BLOCKS_CAPABILITY,
    TEAM_UI_BLOCKS_V2_CAPABILITY,
  ],
  routes: {
    'POST /v1/prompts/respond': ({
      host,
      body,
    }: Call<{ requestId: RequestId; answers: PromptAnswers }>) =>
      host.state.requests.answer(body.requestId, body.answers),
    'POST /v1/approvals/respond': ({ host, body }: Decided<'accept' | 'decline'>) =>
      host.state.requests.settleApproval(body.requestId, body.decision),
    'POST /v1/browser-takeovers/respond': ({ host, body }: Decided<'complete' | 'cancel'>) =>
      host.state.requests.settleTakeover(body.requestId, body.decision),
  },
};
