import {
  type AgentAccessChange,
  type AgentAccessLevel,
  type AgentAccessMap,
  type AgentAccessRole,
  type AgentAccessSnapshot,
  parseAgentAccessChange,
} from '#/contracts/agents/agent-access';
import { isSame } from '#/shared/lib/form-rules';

// What each member may do with each agent. Servers count an agent that is missing from a map as the level that
// is named here.

const levelIn = (map: AgentAccessMap, agentId: string): AgentAccessLevel | undefined =>
  Object.hasOwn(map, agentId) ? map[agentId] : undefined;

export const everyoneLevel = (everyone: AgentAccessMap, agentId: string): AgentAccessLevel =>
  levelIn(everyone, agentId) ?? 'manage';

export const roleLevel = ({ agents }: AgentAccessRole, agentId: string): AgentAccessLevel =>
  levelIn(agents, agentId) ?? 'none';

/** Changes the access in place; nothing where the role is gone. */
export function setRoleMember(
  { roles }: Pick<AgentAccessChange, 'roles'>,
  roleId: string,
  membershipId: string,
  isMember: boolean,
): void {
  const role = roles.find(({ id }) => id === roleId);
  if (!role) return;
  role.memberIds = role.memberIds.filter((id) => id !== membershipId);
  if (isMember) role.memberIds.push(membershipId);
}

export const memberRoleNames = (
  roles: readonly AgentAccessRole[] | undefined,
  membershipId: string,
): string[] =>
  (roles ?? []).flatMap(({ name, memberIds }) => (memberIds.includes(membershipId) ? name : []));

/** What was read as a plain member, before the user became an admin, tells the user's own levels alone. */
export const tellsAll = ({ everyone, roles }: AgentAccessSnapshot): boolean =>
  everyone !== undefined && roles !== undefined;

/** Changes a copy of the access in place. May run more than once, and then changes nothing more. */
export type AccessEdit = (access: AgentAccessChange) => void;

/** All of the access, with one edit in it; null where the server has not told all of it. */
export function editedAccess(
  { revision, everyone, roles }: AgentAccessSnapshot,
  edit: AccessEdit,
): AgentAccessChange | null {
  if (!everyone || !roles) return null;
  const access = parseAgentAccessChange({ revision, everyone, roles });
  edit(access);
  return access;
}

/** The server has what the edit would make, whatever else has changed there. */
export function holdsEdit(snapshot: AgentAccessSnapshot, edit: AccessEdit): boolean {
  const [held, edited] = [editedAccess(snapshot, () => {}), editedAccess(snapshot, edit)];
  return held !== null && isSame(inAnyOrder(held), edited && inAnyOrder(edited));
}

/** The order in which members came to a role means nothing. */
const inAnyOrder = ({ roles, ...rest }: AgentAccessChange): AgentAccessChange => ({
  ...rest,
  roles: roles.map((role) => ({ ...role, memberIds: [...role.memberIds].sort() })),
});
