import { anyOf } from '../values/record-guard';

/** The role of a person on a host. */
const TEAM_ROLES = ['owner', 'admin', 'member'] as const;
export type TeamRole = (typeof TEAM_ROLES)[number];

export const isTeamRole = anyOf(TEAM_ROLES);

export function canAdministerServer(role: unknown): role is 'owner' | 'admin' {
  return role === 'owner' || role === 'admin';
}
