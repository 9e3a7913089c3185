/*
 * Manages the additional and the excluded folders of an agent, both stored on the agent object
 * that the host's chat holds. Adding and excluding run through a chain of checks in which the
 * first match decides the outcome, and the lists are written only when no check matched. Refusals
 * and coverage come back as ordinary answers with the current list, not as errors. Whether a
 * folder exists is decided by the sample's fixed FOLDERS, not by a disk.
 */
import {
  AGENT_FOLDER_BROWSE_LIMIT,
  AGENT_FOLDER_LIMIT,
  type AgentExclusionChange,
  type AgentFolderBrowse,
  type AgentFolderChange,
  type AgentFolderList,
  agentFolderName,
  agentFolderParent,
} from '#/contracts/agents/agent-folders';
import type { HostState } from '../../host-state';
import { existing } from '../../refusal';
import { FOLDERS, HOME, PROTECTED, SHARED, VOLUMES } from '../../sample/folders';

/**
 * A folder holds itself and what lies below it. The slash at the end matters: '/srv/a' holds
 * '/srv/a/b' but not '/srv/ab'. For '/' the trailing slash is removed first, so the prefix is '/'
 * and not '//'.
 */
const holds = (folder: string, path: string) =>
  path === folder || path.startsWith(`${folder.replace(/\/$/, '')}/`);

/** Which folders of the host each agent reaches beside its own, and which parts of them it doesn't. */
export class AgentFolders {
  constructor(private readonly host: HostState) {}

  /**
   * A folder that is gone stays in the list with found set to false, so that it can be replaced or
   * removed.
   */
  list(agentId: string): AgentFolderList {
    const { agent } = this.host.chat(agentId);
    const folders = (agent.additionalFolders ?? []).map((path) => ({
      path,
      found: FOLDERS.includes(path),
    }));
    const { workspacePath: workspace, excludedFolders: excluded = [] } = agent;
    return { workspace, shared: SHARED, folders, excluded };
  }

  /** The new folder may stand for one that is no longer there. */
  add(agentId: string, path: string, replace?: string): AgentFolderChange {
    const { workspace, folders } = this.list(agentId);
    // The folder to be replaced is taken out before the checks. It therefore can't cover the new
    // path, and a replacement still works when the list is full. Without a replace value nothing
    // is taken out.
    const others = folders.map((folder) => folder.path).filter((folder) => folder !== replace);
    const parent = others.find((folder) => holds(folder, path));
    const refuse = (refusal: string) =>
      this.#answer(agentId, path, { outcome: 'refused', refusal });
    const cover = (
      reason: NonNullable<AgentFolderChange['coverage']>['reason'],
      folder: string,
    ): AgentFolderChange =>
      this.#answer(agentId, path, { outcome: 'covered', coverage: { reason, folder } });

    // Coverage is checked before protection and existence, so a path that is already reachable is
    // reported as covered whatever else holds for it. The parent may be the path itself, which
    // tells 'already-added' from 'in-folder'.
    if (parent) return cover(parent === path ? 'already-added' : 'in-folder', parent);
    if (holds(workspace, path)) return cover('in-workspace', workspace);
    if (holds(SHARED, path)) return cover('in-shared', SHARED);
    if (PROTECTED.includes(path)) return refuse('protected');
    if (!FOLDERS.includes(path)) return refuse('missing');
    if (others.length >= AGENT_FOLDER_LIMIT) return refuse('limit');
    // The new path goes last. Entries that lie below it stay in the list, unlike in exclude.
    this.#set(agentId, [...others, path]);
    return this.#answer(agentId, path, { outcome: 'added' });
  }

  /**
   * A path that isn't in the list changes nothing, yet the outcome is still 'removed'.
   */
  remove(agentId: string, path: string): AgentFolderChange {
    const { folders } = this.list(agentId);
    const others = folders.filter((folder) => folder.path !== path);
    this.#set(
      agentId,
      others.map((folder) => folder.path),
    );
    return this.#answer(agentId, path, { outcome: 'removed' });
  }

  exclude(agentId: string, path: string): AgentExclusionChange {
    const { workspace, folders, excluded } = this.list(agentId);
    const roots = [workspace, SHARED, ...folders.map((folder) => folder.path)];
    const folder = excluded.find((other) => holds(other, path));
    const refuse = (refusal: string) =>
      this.#answer(agentId, path, { outcome: 'refused', refusal });

    // An exclusion holds itself too, so excluding the same folder twice gives 'covered' the second
    // time.
    if (folder) return this.#answer(agentId, path, { outcome: 'covered', folder });
    // A root has to be caught before the next check, which it would pass, because each root holds
    // itself.
    if (roots.includes(path)) return refuse('root');
    if (!roots.some((root) => holds(root, path))) return refuse('outside');
    if (!FOLDERS.includes(path)) return refuse('missing');
    if (excluded.length >= AGENT_FOLDER_LIMIT) return refuse('limit');
    // Exclusions below the new one become redundant and are dropped: with '/a/b' and '/a/c'
    // excluded, adding '/a' leaves just '/a'.
    this.#exclude(agentId, [...excluded.filter((other) => !holds(path, other)), path]);
    return this.#answer(agentId, path, { outcome: 'excluded' });
  }

  /**
   * Matches the exact path only. Including '/a/b' while '/a' is excluded leaves the list as it
   * was.
   */
  include(agentId: string, path: string): AgentExclusionChange {
    const { excluded } = this.list(agentId);
    this.#exclude(
      agentId,
      excluded.filter((other) => other !== path),
    );
    return this.#answer(agentId, path, { outcome: 'included' });
  }

  browse(path: string | null): AgentFolderBrowse {
    const folder = existing(
      FOLDERS.find((known) => known === (path ?? HOME)),
      'The folder is no longer there.',
    );
    // Direct children only. The root is skipped, as it is no folder's child.
    const inside = FOLDERS.filter((other) => other !== '/' && agentFolderParent(other) === folder);
    return {
      path: folder,
      parentPath: folder === '/' ? null : agentFolderParent(folder),
      entries: inside
        .slice(0, AGENT_FOLDER_BROWSE_LIMIT)
        .map((entry) => ({ name: agentFolderName(entry), path: entry })),
      truncated: inside.length > AGENT_FOLDER_BROWSE_LIMIT,
      home: HOME,
      volumes: VOLUMES,
    };
  }

  #set(agentId: string, folders: string[]): void {
    this.host.chat(agentId).agent.additionalFolders = folders;
    this.host.agentsChanged();
  }

  #exclude(agentId: string, folders: string[]): void {
    this.host.chat(agentId).agent.excludedFolders = folders;
    this.host.agentsChanged();
  }

  /**
   * Reads the list anew, so callers have to write their change before they answer.
   */
  #answer<Change extends object>(agentId: string, path: string, change: Change) {
    return { list: this.list(agentId), path, ...change };
  }
}
