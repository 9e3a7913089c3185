/*
 * Builds a second agent from an existing one, using the operation's id as the new agent's id so
 * that a repeated request returns the agent already made. The new chat has to exist before the
 * skills, the photo and the memories can be put into it, and the changed list is announced once
 * they are all there.
 */
import { randomUUID } from 'node:crypto';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { HostState } from '../../host-state';
import { AgentMemories } from './agent-memories';

/** Another agent of the same make, with its memories but without its conversation. */
export function duplicateOf(host: HostState, agentId: string, operationId: string): AgentSummary {
  const { agent, photo, skills } = host.chat(agentId);
  // The operation's id is the new agent's: one that comes twice finds it there.
  const known = host.agents.find(({ id }) => id === operationId);
  if (known) return known;
  const chat = host.addAgent(
    {
      ...structuredClone(agent),
      id: operationId,
      name: copyName(agent.name, new Set(host.agents.map(({ name }) => name))),
      threadId: randomUUID(),
      workspacePath: `${agent.workspacePath}-${operationId.slice(0, 8)}`,
      preview: '',
      updatedAt: null,
    },
    [`I am new here, but I know what ${agent.name} knows.`],
  );
  // Cloned, so that later changes to one agent's skills don't reach the other's.
  chat.skills.push(...structuredClone(skills));
  if (photo) chat.setPhoto(photo, operationId);
  host.of(AgentMemories).copy(agentId, operationId);
  host.agentsChanged();
  return chat.agent;
}

function copyName(name: string, taken: ReadonlySet<string>): string {
  let number = 2;
  // The four characters leave room for a space and a number of up to three digits.
  const numbered = () => `${name.slice(0, INPUT_LIMITS.agentName - 4)} ${number}`;
  // With 'Ada 2' taken, a copy of 'Ada' becomes 'Ada 3'. A number already in the name is kept, so
  // a copy of 'Ada 2' is 'Ada 2 2'.
  while (taken.has(numbered())) number += 1;
  return numbered();
}
