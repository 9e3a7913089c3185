import * as Data from 'effect/Data';
import type * as Effect from 'effect/Effect';
import type { SaveAgentProfile } from '#/contracts/agents/agent-profile-draft';
import { requestOperations } from './request-types';

export class AgentProfileSaveFailure extends Data.TaggedError('AgentProfileSaveFailure')<{
  readonly cause: unknown;
}> {}

const profileOperation = requestOperations(
  'AgentProfile',
  (cause) => new AgentProfileSaveFailure({ cause }),
);

/**
 * Saves a profile that the user has reviewed. Whether an earlier attempt arrived may be unknown: it is
 * finished first, under its own id, so that its agent gets the new draft and no second agent is made.
 */
export function saveReviewedAgentProfile<Result extends { agent: { id: string } }>(
  submit: (save: SaveAgentProfile) => Promise<Result>,
  input: SaveAgentProfile,
  previous?: SaveAgentProfile,
): Effect.Effect<Result, AgentProfileSaveFailure> {
  return profileOperation('saveReviewed', async () => {
    if (previous === undefined) return submit(input);
    const { operationId, draft } = input;
    const result = await submit({ ...input, operationId: previous.operationId });
    if (previous.operationId === operationId) return result;
    return submit({ operationId, agentId: result.agent.id, draft });
  });
}
