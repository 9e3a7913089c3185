/*
 * Describes a listed workspace directory and reads one from unknown input: a guard checks the
 * directory and each entry, and a decoder throws when the guard says no. Names, paths and the
 * number of entries are bounded.
 */
import { guardedDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isNumber } from '../values/value-guards';

export const WORKSPACE_DIRECTORY_LIMIT = 500;

/** The bounds of one check of agents' paths. */
export const AGENT_PATH_CHECK_LIMITS = { agents: 8, paths: 64 } as const;

/**
 * Source of both the type and the guard, so a kind added here reaches both.
 */
const ENTRY_KINDS = ['file', 'directory'] as const;

export type WorkspaceDirectoryEntry = {
  name: string;
  path: string;
  kind: (typeof ENTRY_KINDS)[number];
  size: number;
  modifiedAt: number;
};

export type WorkspaceDirectory = {
  name: string;
  path: string;
  root: string;
  parentPath: string | null;
  entries: WorkspaceDirectoryEntry[];
  /** The directory holds more entries than are listed. */
  truncated: boolean;
};

const isName = textUpTo(1024);
const isPath = textUpTo(INPUT_LIMITS.path);

/**
 * The limit refuses rather than cuts: a list of 501 entries fails as a whole, so the sender has to
 * shorten it to 500 and set truncated itself.
 */
export const isWorkspaceDirectory = recordGuard<WorkspaceDirectory>({
  name: isName,
  path: isPath,
  root: isPath,
  parentPath: nullableOf(isPath),
  entries: listOf(
    recordGuard<WorkspaceDirectoryEntry>({
      name: isName,
      path: isPath,
      kind: anyOf(ENTRY_KINDS),
      size: isNumber,
      modifiedAt: isNumber,
    }),
    WORKSPACE_DIRECTORY_LIMIT,
  ),
  truncated: isBoolean,
});

export const decodeWorkspaceDirectory = guardedDecoder(isWorkspaceDirectory, 'workspace directory');
