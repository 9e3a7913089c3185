/*
 * Lists the people of a server in one section: first its active members, then the invitations that
 * carry an address. The members list decides whether the page is usable, and the invitations can
 * only turn a ready page into a failed one. Both kinds end up in PersonRow, which lays out the
 * name, address and role, and each row opens the same member page with either a membershipId or an
 * inviteId. Those who can manage also get a button for inviting.
 */
import { type Href, router } from 'expo-router';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import type { TeamInvite, TeamMember } from '#/team-client/directory/directory-records';
import { Avatar } from '#/ui/avatars/avatar';
import { LinkRow } from '#/ui/blocks/link-row';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { emailLabel } from '#/ui/blocks/short-label';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useTightRows } from '#/ui/primitives/large-text';
import { SERVER_ROLE_LABEL_KEYS } from '../model/server-role-keys';
import { memberRoleNames } from '../model/server-roles';
import { memberName, useServerMembers } from '../model/use-server-members';
import { useServerRoles } from '../model/use-server-roles';
import { ServerAwayNote } from './server-away-note';

/** Who uses a server, and who is invited by e-mail. */
export function MembersScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  // The lists are taken out by name; what remains in people are the permission, the limit and the
  // refresh used below.
  const { members, invites, activeMembers, pendingInvites, ...people } = useServerMembers(serverId);
  const { canManage, memberLimit, refresh } = people;
  // Only list is used. The roles merely refine the text of a row, so their loading or failure does
  // not hold up the page.
  const { list: roles } = useServerRoles(serverId);
  const state = readState(members);
  // A failed invitations query counts only for somebody who can manage, and only once the members
  // are there. Before that, the state of the members is what the page reports, and this flag also
  // selects the matching failure text.
  const areInvitesMissing = state === 'ready' && canManage && invites.isError;
  const obstacle = useObstacle(serverId, {
    needsServer: false,
    data: areInvitesMissing ? 'failed' : state,
  });
  // Invitations without an address have nothing to show as a name. They are left out here, before
  // the rows and the check for an empty list, so both go by the same set.
  const invited = pendingInvites?.filter(({ email }) => email !== null) ?? [];
  // Counts active members only. With 3 members and 2 invitations the heading gives 3 against the
  // limit, although five rows follow.
  const count = activeMembers?.length ?? 0;
  return (
    <SettingsPage
      title={t('mobile.app.route.members')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        failed: areInvitesMissing
          ? 'mobile.server.members.invitationsLoadFailed'
          : 'mobile.server.members.loadFailed',
      }}
      onRefresh={refresh}
      right={
        canManage && (
          <IconButton
            glyph={GLYPHS.plus}
            label={t('mobile.server.members.invitePeople')}
            disabled={!canChange(obstacle)}
            onPress={() => {
              haptics.impact('light');
              router.push(pageOf(serverId, 'invite'));
            }}
          />
        )
      }
    >
      {activeMembers && <ServerAwayNote serverId={serverId} />}
      {activeMembers && (
        <ToolsSection
          title={t('mobile.server.settings.members')}
          right={t('mobile.server.settings.memberCount', { count, limit: memberLimit })}
        >
          {activeMembers.map((member) => (
            <MemberRow
              key={member.membershipId}
              serverId={serverId}
              member={member}
              isUser={member.membershipId === server?.membershipId}
              roleNames={memberRoleNames(roles, member.membershipId)}
            />
          ))}
          {invited.map((invite) => (
            <InvitedRow key={invite.inviteId} serverId={serverId} invite={invite} />
          ))}
        </ToolsSection>
      )}
      {activeMembers && count + invited.length === 0 && (
        <EmptyState glyph={GLYPHS.usersThree} title={t('mobile.server.members.empty')} />
      )}
    </SettingsPage>
  );
}

/**
 * Builds the route with the server's id always among its parameters. For example, server s1, page
 * member and { inviteId: 'i9' } give /server-settings/member with serverId s1 and inviteId i9. The
 * extra parameters are spread last, so one called serverId would win.
 */
const pageOf = (serverId: string, page: 'invite' | 'member', params: object = {}): Href => ({
  pathname: `/server-settings/${page}`,
  params: { serverId, ...params },
});

type MemberRowProps = {
  serverId: string;
  member: TeamMember;
  isUser: boolean;
  roleNames: readonly string[];
};

function MemberRow({ serverId, member, isUser, roleNames }: MemberRowProps) {
  const { t } = useText();
  const { membershipId, email, role } = member;
  const name = memberName(member);
  // The server's own roles replace the general label only for a plain member who has some. An
  // admin keeps the admin label even if role names were passed, and a member with none is labelled
  // as a member.
  const hasOwnRoles = role === 'member' && roleNames.length > 0;
  return (
    <PersonRow
      id={membershipId}
      name={name}
      title={isUser ? t('mobile.server.members.you', { name }) : name}
      email={name === email ? undefined : email}
      role={hasOwnRoles ? joinFacts(...roleNames) : t(SERVER_ROLE_LABEL_KEYS[role])}
      href={pageOf(serverId, 'member', { membershipId })}
    />
  );
}

/**
 * Passes no title or address: the address is the name already, and a second copy below it would
 * say nothing new.
 */
function InvitedRow({ serverId, invite }: { serverId: string; invite: TeamInvite }) {
  const { t } = useText();
  const { inviteId, email } = invite;
  return (
    <PersonRow
      id={inviteId}
      name={email ?? ''}
      role={t('mobile.server.members.invited')}
      href={pageOf(serverId, 'member', { inviteId })}
    />
  );
}

type PersonRowProps = {
  id: string;
  name: string;
  title?: string;
  /** Where the name is another. */
  email?: string;
  role: string;
  href: Href;
};

/**
 * The spoken label uses name and not title, so it leaves out both the mark for the user and the
 * shortening by emailLabel.
 */
function PersonRow({ id, name, title = name, email, role, href }: PersonRowProps) {
  const { t } = useText();
  // Large text and small phones leave it no room beside an address.
  const isBelow = useTightRows() && !email;
  return (
    <LinkRow
      leading={<Avatar label={name} id={id} />}
      title={emailLabel(title)}
      subtitle={isBelow ? role : email && emailLabel(email)}
      meta={isBelow ? undefined : role}
      stacks="early"
      accessibilityLabel={t('mobile.server.members.rowLabel', { name, role })}
      href={href}
    />
  );
}
