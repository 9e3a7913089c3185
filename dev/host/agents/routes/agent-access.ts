/*
 * Serves the reading and changing of agent access levels. Both routes hand the calling member to
 * the host's `AccessLevels` state, and only the change asks for an administrator role first.
 */
import type { AgentAccessChange } from '#/contracts/agents/agent-access';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import {
  AGENT_ACCESS_CAPABILITY,
  AGENT_ACCESS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-access-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';
import { AccessLevels } from '../state/access-levels';

export const agentAccess = feature({
  capabilities: [AGENT_ACCESS_CAPABILITY],
  posts: {
    [AGENT_ACCESS_ROUTES.read]: ({ state, member }) => state.of(AccessLevels).snapshot(member),
    [AGENT_ACCESS_ROUTES.set]: ({ state, member, body }: Call<AgentAccessChange>) => {
      // Checked before the state is touched, so a refused call changes nothing.
      if (!canAdministerServer(member.role)) {
        throw new Refusal(403, 'Only an administrator of this server may do that.');
      }
      return state.of(AccessLevels).change(body, member);
    },
  },
});
