import { type AgentAddress, useAgentHostRecord } from './use-agent-host-record';

/** How far the agent may go; `settings` is null for who may not see it, and until it has come. */
export function useAgentAdminSettings(address: AgentAddress) {
  // A wider right shows only once the server has given it.
  const { held: settings, value: _, ...record } = useAgentHostRecord(address, 'admin');
  return { ...record, settings };
}
