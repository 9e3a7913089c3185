import { Redirect, useLocalSearchParams } from 'expo-router';

/** An agent's usage stands among its other pages; older links name it by itself. */
export function AgentUsageRedirect() {
  const { agentId = '', serverId } = useLocalSearchParams<{ agentId: string; serverId?: string }>();
  return (
    <Redirect
      href={{
        pathname: '/agent-info/[agentId]/usage',
        params: { agentId, ...(serverId && { serverId }) },
      }}
    />
  );
}
