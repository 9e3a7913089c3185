import type { TeamRole } from '#/contracts/hosts/team-roles';

export type PhoneMember = {
  userId: string;
  membershipId: string;
  role: TeamRole;
  /** The sign-in of this very phone: a member may have several. */
  loginId: string;
};

/** Who asks. */
export type Caller = PhoneMember & { name: string };
