/*
 * Lets someone who may manage roles switch each role of one member on or off. The member comes
 * from the members list and the roles from the access record, so both reads feed one obstacle that
 * decides whether the page can be used. useHeldRoles turns the roles into a map of switches; a tap
 * sends one entry back through it, and the edit is written into the roles' member lists. Switches
 * are drawn only for somebody whose server role is plain member; others get a note instead.
 */
import { useLocalSearchParams } from 'expo-router';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState, stateOfAll } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useSetting } from '#/shared/lib/use-setting';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { setRoleMember, tellsAll } from '../model/server-roles';
import { memberName, useServerMembers } from '../model/use-server-members';
import { type ServerRoles, useServerRoles } from '../model/use-server-roles';

/** Which roles a member has. */
export function MemberRolesScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const membershipId =
    firstOf(useLocalSearchParams<{ membershipId?: string }>().membershipId) ?? '';
  // The check decides whether the page is allowed at all; adminRefusal below picks the wording
  // from the user's own server role.
  const { canManageServerRoles: allowed } = useServerChecks(serverId, 'canManageServerRoles');
  const roles = useServerRoles(serverId);
  const { members, activeMembers, refresh } = useServerMembers(serverId);
  // Searched among the active members only, so somebody who has left counts as not found, and the
  // second readState below is told so.
  const member = activeMembers?.find((one) => one.membershipId === membershipId);
  const rolesState = readState(roles.query, tellsAll);
  // Both sources must be usable: the roles for the switches, the member for the name and the
  // server role. rolesState is kept apart because the failure text depends on which of the two
  // failed.
  const obstacle = useObstacle(serverId, {
    allowed,
    data: stateOfAll([rolesState, readState(members, () => member !== undefined)]),
  });
  const setting = useHeldRoles(roles, membershipId);
  const { value: held, set, isBusy } = setting;
  // Undefined until the member is found, which also holds back the section whose title needs the
  // name.
  const name = member && memberName(member);
  return (
    <SettingsPage
      title={t('mobile.server.route.roles')}
      subtitle={name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.roles.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.roles.unsupported'),
        failed:
          rolesState === 'failed'
            ? 'mobile.server.roles.loadFailed'
            : 'mobile.server.members.loadFailed',
        gone: 'mobile.server.members.gone',
      }}
      onRefresh={() => Promise.all([roles.query.refetch(), refresh()])}
      form={setting}
    >
      {member && member.role !== 'member' && (
        <EmptyState glyph={GLYPHS.shield2} title={t('mobile.server.roles.memberAdmin')} />
      )}
      {name && member.role === 'member' && held && (
        <ToolsSection
          title={t('mobile.server.roles.memberTitle', { name })}
          footer={t('mobile.server.roles.memberHint')}
        >
          {roles.list?.map((role) => (
            <ToggleRow
              key={role.id}
              title={role.name}
              value={held[role.id] ?? false}
              disabled={isBusy || !canChange(obstacle)}
              onChange={(isHeld) => {
                haptics.selection();
                // Only the touched role is sent, so the other switches are not written back from
                // what this page last saw.
                void set({ [role.id]: isHeld });
              }}
            />
          ))}
        </ToolsSection>
      )}
      {member?.role === 'member' && roles.list?.length === 0 && (
        <EmptyState glyph={GLYPHS.shield2} title={t('mobile.server.roles.memberEmpty')} />
      )}
    </SettingsPage>
  );
}

/** By the role's id, whether the member has it. */
function useHeldRoles({ list, save, readAgain }: ServerRoles, membershipId: string) {
  // Turns the member lists round into one flag for each role. For member m1, roles a with [m1, m2]
  // and b with [m2] become { a: true, b: false }. Null means that the roles are not known, which
  // is different from an empty map, where the server has none.
  const heldIn = (roles: ServerRoles['list']): Record<string, boolean> | null =>
    roles
      ? Object.fromEntries(roles.map(({ id, memberIds }) => [id, memberIds.includes(membershipId)]))
      : null;
  return useSetting(
    heldIn(list),
    (change) =>
      save((access) => {
        // The edit is applied to the record that save hands in, not to the list on screen, and
        // touches just the roles named in the change.
        for (const [roleId, isHeld] of Object.entries(change)) {
          setRoleMember(access, roleId, membershipId, isHeld ?? false);
        }
      }),
    {
      failed: 'mobile.server.roles.saveFailed',
      // Gives the setting the same map from a fresh read; a read without a result ends as null.
      read: async () => heldIn((await readAgain())?.roles),
    },
  );
}
