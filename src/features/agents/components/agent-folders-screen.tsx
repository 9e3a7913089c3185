/*
 * Shows the folders an agent can use and those kept from it, and lets the user change both lists.
 * The screen component gathers the page's address, the folder query and the access level, and
 * hands them down once both reads have settled. Removing and including go through one shared path:
 * ask the user, send the request, then store the list from the answer under the query's key.
 * Adding, locating and excluding happen on the folder browser page, which is told by its `mode`
 * parameter what the choice is for.
 */
import {
  AGENT_FOLDER_LIMIT,
  type AgentFolderEntry,
  type AgentFolderList,
  agentExclusionPlace,
  agentFolderName,
  agentFolderParent,
} from '#/contracts/agents/agent-folders';
import { adminRefusal, readState, stateOfAll } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { openPage } from '#/shared/lib/open-page';
import { putAnswer } from '#/shared/lib/query-client';
import { textParameter } from '#/shared/lib/route-parameter';
import { useChange } from '#/shared/lib/use-change';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { PERMISSION_LABEL } from '../model/agent-permission-texts';
import { FOLDERS_FAILURE, useAgentAccess, useAgentFolders } from '../model/use-agent-folders';
import { agentPageHref, useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { AgentPageScreen } from './agent-page-screen';

/** Which folders on the server the agent may use. */
export function AgentFoldersScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, agent: shown, host, available } = useAgentPage();
  const address = { agentId, serverId, available };
  // This check decides only whether the page is allowed; the row that leads to the permissions has
  // checks of its own in `AccessOfAgent`.
  const { canManageAgentFolders } = useServerChecks(serverId, 'canManageAgentFolders');
  const folders = useAgentFolders(address);
  // The agent may not be known yet, so its provider can be undefined here.
  const access = useAgentAccess(address, shown?.provider);
  // `data` is tested again inside the children, because `AgentPageScreen` calls them as soon as it
  // has an agent, whatever state the reads are in. Without that test the list below would be drawn
  // from undefined.
  const { data, refetch } = folders.query;
  return (
    <AgentPageScreen
      title={t('mobile.agent.folders.title')}
      allowed={canManageAgentFolders}
      // The page can do without the agent's rights, but not have them come late.
      data={stateOfAll([readState(folders.query), access.isLoading ? 'loading' : 'ready'])}
      texts={{
        refused: adminRefusal(host?.role, 'mobile.agent.folders.unsupported'),
        failed: 'mobile.agent.folders.readFailed',
      }}
      onRefresh={refetch}
    >
      {({ agent }) =>
        data &&
        !access.isLoading && (
          <AgentFolders
            agent={agent}
            available={available}
            list={data}
            access={access}
            folders={folders}
          />
        )
      }
    </AgentPageScreen>
  );
}

type Props = {
  agent: WorkspaceAgent;
  available: boolean;
  list: AgentFolderList;
  access: ReturnType<typeof useAgentAccess>;
  folders: ReturnType<typeof useAgentFolders>;
};

function AgentFolders({ agent, available, list, access, folders }: Props) {
  const { t } = useText();
  const { removeAgentFolder, includeAgentFolder } = useMobileWorkspaceActions();
  const { queryKey, readAgain } = folders;
  const { run, isBusy } = useChange();
  // One busy flag covers the whole page: while any removal or inclusion runs, every button and
  // link that leads to another change is off, not just the one of the folder concerned.
  const isOff = !available || isBusy;

  // Sends one change and puts the list from its answer into the query cache, so the page follows
  // the server's list and not a guess made here. `send` makes the request; `isIn` tells from a
  // list whether the change is part of it, and has to fit what `send` does.
  const change = (
    send: () => Promise<{ list: AgentFolderList }>,
    isIn: (latest: AgentFolderList) => boolean,
  ) =>
    run(async () => putAnswer(queryKey, (await send()).list), {
      ...FOLDERS_FAILURE,
      // Judges by the list that `readAgain` brings whether the change took effect. When that read
      // gives no list, the answer is no, since nothing proves the change.
      async hasHappened() {
        const latest = await readAgain();
        return latest !== undefined && isIn(latest);
      },
    });
  // Nothing is sent until the user agrees. The question names the folder by its short name, while
  // the request and the later comparison use the full path.
  const remove = async (path: string) => {
    const names = { agent: agent.name, folder: agentFolderName(path) };
    const isSure = await askFirst({
      title: t('mobile.agent.folders.removeTitle', names),
      body: t('mobile.agent.folders.removeBody', names),
      yes: t('common.remove'),
    });
    if (!isSure) return;
    await change(
      () => removeAgentFolder({ agentId: agent.id, path }, agent.serverId),
      (latest) => latest.folders.every((folder) => folder.path !== path),
    );
  };
  // Lifts an exclusion in the same steps as `remove`, but asks a question marked harmless and
  // looks for the path in `excluded` instead of `folders`.
  const include = async (path: string) => {
    const names = { agent: agent.name, folder: agentFolderName(path) };
    const isSure = await askFirst({
      title: t('mobile.agent.folders.includeTitle', names),
      body: t('mobile.agent.folders.includeBody', names),
      yes: t('mobile.agent.folders.includeConfirm'),
      isHarmless: true,
    });
    if (!isSure) return;
    await change(
      () => includeAgentFolder({ agentId: agent.id, path }, agent.serverId),
      (latest) => !latest.excluded.includes(path),
    );
  };

  const placeNames = {
    workspace: t('mobile.agent.folders.workspace'),
    shared: t('mobile.agent.folders.shared'),
  };
  // Browsing for an exclusion starts in the first added folder that is found. With a missing
  // folder first and a found one second, that is the second; with no folders, or only missing
  // ones, it is the workspace.
  const excludeFrom = list.folders.find(({ found }) => found)?.path ?? list.workspace;
  return (
    <>
      <AccessOfAgent agent={agent} access={access} />
      <ToolsSection title={t('mobile.agent.folders.always')}>
        <ControlRow
          title={placeNames.workspace}
          subtitle={list.workspace}
          leading={<IconTile glyph={GLYPHS.folder1} />}
        />
        <ControlRow
          title={placeNames.shared}
          subtitle={list.shared}
          leading={<IconTile glyph={GLYPHS.folder1} />}
        />
      </ToolsSection>
      <ToolsSection title={t('mobile.agent.folders.added')}>
        {list.folders.map((folder) => (
          <AddedFolder
            key={folder.path}
            folder={folder}
            disabled={isOff}
            onLocate={() => {
              // The present path travels along as `replace`, so the browser page knows which entry
              // the new place is for.
              const extras = { mode: 'locate', replace: textParameter(folder.path) };
              openPage(agentPageHref(agent, 'folder-browser', extras));
            }}
            onRemove={() => remove(folder.path)}
          />
        ))}
        <LinkRow
          title={t('mobile.agent.folders.add')}
          leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
          chevron={false}
          disabled={isOff || list.folders.length >= AGENT_FOLDER_LIMIT}
          href={agentPageHref(agent, 'folder-browser', { mode: 'add' })}
        />
      </ToolsSection>
      <ToolsSection title={t('mobile.agent.folders.excluded')}>
        {list.excluded.map((path) => {
          const folder = agentFolderName(path);
          // Where `agentExclusionPlace` has no answer, the subtitle falls back to the path of the
          // parent folder.
          const place = agentExclusionPlace(path, list, placeNames) ?? agentFolderParent(path);
          return (
            <ControlRow
              key={path}
              title={folder}
              subtitle={t('mobile.agent.folders.excludedIn', { folder: place })}
              leading={<IconTile glyph={GLYPHS.lock} />}
              trailing={
                <IconButton
                  glyph={GLYPHS.xmark}
                  label={t('mobile.agent.folders.include', { folder })}
                  variant="plain"
                  disabled={isOff}
                  onPress={() => include(path)}
                />
              }
            />
          );
        })}
        <LinkRow
          title={t('mobile.agent.folders.exclude')}
          leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
          chevron={false}
          disabled={isOff || list.excluded.length >= AGENT_FOLDER_LIMIT}
          href={agentPageHref(agent, 'folder-browser', {
            mode: 'exclude',
            path: textParameter(excludeFrom),
          })}
        />
      </ToolsSection>
    </>
  );
}

/** How far the agent may go: beyond "workspace only", its folders may not hold it. */
function AccessOfAgent({ agent, access }: Pick<Props, 'agent' | 'access'>) {
  const { t } = useText();
  const { canManageAgentAccess, canManageAgentHostSettings } = useServerChecks(
    agent.serverId,
    'canManageAgentAccess',
    'canManageAgentHostSettings',
  );
  const { label, wide } = access;
  // `wide` is both the condition and the text placed in the sentence. Without wide access there is
  // no note, and the footer below then gets undefined in place of null.
  const note =
    wide &&
    t('mobile.agent.folders.wideAccess', {
      access: wide,
      agent: agent.name,
      workspace: t(PERMISSION_LABEL.workspace),
    });
  // The permissions page admits users with either of these two rights. With neither, the link
  // would lead to a refusal, so only the note remains, if there is one.
  if (!canManageAgentAccess && !canManageAgentHostSettings) return note && <Note>{note}</Note>;
  return (
    <ToolsSection footer={note ?? undefined}>
      <LinkRow
        title={t('mobile.agent.permissions.title')}
        subtitle={label}
        href={agentPageHref(agent, 'permissions')}
      />
    </ToolsSection>
  );
}

type AddedFolderProps = {
  folder: AgentFolderEntry;
  disabled: boolean;
  onLocate: () => void;
  onRemove: () => void;
};

/**
 * Draws an added folder in one of two forms. Both carry the remove button, so a folder that is
 * gone from the server can still be taken off the list.
 */
function AddedFolder({ folder, disabled, onLocate, onRemove }: AddedFolderProps) {
  const { t } = useText();
  const { path, found } = folder;
  const title = agentFolderName(path);
  const parent = agentFolderParent(path);
  const removal = (
    <IconButton
      glyph={GLYPHS.xmark}
      label={t('mobile.agent.folders.remove', { folder: title })}
      variant="plain"
      disabled={disabled}
      onPress={onRemove}
    />
  );
  // A found folder has nothing to open: the row itself takes no press, only its button does.
  if (found) {
    return (
      <ControlRow
        title={title}
        subtitle={parent}
        leading={<IconTile glyph={GLYPHS.folder1} />}
        trailing={removal}
      />
    );
  }
  // A missing folder makes the whole row a button that starts locating it. The spoken label names
  // that action, which the visible title does not.
  return (
    <ControlRow
      title={title}
      subtitle={t('mobile.agent.folders.notFound', { path: parent })}
      accessibilityLabel={`${title}, ${t('mobile.agent.folders.locate')}`}
      leading={<IconTile glyph={GLYPHS.fileQuestion} tone="warn" />}
      trailing={removal}
      disabled={disabled}
      onPress={onLocate}
    />
  );
}
