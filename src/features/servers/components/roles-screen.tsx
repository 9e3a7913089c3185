/*
 * Shows what everyone on a server may do with its agents and, below that, the server's roles, with
 * each row linking to a page of its own. One `useServerRoles` result supplies the lists and is
 * also handed to `useRoleCreation`, which saves an edit through it and then opens the page of the
 * new role. The obstacle and a running creation together switch off both ways to create. The rows
 * wait until `everyone` and `list` are both there.
 */
import { type Href, useNavigation } from 'expo-router';
import { useState } from 'react';
import { AGENT_ACCESS_ROLE_LIMIT } from '#/contracts/agents/agent-access';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useChange } from '#/shared/lib/use-change';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { type AccessEdit, everyoneLevel, roleLevel, tellsAll } from '../model/server-roles';
import { type ServerRoles, useServerRoles } from '../model/use-server-roles';

/**
 * Names either one role or everyone. Route parameters travel as text, so everyone is marked by '1'
 * and not by a boolean.
 */
const rolePage = (serverId: string, params: { roleId: string } | { everyone: '1' }): Href => ({
  pathname: '/server-settings/role',
  params: { serverId, ...params },
});

/** What everyone may do with the agents of a server, and the roles that give some members more. */
export function RolesScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { canManageServerRoles: allowed } = useServerChecks(serverId, 'canManageServerRoles');
  const roles = useServerRoles(serverId);
  const { query, everyone, list, agents } = roles;
  const obstacle = useObstacle(serverId, { allowed, data: readState(query, tellsAll) });
  const creation = useRoleCreation(serverId, roles);
  // Holds for the plus button and for the action of the empty state alike. The plus button also
  // needs a loaded list that is still below the role limit; an empty list can't have reached it,
  // so the empty state checks no more than this.
  const isOff = !canChange(obstacle) || creation.isBusy;

  // Goes through the agents of the server and not through the ids a role mentions, so an id
  // without an agent in `agents` adds nothing. With five agents, two of them at 'none', the row
  // says 3.
  const agentCount = (isOpen: (agentId: string) => boolean) =>
    t('mobile.server.roles.agentCount', { count: agents.filter(({ id }) => isOpen(id)).length });
  return (
    <SettingsPage
      title={t('mobile.server.route.roles')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.roles.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.roles.unsupported'),
        failed: 'mobile.server.roles.loadFailed',
      }}
      onRefresh={query.refetch}
      form={creation}
      right={
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.server.roles.create')}
          disabled={isOff || !list || list.length >= AGENT_ACCESS_ROLE_LIMIT}
          onPress={creation.create}
        />
      }
    >
      {everyone && list && (
        <>
          <Note>{t('mobile.server.roles.description')}</Note>
          <ToolsSection footer={t('mobile.server.roles.everyoneHint')}>
            <LinkRow
              title={t('mobile.server.roles.everyone')}
              glyph={GLYPHS.usersThree}
              subtitle={agentCount((id) => everyoneLevel(everyone, id) !== 'none')}
              href={rolePage(serverId, { everyone: '1' })}
            />
          </ToolsSection>
          {list.length > 0 && (
            <ToolsSection
              title={t('mobile.server.roles.title')}
              footer={t('mobile.server.roles.assignHint')}
            >
              {list.map((role) => (
                <LinkRow
                  key={role.id}
                  title={role.name}
                  glyph={GLYPHS.shield2}
                  subtitle={agentCount((id) => roleLevel(role, id) !== 'none')}
                  meta={t('mobile.server.roles.memberCount', { count: role.memberIds.length })}
                  href={rolePage(serverId, { roleId: role.id })}
                />
              ))}
            </ToolsSection>
          )}
          {list.length === 0 && (
            <EmptyState
              glyph={GLYPHS.shield2}
              title={t('mobile.server.roles.empty')}
              action={t('mobile.server.roles.create')}
              onAction={isOff ? undefined : creation.create}
            />
          )}
        </>
      )}
    </SettingsPage>
  );
}

/** Makes a role that gives nothing yet, and opens it. */
function useRoleCreation(serverId: string, { save, hasHappened }: ServerRoles) {
  const { t } = useText();
  const page = useNavigation();
  const { run, isBusy, error } = useChange();
  // Kept until the role is there, so that another press makes no second one.
  const [id, setId] = useState(() => random.uuid());
  return {
    isBusy,
    error,
    async create(): Promise<void> {
      haptics.impact('light');
      const name = t('mobile.server.roles.newRole');
      // Changes the roles it is given in place, and does nothing if one of them already has this
      // id. Applied twice it still leaves one role: the first time `every` finds no match and the
      // role is pushed, the second time it finds it. That matters because the same edit goes to
      // `save` and to `hasHappened`. An empty list passes `every` too, so the first role is added
      // as well.
      const add: AccessEdit = ({ roles }) => {
        if (roles.every((role) => role.id !== id)) {
          roles.push({ id, name, agents: {}, memberIds: [] });
        }
      };
      const isThere = await run(() => save(add), {
        failed: 'mobile.server.roles.saveFailed',
        hasHappened: () => hasHappened(add),
      });
      // The id stays as it was after a failure, so the next press tries to save the same role
      // again.
      if (!isThere) return;
      // Readies an id for the next role. `id` in this call still holds the old value, so the page
      // opened below is that of the role just saved.
      setId(random.uuid());
      // Whoever has gone on meanwhile is not taken from where they are.
      if (page.isFocused()) openPage(rolePage(serverId, { roleId: id }));
    },
  };
}
