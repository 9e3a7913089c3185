import { Redirect } from 'expo-router';
import {
  agentPageHref,
  useAgentPage,
  useAgentPageParams,
} from '#/features/agents/model/use-agent-page';
import { RoutineEditor } from './agent-routine-editor';

/** A new routine of an agent, or the one that the address names. */
export function AgentRoutineScreen() {
  const { agentId, recordId } = useAgentPageParams();
  const { serverId, obstacle } = useAgentPage();
  const routineId = recordId || null;
  return (
    <RoutineEditor
      key={`${serverId} ${routineId}`}
      agentId={agentId}
      serverId={serverId}
      routineId={routineId}
      obstacle={obstacle}
    />
  );
}

/** The address that the calendar of a server opens. */
export function AgentRoutineRedirect() {
  const { agentId = '', serverId = '', recordId = '' } = useAgentPageParams();
  const agent = { id: agentId, serverId };
  return <Redirect href={agentPageHref(agent, 'routine', { ...(recordId && { recordId }) })} />;
}
