import { guardedDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isString } from '../values/value-guards';

/** The most folders that can be added to an agent, and the most that can be excluded. */
export const AGENT_FOLDER_LIMIT = 100;
/** The most entries of one folder listing. */
export const AGENT_FOLDER_BROWSE_LIMIT = 1000;

// Lists have no bound of their own here: a host may allow more than this client offers.
const isPath = textUpTo(INPUT_LIMITS.path);
const isPathList = listOf(isPath);

/** The folders as an agent's summary carries them. */
export const isAgentAdditionalFolders = isPathList;

export type AgentFolderEntry = {
  path: string;
  /** False when the folder no longer exists on the host. */
  found: boolean;
};

export type AgentFolderList = {
  /** Always reachable, like the shared folder. */
  workspace: string;
  shared: string;
  folders: AgentFolderEntry[];
  excluded: string[];
};

const isAgentFolderList = recordGuard<AgentFolderList>({
  workspace: isPath,
  shared: isPath,
  folders: listOf(recordGuard<AgentFolderEntry>({ path: isPath, found: isBoolean })),
  excluded: isPathList,
});

const COVERAGE_REASONS = ['already-added', 'in-workspace', 'in-shared', 'in-folder'] as const;

/** What became of a folder to add or remove. */
export type AgentFolderChange = {
  list: AgentFolderList;
  /** "covered" or "refused" when nothing was added; any other value means success. */
  outcome: string;
  path: string;
  coverage?: { reason: (typeof COVERAGE_REASONS)[number]; folder: string };
  /** "limit" or "protected"; any other value means that the folder does not exist. */
  refusal?: string;
};

const isAgentFolderChange = recordGuard<AgentFolderChange>(
  { list: isAgentFolderList, outcome: isString, path: isPath },
  {
    coverage: recordGuard<NonNullable<AgentFolderChange['coverage']>>({
      reason: anyOf(COVERAGE_REASONS),
      folder: isPath,
    }),
    refusal: isString,
  },
);

/** What became of a folder to exclude or include again. */
export type AgentExclusionChange = {
  list: AgentFolderList;
  /** "covered" or "refused" when nothing was excluded; any other value means success. */
  outcome: string;
  path: string;
  /** The excluded folder that covers the path already. */
  folder?: string;
  /** "limit", "outside" or "root"; any other value means that the folder does not exist. */
  refusal?: string;
};

const isAgentExclusionChange = recordGuard<AgentExclusionChange>(
  { list: isAgentFolderList, outcome: isString, path: isPath },
  { folder: isPath, refusal: isString },
);

export type AgentFolderBrowseEntry = { name: string; path: string };

/** One folder of the host as the folder picker shows it. */
export type AgentFolderBrowse = {
  path: string;
  parentPath: string | null;
  entries: AgentFolderBrowseEntry[];
  /** The folder holds more than the entries. */
  truncated: boolean;
  home: string;
  volumes: AgentFolderBrowseEntry[];
};

const isBrowseEntryList = listOf(
  recordGuard<AgentFolderBrowseEntry>({ name: isPath, path: isPath }),
);

const isAgentFolderBrowse = recordGuard<AgentFolderBrowse>({
  path: isPath,
  parentPath: nullableOf(isPath),
  entries: isBrowseEntryList,
  truncated: isBoolean,
  home: isPath,
  volumes: isBrowseEntryList,
});

export const decodeAgentFolderListFromMain = guardedDecoder(isAgentFolderList, 'agent folders');
export const decodeAgentFolderChangeFromMain = guardedDecoder(
  isAgentFolderChange,
  'agent folder change',
);
export const decodeAgentExclusionChangeFromMain = guardedDecoder(
  isAgentExclusionChange,
  'agent exclusion change',
);
export const decodeAgentFolderBrowse = guardedDecoder(isAgentFolderBrowse, 'agent folder listing');

// A host's paths are its own: "/home/mira/notes", "C:\Users\mira\notes" or "\\nas\team\notes".
const WINDOWS_VOLUME = /^(?:[A-Za-z]:|\\\\[^\\/]+[\\/][^\\/]+)(?=[\\/]|$)/;

/** The root that a path begins with, and the names of the folders below it. */
function splitPath(path: string): { root: string; names: string[]; separator: string } {
  const volume = WINDOWS_VOLUME.exec(path)?.[0];
  // Elsewhere than on Windows a name may contain a backslash.
  const names = path.slice(volume?.length).split(volume === undefined ? '/' : /[\\/]/);
  const separator = volume === undefined ? '/' : '\\';
  const isAbsolute = volume !== undefined || path.startsWith('/');
  return {
    root: (volume ?? '') + (isAbsolute ? separator : ''),
    names: names.filter((name) => name !== ''),
    separator,
  };
}

function isBelow(path: string, folder: string): boolean {
  const inner = splitPath(path);
  const outer = splitPath(folder);
  return (
    inner.root === outer.root &&
    inner.names.length > outer.names.length &&
    outer.names.every((name, index) => name === inner.names[index])
  );
}

/** The name under which a folder is shown; a root is shown by its path. */
export function agentFolderName(path: string): string {
  return splitPath(path).names.at(-1) ?? path;
}

/** The path of the folder that holds this one; a root's is its own. */
export function agentFolderParent(path: string): string {
  const { root, names, separator } = splitPath(path);
  return root + names.slice(0, -1).join(separator);
}

/** The name of the reached folder in which an excluded path lies: the innermost, where several hold it. */
export function agentExclusionPlace(
  path: string,
  list: AgentFolderList,
  labels: { workspace: string; shared: string },
): string | null {
  const places = [
    { path: list.workspace, name: labels.workspace },
    { path: list.shared, name: labels.shared },
    ...list.folders.map((folder) => ({ path: folder.path, name: agentFolderName(folder.path) })),
  ].filter((place) => isBelow(path, place.path));
  places.sort((a, b) => b.path.length - a.path.length);
  return places[0]?.name ?? null;
}
