/*
 * Draws the start page of one agent: a header with three counts, then grouped rows that lead to
 * its other pages. The routines, skills and memories are read once in AgentProfileScreen and used
 * twice, as numbers in the header and as subtitles in MainList. PAGES ties a page name to its icon
 * and title, and PageRow turns such an entry into a link. Which optional rows appear is decided by
 * the flags that useServerChecks returns for the agent's server. The last groups of SettingsGroups
 * wait for the session settings above them to load, so the order on screen stays steady.
 */
import { useState } from 'react';
import { agentPermissionLevel } from '#/contracts/agents/agent-permission-settings';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useReason } from '#/features/pages/model/use-reason';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { useAwaited } from '#/shared/lib/use-lasting';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { Note, ProfileHeader } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, List, SectionLabel } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { SIZES } from '#/ui/tokens';
import { PERMISSION_LABEL } from '../model/agent-permission-texts';
import { useAgentAdminSettings } from '../model/use-agent-admin-settings';
import {
  type AgentPageName,
  agentPageHref,
  openAgentPage,
  useAgentPage,
  useAgentPageParams,
} from '../model/use-agent-page';
import { useAgentMemories, useAgentRoutines, useAgentSkills } from '../model/use-agent-records';
import { useSessionSettings } from '../model/use-session-settings';
import { AgentActions } from './agent-actions-section';
import { AgentBackupModelsRow } from './agent-backup-models-row';
import { AgentBrowserProfileRow } from './agent-browser-profile-row';
import { AgentFoldersRow } from './agent-folders-row';
import { AgentNotificationLevelRow } from './agent-notification-level-row';
import { AgentPageScreen } from './agent-page-screen';
import { AgentSessionSettingsSection } from './agent-session-settings';
import { AgentTasksRow } from './agent-tasks-row';

/**
 * Handed to reason() for the 'away' obstacle. It stands outside the component, so each render
 * passes the same object.
 */
const AWAY = { stale: 'mobile.agent.edit.unavailable' } as const;

/** Who an agent is, and where all of its pages begin. */
export function AgentProfileScreen() {
  const { t, format } = useText();
  const reason = useReason();
  const { agentId: id } = useAgentPageParams();
  const { serverId, available } = useAgentPage();
  // The three reads are made here and not in MainList because the header needs the same lists.
  // Each also gets `available`, which says whether the server can be asked now.
  const routines = useAgentRoutines({ id, serverId }, available);
  const { skills } = useAgentSkills({ id, serverId }, available);
  const memories = useAgentMemories({ id, serverId }, available);
  // Stays undefined until there is a list, so that told() can tell "not read yet" from an empty
  // list. Only the row uses this filtered list: with three routines of which one is inactive, the
  // row says 2 while the header counts 3.
  const active = routines.data?.filter((routine) => routine.active);
  // Worked out here and spread into the rows by MainList, so the rows need no reads of their own.
  // The last argument is the whole read, since told() needs its isFetching where there is no list.
  const records = {
    routines: told(t, 'mobile.agentPage.routinesActive', active, routines),
    skills: told(t, 'mobile.agentPage.skillsInstalled', skills.data, skills),
    memories: told(t, 'mobile.agentPage.memoriesSaved', memories.data, memories),
  };
  // `as const` keeps the page names and text keys as literal types, which openAgentPage and t
  // need; as plain strings they would not type-check. `one` is the label for a count of exactly
  // one.
  const stats = [
    {
      page: 'routines',
      title: 'mobile.agent.info.routines.title',
      one: 'mobile.agent.record.routine',
      list: routines.data,
    },
    {
      page: 'skills',
      title: 'mobile.agent.info.skills.title',
      one: 'mobile.marketplace.kind.skill',
      list: skills.data,
    },
    {
      page: 'memories',
      title: 'mobile.agent.info.memories.title',
      one: 'mobile.agent.record.memory',
      list: memories.data,
    },
  ] as const;
  // A refresh hands back one promise for all three reads, which resolves only when the last of
  // them has. In the header, a list that is absent shows a dash, while an empty one shows 0. The
  // singular label is taken for a length of 1 only, so 0 and 5 both use the general title.
  return (
    <AgentPageScreen
      title={t('mobile.agentPage.title')}
      hideOfflineNote
      right={({ agent }) => (
        <IconButton
          glyph={GLYPHS.pencilSquare}
          label={t('mobile.agentPage.edit')}
          onPress={() => openAgentPage(agent, 'appearance')}
        />
      )}
      onRefresh={() => Promise.all([routines.refetch(), skills.refetch(), memories.refetch()])}
    >
      {({ agent, host, obstacle }) => (
        <>
          <ProfileHeader
            avatar={
              <AgentAvatar
                agentId={id}
                serverId={serverId}
                seed={agent.avatarSeed}
                hue={agent.avatarHue}
                size={SIZES.profileAvatar}
                rings
              />
            }
            title={agent.name}
            subtitle={joinFacts(
              agent.title.trim(),
              t(available ? 'mobile.agentPage.online' : 'mobile.agentPage.offline'),
            )}
            stats={stats.map(({ page, title, one, list }) => ({
              label: t(list?.length === 1 ? one : title),
              value: list ? format.number(list.length) : '–',
              // Takes the same page name that PageRow uses for its link, so a count and the row
              // below it lead to the same place.
              onPress: () => openAgentPage(agent, page),
            }))}
          />
          {obstacle === 'away' && <Note tone="warn">{reason('away', AWAY, 'list')}</Note>}
          <MainList agent={agent} available={available} records={records} />
          <SettingsGroups agent={agent} host={host} available={available} />
        </>
      )}
    </AgentPageScreen>
  );
}

/**
 * What MainList, SettingsGroups and RulesGroup have in common. `available` is passed down from the
 * screen rather than read again, so that all groups of one render agree on it.
 */
type Props = { agent: WorkspaceAgent; available: boolean };

/** The rows that lead on, by the page that they open. */
const PAGES = {
  routines: { glyph: GLYPHS.alarm1, title: 'mobile.agent.info.routines.title' },
  skills: { glyph: GLYPHS.layers, title: 'mobile.agent.info.skills.title' },
  memories: { glyph: GLYPHS.lightBulb, title: 'mobile.agent.info.memories.title' },
  permissions: { glyph: GLYPHS.shield2, title: 'mobile.agent.permissions.title' },
  runtime: { glyph: GLYPHS.lightning, title: 'mobile.agent.runtime.model' },
  appearance: { glyph: GLYPHS.paintRoller, title: 'mobile.agent.route.appearance' },
  files: { glyph: GLYPHS.files, title: 'mobile.agent.info.files.title' },
  tables: { glyph: GLYPHS.database, title: 'mobile.agent.tables.title' },
  usage: { glyph: GLYPHS.chartBar, title: 'mobile.agent.info.usage.title' },
  publish: { glyph: GLYPHS.upload, title: 'mobile.agent.publish.title' },
  advanced: { glyph: GLYPHS.sliders, title: 'mobile.agent.advanced.title' },
} as const satisfies Partial<Record<AgentPageName, { glyph: IconGlyph; title: MobileKey }>>;

/**
 * `page` is limited to the keys of PAGES. A page without an icon and a title there is therefore a
 * type error here, not a row with a hole in it.
 */
type PageRowProps = {
  agent: WorkspaceAgent;
  page: keyof typeof PAGES;
  subtitle?: string;
  isPending?: boolean;
};

/**
 * The rest of the props, subtitle and isPending, are spread first, so they can't replace the
 * glyph, title and link that follow from `page`.
 */
function PageRow({ agent, page, ...row }: PageRowProps) {
  const { t } = useText();
  const { glyph, title } = PAGES[page];
  return <LinkRow {...row} glyph={glyph} title={t(title)} href={agentPageHref(agent, page)} />;
}

/**
 * Three states matter to told(): an array has been read, null means that there is nothing of the
 * kind, and undefined means that no answer is there yet.
 */
type Known = readonly unknown[] | null | undefined;
/**
 * Taken from PageRowProps so that the result can be spread into a PageRow. An empty array is
 * truthy and so gives a subtitle with count 0. Null gives isPending false and no subtitle;
 * undefined gives isPending true, but only while the read is fetching, so a read that has stopped
 * leaves no row waiting.
 */
type Told = Pick<PageRowProps, 'subtitle' | 'isPending'>;

/** What a row says of the records that it leads to; nothing where the server has none of the kind. */
const told = (
  t: TextBundle['t'],
  key: MobileKey,
  list: Known,
  read: { isFetching: boolean },
): Told =>
  list
    ? { subtitle: t(key, { count: list.length }) }
    : { isPending: list === undefined && read.isFetching };

/** What the agent does by itself, can do, knows, and may do. */
function MainList({
  agent,
  available,
  records,
}: Props & { records: Record<'routines' | 'skills' | 'memories', Told> }) {
  const { t } = useText();
  // One call asks for all the flags of this list. Either of the last two is enough for the
  // permissions row, while the browser profile row needs its own.
  const may = useServerChecks(
    agent.serverId,
    'canManageBrowserProfiles',
    'canManageAgentAccess',
    'canManageAgentHostSettings',
  );
  // The settings hook runs even where the permissions row is not drawn, because React needs the
  // same hooks on every render. Until settings are there the row has no subtitle; then
  // agentPermissionLevel reduces them to the level that picks the label.
  const address = { agentId: agent.id, serverId: agent.serverId, available };
  const { settings, state } = useAgentAdminSettings(address);
  return (
    <List>
      <PageRow agent={agent} page="routines" {...records.routines} />
      <PageRow agent={agent} page="skills" {...records.skills} />
      <PageRow agent={agent} page="memories" {...records.memories} />
      {may.canManageBrowserProfiles && (
        <AgentBrowserProfileRow agent={agent} leading={<IconTile glyph={GLYPHS.globe} />} />
      )}
      {(may.canManageAgentAccess || may.canManageAgentHostSettings) && (
        <PageRow
          agent={agent}
          page="permissions"
          subtitle={settings ? t(PERMISSION_LABEL[agentPermissionLevel(settings)]) : undefined}
          isPending={state === 'loading'}
        />
      )}
    </List>
  );
}

/** Everything else about the agent, in groups. */
function SettingsGroups({ agent, host, available }: Props & { host?: WorkspaceServer }) {
  const { t } = useText();
  const may = useServerChecks(
    agent.serverId,
    'canManageAgentBackupModels',
    'canManageSharedTables',
    'canUseTasks',
    'canPublishAgent',
  );
  // The host is optional, so the role can be undefined here. The result decides both whether the
  // session section is drawn and whether its settings are waited for.
  const administers = canAdministerServer(host?.role);
  // Uses the same hook as AgentSessionSettingsSection, but only for its isLoading. For a user who
  // doesn't administer the server the second argument is false, since no section will appear that
  // the groups below would have to wait for.
  const isAwaited = useAwaited(useSessionSettings(agent, available && administers).isLoading);
  // Starts as true if nothing is awaited on the first render, so the lower groups are then there
  // at once and don't flash in.
  const [hasWaited, setWaited] = useState(!isAwaited);
  // A one-way latch, set during render so that React renders again before it shows anything. The
  // `!hasWaited` test is needed, or each render would cause the next. Traced: while loading it is
  // false and the groups are hidden; when loading ends it turns true; a later load leaves it true,
  // so the groups don't vanish again.
  if (!isAwaited && !hasWaited) setWaited(true);
  // The session section is keyed by server and agent together. If either changes, React mounts a
  // new section, so no state of one agent carries over to another.
  return (
    <>
      <SectionLabel title={t('mobile.agent.groups.brain')} />
      <List>
        <PageRow agent={agent} page="runtime" subtitle={agent.model} />
        {may.canManageAgentBackupModels && (
          <AgentBackupModelsRow
            agent={agent}
            available={available}
            leading={<IconTile glyph={GLYPHS.refresh} />}
          />
        )}
        <PageRow agent={agent} page="appearance" />
      </List>
      <SectionLabel title={t('mobile.agent.groups.knows')} />
      <List>
        <PageRow agent={agent} page="files" />
        {may.canManageSharedTables && <PageRow agent={agent} page="tables" />}
      </List>
      <SectionLabel title={t('mobile.agent.groups.does')} />
      <List>
        {may.canUseTasks && (
          <AgentTasksRow agent={agent} leading={<IconTile glyph={GLYPHS.checkSquare} />} />
        )}
        <PageRow agent={agent} page="usage" />
        {may.canPublishAgent && <PageRow agent={agent} page="publish" />}
      </List>
      {administers && (
        <AgentSessionSettingsSection
          key={`${agent.serverId}:${agent.id}`}
          agent={agent}
          available={available}
        />
      )}
      {/* What stands above comes first: else it would push these away from the finger. */}
      {hasWaited && (
        <>
          <RulesGroup agent={agent} available={available} />
          <AgentActions agent={agent} available={available} />
        </>
      )}
    </>
  );
}

/** Nothing where the user can't change any of it. */
function RulesGroup({ agent, available }: Props) {
  const { t } = useText();
  // The two flags with rows of their own are taken out by name, and the other six land in
  // `advanced`. A check that is added to this list therefore counts towards the advanced row
  // unless it is taken out here too.
  const { canManageAgentFolders, canSetAgentNotificationLevel, ...advanced } = useServerChecks(
    agent.serverId,
    'canManageAgentFolders',
    'canSetAgentNotificationLevel',
    'canStartNewChat',
    'canManageAgentHostSettings',
    'canManageAgentTaskLimit',
    'canManageAgentNewChat',
    'canManageAgentPlanCard',
    'canManageBrowserProfiles',
  );
  // The right alone is not enough: an agent whose `notifications` is undefined gets neither the
  // row nor the footnote that explains it.
  const hasLevel = agent.notifications !== undefined && canSetAgentNotificationLevel;
  // One reason is enough: a non-empty workspace path, even for a user with none of the six rights,
  // or any one of the rights without a path.
  const hasAdvanced = Boolean(agent.workspacePath) || Object.values(advanced).some(Boolean);
  // Leaves before the label is drawn, since a heading would otherwise stand over an empty list.
  // Its three conditions must match those of the rows below: a new row needs its condition here as
  // well.
  if (!canManageAgentFolders && !hasLevel && !hasAdvanced) return null;
  return (
    <>
      <SectionLabel title={t('mobile.agent.groups.rules')} />
      <List>
        {canManageAgentFolders && (
          <AgentFoldersRow
            agent={agent}
            available={available}
            leading={<IconTile glyph={GLYPHS.folder1} />}
          />
        )}
        {hasLevel && (
          <AgentNotificationLevelRow agent={agent} leading={<IconTile glyph={GLYPHS.bell1} />} />
        )}
        {hasAdvanced && <PageRow agent={agent} page="advanced" />}
      </List>
      {hasLevel && <Footnote>{t('mobile.agent.notificationLevel.footer')}</Footnote>}
    </>
  );
}
