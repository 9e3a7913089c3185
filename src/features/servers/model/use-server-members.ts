/*
 * Reads the members and the invitations of one server as two separate queries, and wraps the
 * changes made to them. Each change goes through `perform`, which runs it on the one shared
 * `change` and then reads the lists again. `remove` and `revoke` first ask the user, then hand
 * `perform` the request along with a check that reads the list anew to see whether the entry is
 * gone. Neither list stays in the cache once nothing uses it.
 */
import { useQuery } from '@tanstack/react-query';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { DEFAULT_TEAM_MEMBER_LIMIT } from '#/contracts/values/input-limits';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { type ChangeOptions, useChange } from '#/shared/lib/use-change';
import type { TeamInvite, TeamMember } from '#/team-client/directory/directory-records';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';

/** By what the person is called, here and in what is asked about them. */
export const memberName = ({ name, email }: TeamMember): string => name || email;

/** It can still let somebody in. */
const isOpen = ({ permanent, usedAt, revokedAt, expiresAt }: TeamInvite, now: number): boolean =>
  (permanent || usedAt === null) && revokedAt === null && expiresAt > now;

export type ServerMembers = ReturnType<typeof useServerMembers>;

/** Who uses a server, and who is invited. The account service keeps both: it answers while the server is away. */
export function useServerMembers(serverId: string) {
  const { t } = useText();
  const { teamDirectory } = useMobileWorkspaceActions();
  const server = useServer(serverId);
  const scope = useQueryScope();
  const canManage = canAdministerServer(server?.role);
  const members = useQuery({
    queryKey: queryKeys.serverMembers(scope, serverId),
    queryFn: ({ signal }) => runTeamEffect(teamDirectory.listMembers(serverId), signal),
    enabled: server !== undefined,
    retry: false,
    gcTime: 0,
  });
  const invites = useQuery({
    queryKey: queryKeys.serverInvites(scope, serverId),
    queryFn: ({ signal }) => runTeamEffect(teamDirectory.listInvites(serverId), signal),
    enabled: canManage,
    retry: false,
    gcTime: 0,
  });
  // `refetch` runs even for a query that is not enabled, so without the `canManage` guard the
  // invitations would be asked for on behalf of somebody who may not see them.
  const refresh = () => Promise.all([members.refetch(), canManage && invites.refetch()]);

  // Stays undefined until the members are read, so that "not known yet" differs from an empty
  // list; `membersFull` counts it as 0.
  const activeMembers = members.data?.filter(({ status }) => status === 'active');
  // Expiry is measured against the newer of the two readings, not the clock, so the pending list
  // changes only with a reading. With readings at 1000 and 4000, an invitation that expires at
  // 4000 is already left out.
  const readAt = Math.max(members.dataUpdatedAt, invites.dataUpdatedAt);
  const memberLimit = server?.memberLimit ?? DEFAULT_TEAM_MEMBER_LIMIT;

  const change = useChange();
  const perform = async (
    send: () => Promise<unknown>,
    rules?: Omit<ChangeOptions, 'failed'>,
  ): Promise<boolean> => {
    const isDone = await change.run(send, {
      failed: 'mobile.server.members.updateFailed',
      ...rules,
    });
    // Also after a failure: the person may have gone meanwhile, or an invitation be there all the same.
    void refresh();
    return isDone;
  };

  // `throwOnError` matters: a plain `refetch` that fails would resolve with the earlier data, and
  // an old list would pass for a fresh one.
  const readMember = async (membershipId: string) =>
    (await members.refetch({ throwOnError: true })).data?.find(
      (member) => member.membershipId === membershipId && member.status === 'active',
    );

  return {
    server,
    canManage,
    members,
    invites,
    activeMembers,
    pendingInvites: invites.data?.filter((invite) => isOpen(invite, readAt)),
    memberLimit,
    membersFull: (activeMembers?.length ?? 0) >= memberLimit,
    change,
    perform,
    refresh,
    readMember,

    /** Both ask first, and give true once it is done. */
    async remove(member: TeamMember): Promise<boolean> {
      const { membershipId } = member;
      const question = {
        title: t('mobile.server.members.removeTitle', { name: memberName(member) }),
        body: t('mobile.server.members.removeBody', { server: server?.name ?? '' }),
        yes: t('mobile.server.members.remove'),
      };
      if (!(await askFirst(question))) return false;
      // A member who is still listed but no longer active counts as gone too, since `readMember`
      // finds active ones only.
      return perform(() => runTeamEffect(teamDirectory.leaveHost(serverId, membershipId)), {
        isGone: async () => (await readMember(membershipId)) === undefined,
      });
    },
    async revoke(inviteId: string): Promise<boolean> {
      const question = {
        title: t('mobile.server.members.revokeTitle'),
        body: t('mobile.server.members.revokeBody'),
        yes: t('mobile.server.members.revoke'),
      };
      if (!(await askFirst(question))) return false;
      // True when the invitation is missing from the list or bears a revocation time; an empty
      // list therefore gives true. Without data it gives false, as nothing is proved.
      const isRevoked = async () => {
        const { data } = await invites.refetch({ throwOnError: true });
        return data?.every((one) => one.inviteId !== inviteId || one.revokedAt !== null) ?? false;
      };
      return perform(() => runTeamEffect(teamDirectory.revokeInvite(inviteId)), {
        about: inviteId,
        isGone: isRevoked,
      });
    },
  };
}
