import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { MobileKey } from '#/i18n/mobile-translate';

/** A server has one owner, for good. */
export const GIVEN_ROLES = ['member', 'admin'] as const satisfies readonly TeamRole[];

/** What a role is called within a sentence. */
export const SERVER_ROLE_KEYS = {
  owner: 'mobile.server.role.owner',
  admin: 'mobile.server.role.admin',
  member: 'mobile.server.role.member',
} as const satisfies Record<TeamRole, MobileKey>;

/** The same standing alone. */
export const SERVER_ROLE_LABEL_KEYS = {
  owner: 'mobile.server.role.ownerLabel',
  admin: 'mobile.server.role.adminLabel',
  member: 'mobile.server.role.memberLabel',
} as const satisfies Record<TeamRole, MobileKey>;
