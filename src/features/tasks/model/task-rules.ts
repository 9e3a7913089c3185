/*
 * Counts a task as open in each state but `closed`.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';

export const isAgentTaskOpen = ({ state }: AgentTask): boolean => state !== 'closed';
