/*
 * Edits how far each agent of a server may be used, either for one role or for everyone.
 * RoleScreen picks the page from the route; both pages share usePageState for what stands in the
 * way and useLevels for the map of levels, and differ in where in the access record that map lies.
 * Levels are saved at each choice, while a role's name goes through an editor with a draft. Edits
 * are functions applied to the access record, which lets the deletion use the same one for sending
 * and for checking whether it has happened.
 */
import { useLocalSearchParams } from 'expo-router';
import {
  AGENT_ACCESS_LEVELS,
  AGENT_ACCESS_ROLE_NAME_LIMIT,
  type AgentAccessChange,
  type AgentAccessLevel,
  type AgentAccessMap,
  type AgentAccessRole,
  type AgentAccessSnapshot,
} from '#/contracts/agents/agent-access';
import { SettingsPage } from '#/features/pages/components/settings-page';
import {
  adminRefusal,
  canChange,
  type PageTexts,
  readState,
} from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { lastError } from '#/shared/lib/last-error';
import { firstOf } from '#/shared/lib/route-parameter';
import { useEditor } from '#/shared/lib/use-editor';
import { useSetting } from '#/shared/lib/use-setting';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { SIZES } from '#/ui/tokens';
import { type AccessEdit, everyoneLevel, roleLevel, tellsAll } from '../model/server-roles';
import { type ServerRoles, useServerRoles } from '../model/use-server-roles';

/** What one role gives its members, or what everyone may do. */
export function RoleScreen() {
  const { serverId } = useSettingsServer();
  const params = useLocalSearchParams<{ roleId?: string; everyone?: string }>();
  const roleId = firstOf(params.roleId);
  const roles = useServerRoles(serverId);
  // The everyone parameter counts by its presence, whatever its value. A roleId found in the list
  // still wins over it, and until the list is there the parameter alone decides.
  const isEveryone = firstOf(params.everyone) !== null && !roles.list?.some(isRole(roleId));
  return isEveryone ? (
    <EveryonePage serverId={serverId} roles={roles} />
  ) : (
    <RolePage serverId={serverId} roles={roles} roleId={roleId} />
  );
}

/**
 * Takes the id first, so the result can be handed straight to some and find. A null id matches no
 * role.
 */
const isRole =
  (roleId: string | null) =>
  ({ id }: AgentAccessRole): boolean =>
    id === roleId;

type PageProps = { serverId: string; roles: ServerRoles };

/**
 * The caller says through isThere what the page needs from the record: one role, or the part about
 * everyone. The texts are the same for both.
 */
function usePageState(
  { serverId, roles }: PageProps,
  isThere: (access: AgentAccessSnapshot) => boolean,
) {
  const { server } = useSettingsServer();
  const { canManageServerRoles: allowed } = useServerChecks(serverId, 'canManageServerRoles');
  const obstacle = useObstacle(serverId, { allowed, data: readState(roles.query, isThere) });
  const texts: PageTexts = {
    away: 'mobile.server.roles.unavailable',
    refused: adminRefusal(server?.role, 'mobile.server.roles.unsupported'),
    failed: 'mobile.server.roles.loadFailed',
    gone: 'mobile.server.roles.gone',
  };
  return { obstacle, texts };
}

function EveryonePage(props: PageProps) {
  const { t } = useText();
  const { roles } = props;
  const { obstacle, texts } = usePageState(props, tellsAll);
  // The two functions look at the same place, one for reading and one for changing. Without a
  // record for everyone there is no level function, the value is null and the section is not
  // drawn.
  const levels = useLevels(roles, {
    levelsOf: ({ everyone }) => everyone && ((agentId) => everyoneLevel(everyone, agentId)),
    mapIn: ({ everyone }) => everyone,
  });
  const title = t('mobile.server.roles.everyone');
  return (
    <SettingsPage
      title={title}
      obstacle={obstacle}
      texts={texts}
      onRefresh={roles.query.refetch}
      form={levels}
    >
      {levels.value && (
        <Levels
          roles={roles}
          levels={levels}
          title={title}
          footer={t('mobile.server.roles.everyoneHint')}
          disabled={levels.isBusy}
        />
      )}
    </SettingsPage>
  );
}

/**
 * Name and levels are saved separately but shown as one form, so each waits for the other: the
 * editor is unavailable while levels are being saved, and the levels are off while the form is
 * busy.
 */
function RolePage({ roleId, ...props }: PageProps & { roleId: string | null }) {
  const { t } = useText();
  const { roles } = props;
  const isIt = isRole(roleId);
  const { obstacle, texts } = usePageState(props, (access) => access.roles?.some(isIt) ?? false);
  // The role is looked up anew in each record that comes in, so the levels follow the server's
  // latest answer and end as null once the role is missing from it.
  const levels = useLevels(roles, {
    levelsOf(access) {
      const role = access.roles?.find(isIt);
      return role && ((agentId) => roleLevel(role, agentId));
    },
    // Undefined when the role has been deleted meanwhile; useLevels then has no map of this role
    // to write into.
    mapIn: (access) => access.roles.find(isIt)?.agents,
  });
  // The name is kept as a draft beside the record and goes to the server only through save.
  const form = useEditor({
    record: roles.list?.find(isIt),
    draftOf: (role) => ({ name: role?.name ?? '' }),
    // Spaces around the name are cut: "  Ops " is sent as "Ops". A name of nothing but spaces
    // gives null, meaning there is no input to save.
    inputOf: ({ name }) => name.trim() || null,
    available: canChange(obstacle) && !levels.isBusy,
    // Renames the role inside the record that roles.save hands in. If it is no longer there,
    // nothing is renamed and the answer yields null in place of the role.
    async save(name) {
      const answer = await roles.save((access) => {
        const role = access.roles.find(isIt);
        if (role) role.name = name;
      });
      return answer.roles?.find(isIt) ?? null;
    },
    // Looks for the role in a fresh read; null stands for both a failed lookup and a role that is
    // not there.
    find: async () => (await roles.readAgain())?.roles?.find(isIt) ?? null,
    failed: 'mobile.server.roles.saveFailed',
  });
  const name = form.record?.name ?? '';
  const isBusy = form.isBusy || levels.isBusy;
  const isOff = isBusy || !canChange(obstacle);

  // Nothing is sent before the user has agreed. After that the order matters: delete, leave the
  // page, and only then show the record without the role.
  const remove = async () => {
    const question = {
      title: t('mobile.server.roles.deleteTitle', { name }),
      body: t('mobile.server.roles.deleteBody'),
      yes: t('mobile.server.roles.delete'),
    };
    if (!(await askFirst(question))) return;
    haptics.impact('medium');
    // Applying it again to a record without the role changes nothing, so it can serve for the
    // request and for the check in isGone alike.
    const edit: AccessEdit = (access) => {
      access.roles = access.roles.filter((role) => !isIt(role));
    };
    // Filled only if the request itself answers. When the deletion is established through isGone
    // instead, it stays undefined and there is no record to show.
    let answer: AgentAccessSnapshot | undefined;
    const isGone = await form.run(
      async () => {
        // Uses send and keeps the answer back, since showing it now would take the role from under
        // the open page.
        answer = await roles.send(edit);
      },
      {
        failed: 'mobile.server.roles.saveFailed',
        // Asks whether the edit has already taken effect, so a request that ended without an
        // answer need not count as a failed deletion.
        isGone: () => roles.hasHappened(edit),
      },
    );
    // The page stays open with the role on it, and the form's error is merged into the one shown.
    if (!isGone) return;
    form.leave(() => {
      goBack();
      // Not before: the page would say that its role is gone.
      if (answer) void roles.show(answer);
    });
  };
  return (
    <SettingsPage
      title={name || t('mobile.server.route.role')}
      // The server may tell of the deletion before it answers.
      obstacle={obstacle === 'gone' && form.isBusy ? null : obstacle}
      texts={texts}
      onRefresh={roles.query.refetch}
      form={{ ...form, isBusy, error: lastError(form, levels) }}
    >
      {form.isKnown && (
        <>
          <Field
            label={t('mobile.server.roles.name')}
            value={form.draft.name}
            autoCapitalize="words"
            maxLength={AGENT_ACCESS_ROLE_NAME_LIMIT}
            returnKeyType="done"
            onChangeText={(text) => form.edit({ name: text })}
            onSubmit={form.save}
          />
          <Levels
            roles={roles}
            levels={levels}
            title={name}
            footer={t('mobile.server.roles.roleHint')}
            disabled={isOff}
          />
          <ToolsSection>
            <DestructiveRow
              title={t('mobile.server.roles.delete')}
              disabled={isOff}
              onPress={remove}
            />
          </ToolsSection>
        </>
      )}
    </SettingsPage>
  );
}

/**
 * Separates where the levels lie from how they are saved, so useLevels need not know whether it
 * serves a role or everyone.
 */
type LevelsSource = {
  /** The level of each agent, also of one that the server's record leaves out. */
  levelsOf: (access: AgentAccessSnapshot) => ((agentId: string) => AgentAccessLevel) | undefined;
  /** Where the levels are changed. */
  mapIn: (access: AgentAccessChange) => AgentAccessMap | undefined;
};

/** The level of each agent of the server, saved at once. */
function useLevels({ query, agents, save, readAgain }: ServerRoles, source: LevelsSource) {
  // Goes by the server's agents and not by the stored entries, so each agent gets a level. With
  // agents a and b and a record that names only a, the map still has both, b with what levelsOf
  // gives for it. Null means that the role or the part about everyone was not found.
  const heldIn = (access: AgentAccessSnapshot | undefined): AgentAccessMap | null => {
    const levelOf = access && source.levelsOf(access);
    return levelOf ? Object.fromEntries(agents.map(({ id }) => [id, levelOf(id)])) : null;
  };
  // The change holds only the agents that were picked, and Object.assign lays it over the stored
  // map, leaving the other entries alone. If mapIn finds no map, the change lands in a passing
  // object and the record stays as it was.
  return useSetting<AgentAccessMap | null>(
    heldIn(query.data),
    (change) => save((access) => Object.assign(source.mapIn(access) ?? {}, change)),
    { failed: 'mobile.server.roles.saveFailed', read: async () => heldIn(await readAgain()) },
  );
}

/**
 * The title is used inside each agent's sheet to name whose level is being chosen, not as the
 * heading of the section.
 */
type LevelsProps = {
  roles: ServerRoles;
  levels: ReturnType<typeof useLevels>;
  title: string;
  footer: string;
  disabled: boolean;
};

/**
 * An agent without a known level gets the empty value, which is none of the options, so nothing
 * appears as chosen. The same empty value is filtered out in onChange, so only a real level
 * reaches set, as a change for that one agent.
 */
function Levels({ roles: { agents }, levels, title, footer, disabled }: LevelsProps) {
  const { t } = useText();
  const { value, set } = levels;
  return (
    <ToolsSection title={t('mobile.server.roles.agents')} footer={footer}>
      {agents.length === 0 && <Row title={t('mobile.server.roles.noAgents')} wrap />}
      {agents.map((agent) => (
        <PickerRow<AgentAccessLevel | ''>
          key={agent.id}
          title={agent.name}
          leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
          sheetTitle={t('mobile.server.roles.agentLevel', { role: title, agent: agent.name })}
          value={value?.[agent.id] ?? ''}
          options={AGENT_ACCESS_LEVELS.map((level) => ({
            value: level,
            label: t(`mobile.server.roles.level.${level}`),
          }))}
          disabled={disabled}
          onChange={(level) => level && set({ [agent.id]: level })}
        />
      ))}
    </ToolsSection>
  );
}
