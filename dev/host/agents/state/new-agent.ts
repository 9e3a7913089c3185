/*
 * Completes a partly described agent with defaults. The given fields are spread last and win over
 * them, while the id is settled first because the workspace path and the avatar seed are derived
 * from it.
 */
import { randomUUID } from 'node:crypto';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import { AGENT_PROVIDER_DESCRIPTORS } from '#/contracts/providers/agent-providers';

/**
 * May be undefined if no descriptor matches, hence the fallbacks below.
 */
const DEFAULT = AGENT_PROVIDER_DESCRIPTORS.find(({ id }) => id === 'claude');

/** An agent of which nothing is known but what is given. */
export function newAgent(chosen: Partial<AgentSummary> & Pick<AgentSummary, 'name'>): AgentSummary {
  const id = chosen.id ?? randomUUID();
  return {
    id,
    provider: DEFAULT?.id ?? 'claude',
    model: DEFAULT?.defaultModel ?? '',
    reasoningEffort: 'medium',
    title: '',
    description: '',
    notifications: true,
    threadId: randomUUID(),
    workspacePath: `/srv/agents/${id}`,
    preview: '',
    updatedAt: null,
    avatarSeed: id,
    avatarHue: null,
    avatarUrl: null,
    ...chosen,
  };
}
