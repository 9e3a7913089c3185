/*
 * Lists, creates, changes and removes agents. Creating one lays the caller's choices over the
 * host's defaults, adds the agent with two prepared texts and then sends the first message into
 * its chat. The list is narrowed to the agents that the member may see.
 */
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { ReasoningEffort } from '#/contracts/providers/agent-models';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { TEAM_OPEN_PROVIDERS_CAPABILITY } from '#/contracts/team-protocol/adapters/v8';
import { TEAM_AGENT_CREATE_MODEL_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { type Call, feature } from '../../feature';
import { ProviderAccounts } from '../../providers/state/provider-accounts';
import { ProviderDefault } from '../../providers/state/provider-default';
import { Providers } from '../../providers/state/providers';
import { AccessLevels } from '../state/access-levels';
import { newAgent } from '../state/new-agent';

type NewAgent = Pick<AgentSummary, 'name' | 'description' | 'avatarSeed' | 'avatarHue'> & {
  initialMessage: string;
  /**
   * Where the provider, model or effort is left out, whatever `forNewAgent` supplies stays in
   * place.
   */
  provider?: AgentProvider;
  model?: string;
  reasoningEffort?: ReasoningEffort;
};

const GREETING = 'Hello! I am ready. What shall we begin with?';
const BEGINNING =
  'I am on it. First I look at what there is, then I show you a draft. Is there anything that I should know?';
/** A role alone, or nothing at all, is no task yet. */
const NO_TASK = /^(Your ongoing role is: .*|Greet me briefly\.)$/;

export const agents = feature({
  isCore: true,
  capabilities: [TEAM_OPEN_PROVIDERS_CAPABILITY, TEAM_AGENT_CREATE_MODEL_CAPABILITY],
  routes: {
    'GET /v1/agents': ({ state, member, capabilities }) => {
      // Asked once for each call; it gives back a test that is then run on each agent's id.
      const sees = state.of(AccessLevels).seenBy(member, capabilities);
      return state.agents.filter(({ id }) => sees(id));
    },
    'GET /v1/agents/status': ({ state }) => state.of(Providers).status,
    'GET /v1/agents/models': ({ state }) => state.content.models,

    'POST /v1/agents': ({ state, body: { initialMessage, ...chosen } }: Call<NewAgent>) => {
      const agent = newAgent({ ...state.of(ProviderDefault).forNewAgent, ...chosen });
      // The pattern has to match the whole text. "Your ongoing role is: Editor" gets the greeting,
      // but with a second line after it the text counts as a task, because `.` stops at a line
      // break.
      const first = NO_TASK.test(initialMessage) ? GREETING : BEGINNING;
      const chat = state.addAgent(agent, [first, 'Done. What comes next?']);
      // Has to wait for `addAgent`, which returns the chat. An empty message is not sent.
      if (initialMessage) chat.send({ text: initialMessage });
      return chat.agent;
    },

    'PATCH /v1/agents/:agentId': ({ state, ids, body }: Call<Partial<AgentSummary>>) => {
      const { agent } = state.chat(ids.agentId);
      // Compared before the assignment below, which would make both sides equal. Sending the same
      // provider again therefore keeps the agent's account.
      const hasNewProvider = body.provider !== undefined && body.provider !== agent.provider;
      Object.assign(agent, body);
      // An account belongs to one provider.
      if (hasNewProvider) state.of(ProviderAccounts).setAgent(agent.id, null);
      state.agentsChanged();
      return agent;
    },

    'DELETE /v1/agents/:agentId': ({ state, ids }) => state.removeAgent(ids.agentId),
  },
});
