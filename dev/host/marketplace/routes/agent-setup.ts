/*
 * Passes the posts about an agent's first questions to AgentSetups, by the agentId in the body.
 */
import {
  AGENT_SETUP_CAPABILITY,
  AGENT_SETUP_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/agent-setup-v1';
import { type Call, feature } from '../../feature';
import { AgentSetups } from '../state/agent-setups';

type OfAgent = Call<{ agentId: string }>;
/**
 * Derived from the second parameter of submit, so the body's type follows when that method
 * changes.
 */
type Answers = Parameters<AgentSetups['submit']>[1];

export const agentSetup = feature({
  capabilities: [AGENT_SETUP_CAPABILITY],
  posts: {
    [AGENT_SETUP_ROUTES.state]: ({ state, body }: OfAgent) =>
      state.of(AgentSetups).state(body.agentId),
    [AGENT_SETUP_ROUTES.submit]: ({ state, body }: Call<{ agentId: string; answers: Answers }>) =>
      state.of(AgentSetups).submit(body.agentId, body.answers),
    [AGENT_SETUP_ROUTES.skip]: ({ state, body }: OfAgent) =>
      state.of(AgentSetups).skip(body.agentId),
  },
});
