import { useNavigation } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

type Agent = Pick<WorkspaceAgent, 'id' | 'serverId'>;

const isAbout = (params: object | undefined, { id, serverId }: Agent): boolean => {
  const named: { agentId?: string; serverId?: string } = params ?? {};
  return named.agentId === id && (named.serverId ?? serverId) === serverId;
};

/**
 * For a page of an agent that has been deleted: closes all screens that are about it, and none that the user has
 * opened since.
 */
export function useLeaveAgent(): (agent: Agent) => void {
  const navigation = useNavigation();
  return (agent) => {
    // The agent's pages are one screen of the stack around them.
    const around = navigation.getParent() ?? navigation;
    around.dispatch((state) => {
      const routes = state.routes.filter(({ params }) => !isAbout(params, agent));
      if (routes.length === 0) return CommonActions.navigate('/');
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  };
}
