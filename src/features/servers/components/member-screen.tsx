/*
 * Shows one person of a server, either a member or an invitation, depending on which id the route
 * carries. Both are looked up in the lists of useServerMembers, and the page then draws Member or
 * Invited. Removing and revoking share leaveAfter, which waits for success and goes back, while
 * useKept holds the person on screen although the lists may have dropped them already. A role
 * change runs through useMemberRole and refreshes the lists afterwards. All controls are off while
 * any of these is under way.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { lastError } from '#/shared/lib/last-error';
import { firstOf } from '#/shared/lib/route-parameter';
import { useSetting } from '#/shared/lib/use-setting';
import type { TeamInvite, TeamMember } from '#/team-client/directory/directory-records';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { Avatar } from '#/ui/avatars/avatar';
import { ProfileHeader } from '#/ui/blocks/cards';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useLargeText } from '#/ui/primitives/large-text';
import { SIZES } from '#/ui/tokens';
import { GIVEN_ROLES, SERVER_ROLE_LABEL_KEYS } from '../model/server-role-keys';
import { memberRoleNames } from '../model/server-roles';
import { memberName, type ServerMembers, useServerMembers } from '../model/use-server-members';
import { useServerRoles } from '../model/use-server-roles';

/** Somebody who uses a server, or who is invited by e-mail. */
export function MemberScreen() {
  const { t } = useText();
  const { serverId } = useSettingsServer();
  const params = useLocalSearchParams<{ membershipId?: string; inviteId?: string }>();
  const membershipId = firstOf(params.membershipId);
  const inviteId = firstOf(params.inviteId);
  const people = useServerMembers(serverId);
  const { canManage, activeMembers, pendingInvites, change } = people;

  const page = useNavigation();
  // Set once the removal has succeeded and not set back, so it bridges the time between the end of
  // change.isBusy and the page's disappearance.
  const [isLeaving, setLeaving] = useState(false);
  const isGoing = change.isBusy || isLeaving;
  // The lists can lose the person before the page is left. Without the kept copy, the content
  // would vanish in the middle of the removal.
  const member = useKept(
    activeMembers?.find((one) => one.membershipId === membershipId),
    isGoing,
  );
  const invite = useKept(
    pendingInvites?.find((one) => one.inviteId === inviteId),
    isGoing,
  );
  // Takes the kept member, so the setting does not lose its value while the person is being
  // removed.
  const role = useMemberRole(serverId, member, people);

  const isKnown = (member ?? invite) !== undefined;
  // A membership id takes precedence when the route carries both ids. The state must come from the
  // list in which the person was looked for, or a failure of the other list would be reported
  // here.
  const list = membershipId ? people.members : people.invites;
  // While somebody is going, the data counts as ready whatever the lists say. Otherwise the user's
  // own removal would bring up the notice that this person is gone.
  const obstacle = useObstacle(serverId, {
    needsServer: false,
    // Only owners and admins hear of invitations.
    allowed: membershipId !== null || canManage,
    data: isGoing ? 'ready' : readState<unknown>(list, () => isKnown),
  });
  // Handed to the form as its busy flag too, so it also covers an obstacle that forbids changes,
  // not just running work.
  const disabled = !canChange(obstacle) || isGoing || role.isBusy;

  // Takes the promise of a removal that has already begun. If it yields false, the page stays and
  // its error can be shown.
  const leaveAfter = async (removal: Promise<boolean>) => {
    // Whoever has gone on meanwhile is not taken from where they are.
    if (!(await removal) || !page.isFocused()) return;
    // Must come before goBack: from here on isGoing holds by itself, and the person stays drawn
    // during the transition.
    setLeaving(true);
    goBack();
  };
  return (
    <SettingsPage
      title={t('mobile.server.route.member')}
      obstacle={obstacle}
      texts={
        membershipId
          ? { failed: 'mobile.server.members.loadFailed', gone: 'mobile.server.members.gone' }
          : {
              refused: 'mobile.page.adminsOnly',
              failed: 'mobile.server.members.invitationsLoadFailed',
              gone: 'mobile.server.members.inviteGone',
            }
      }
      onRefresh={people.refresh}
      form={{ isBusy: disabled, error: lastError(change, role) }}
    >
      {member && (
        <Member
          serverId={serverId}
          member={member}
          people={people}
          role={role}
          disabled={disabled}
          onRemove={() => leaveAfter(people.remove(member))}
        />
      )}
      {!member && invite && (
        <Invited
          invite={invite}
          disabled={disabled}
          onRevoke={() => leaveAfter(people.revoke(invite.inviteId))}
        />
      )}
    </SettingsPage>
  );
}

/** Who is being removed stays in sight until the page has gone. */
function useKept<Item>(item: Item | undefined, isGoing: boolean): Item | undefined {
  // Remembers the latest item that was there. Say A is shown and then drops out of the list: with
  // isGoing true the result is still A, with isGoing false it is undefined.
  const [last, setLast] = useState(item);
  // State is set during rendering here, which React allows for a component's own state and answers
  // by rendering again at once. The comparison with last is what ends this; without it the
  // rendering would repeat without end.
  if (item !== undefined && item !== last) setLast(item);
  return item ?? (isGoing ? last : undefined);
}

/**
 * Wraps the member's server role as a setting: it starts from the record, sends the new role to
 * the directory, and can read the member again through readMember. Without a member there is no
 * value, and the id is a mere filler to keep the hook callable on each render.
 */
function useMemberRole(serverId: string, member: TeamMember | undefined, people: ServerMembers) {
  const { teamDirectory } = useMobileWorkspaceActions();
  const { readMember, refresh } = people;
  const membershipId = member?.membershipId ?? '';
  // The change may come without a role, as it is partial; then no request is made.
  const { value, set, isBusy, error, newsAt } = useSetting(
    member && { role: member.role },
    async ({ role }) =>
      role && runTeamEffect(teamDirectory.updateMember(serverId, membershipId, role)),
    { failed: 'mobile.server.members.updateFailed', read: () => readMember(membershipId) },
  );
  // The page passes this object to lastError beside change, so error and newsAt are handed on
  // along with the value.
  return {
    value: value?.role,
    isBusy,
    error,
    newsAt,
    async set(role: TeamRole): Promise<void> {
      await set({ role });
      // The lists hold the role as well and would otherwise keep the old one. Nobody waits for
      // this, so set is done as soon as the setting is.
      void refresh();
    },
  };
}

type MemberProps = {
  serverId: string;
  member: TeamMember;
  people: ServerMembers;
  role: ReturnType<typeof useMemberRole>;
  disabled: boolean;
  onRemove: () => unknown;
};

/**
 * The picker prefers the setting's value, which can be ahead of the record, and falls back to
 * member.role. The section with the member's own roles goes by member.role alone, so it appears or
 * disappears with the refreshed record and not with the tap.
 */
function Member({ serverId, member, people, role, disabled, onRemove }: MemberProps) {
  const { t, format } = useText();
  const { server, canManage } = people;
  const { membershipId, email, createdAt } = member;
  const name = memberName(member);
  // While the server is unknown its membership id is undefined and matches nobody, so no member is
  // marked as the user.
  const isUser = membershipId === server?.membershipId;
  const isOwner = member.role === 'owner';
  // Owners and the user themselves are excluded even for someone who can manage. An admin who
  // opens another admin gets the picker and the removal row; opening the owner or their own entry,
  // they get the role as a plain fact.
  const isManageable = canManage && !isOwner && !isUser;

  // The owner's hint is shown to everybody, since it explains a role that cannot be changed here.
  // Other members get a hint only when there is a picker to explain.
  const footer = () => {
    if (isOwner) return t('mobile.server.members.ownerHint');
    return isManageable ? t('mobile.server.members.roleHint') : undefined;
  };
  const title = t('mobile.server.members.role');
  return (
    <>
      <ProfileHeader
        avatar={<Avatar label={name} id={membershipId} size={SIZES.profileAvatar} />}
        title={isUser ? t('mobile.server.members.you', { name }) : name}
        subtitle={name === email ? undefined : email}
      />
      <ToolsSection footer={footer()}>
        {isManageable ? (
          <PickerRow<TeamRole>
            title={title}
            leading={<IconTile glyph={GLYPHS.crown} />}
            value={role.value ?? member.role}
            options={GIVEN_ROLES.map((value) => ({
              value,
              label: t(SERVER_ROLE_LABEL_KEYS[value]),
            }))}
            disabled={disabled}
            onChange={role.set}
          />
        ) : (
          <Fact title={title} glyph={GLYPHS.crown} value={t(SERVER_ROLE_LABEL_KEYS[member.role])} />
        )}
        {createdAt !== undefined && (
          <Fact
            title={t('mobile.server.members.joined')}
            glyph={GLYPHS.calendarDays}
            value={format.date(createdAt, { year: 'numeric', month: 'short', day: 'numeric' })}
          />
        )}
      </ToolsSection>
      {isManageable && member.role === 'member' && (
        <RolesOfMember serverId={serverId} membershipId={membershipId} />
      )}
      {isManageable && (
        <ToolsSection>
          <DestructiveRow
            title={t('mobile.server.members.remove')}
            disabled={disabled}
            onPress={onRemove}
          />
        </ToolsSection>
      )}
    </>
  );
}

type FactProps = { title: string; glyph: IconGlyph; value: string };

function Fact({ title, glyph, value }: FactProps) {
  // Large text leaves it no room beside the title.
  const isBelow = useLargeText();
  // The value appears exactly once: under the title with large text, at the side otherwise. When
  // it is not below, subtitle is false and not a text.
  return (
    <Row
      title={title}
      leading={<IconTile glyph={glyph} />}
      subtitle={isBelow && value}
      meta={isBelow ? undefined : value}
    />
  );
}

/**
 * A component of its own, so the roles are asked for only when Member draws it, that is for a
 * plain member whom the user can manage.
 */
function RolesOfMember({ serverId, membershipId }: { serverId: string; membershipId: string }) {
  const { t, format, errorMessage } = useText();
  const { available, query, list } = useServerRoles(serverId);
  // Has to stay after the hooks, which must run in the same order on each render. Where roles are
  // not available, the whole section is left out instead of showing an error.
  if (!available) return null;
  // The error comes first, so a failed query is reported even when an earlier list is still at
  // hand. Only a list that is there can lead to the text for no roles; a missing one means
  // loading.
  const subtitle = () => {
    if (query.isError) return errorMessage(query.error, t('mobile.server.roles.loadFailed'));
    if (!list) return t('mobile.server.roles.loading');
    const names = memberRoleNames(list, membershipId);
    return names.length > 0 ? format.list(names) : t('mobile.server.roles.memberNone');
  };
  return (
    <ToolsSection footer={t('mobile.server.roles.memberHint')}>
      <LinkRow
        title={t('mobile.server.roles.title')}
        glyph={GLYPHS.shield2}
        subtitle={subtitle()}
        href={{ pathname: '/server-settings/member-roles', params: { serverId, membershipId } }}
      />
    </ToolsSection>
  );
}

type InvitedProps = { invite: TeamInvite; disabled: boolean; onRevoke: () => unknown };

/**
 * Reached only when no member was found. The role is a fact here, not a picker: revoking is the
 * one thing that can be done with an invitation on this page.
 */
function Invited({ invite, disabled, onRevoke }: InvitedProps) {
  const { t, format } = useText();
  const { inviteId, role, expiresAt } = invite;
  // An invitation can lack an address. MembersScreen leaves such ones out, but the route's
  // inviteId may still name one.
  const email = invite.email ?? '';
  return (
    <>
      <ProfileHeader
        avatar={<Avatar label={email} id={inviteId} size={SIZES.profileAvatar} />}
        title={email}
        subtitle={t('mobile.server.members.invited')}
      />
      <ToolsSection>
        <Fact
          title={t('mobile.server.members.role')}
          glyph={GLYPHS.crown}
          value={t(SERVER_ROLE_LABEL_KEYS[role])}
        />
        <Fact
          title={t('mobile.server.members.expires')}
          glyph={GLYPHS.hourglass}
          value={format.date(expiresAt, {
            month: 'short',
            day: 'numeric',
            hour: 'numeric',
            minute: 'numeric',
          })}
        />
      </ToolsSection>
      <ToolsSection>
        <DestructiveRow
          title={t('mobile.server.members.revokeInvitation')}
          disabled={disabled}
          onPress={onRevoke}
        />
      </ToolsSection>
    </>
  );
}
