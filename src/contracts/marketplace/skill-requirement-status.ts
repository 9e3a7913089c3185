/*
 * Describes and decodes what a host reports about the tools that skills need: their status, an
 * install under way, and unused or removed tools. Status has a strict decoder and a lenient one
 * for other hosts, which filters the programs and then hands over to the strict one. An install
 * job takes its nested status through the lenient path. Job and progress answers are rebuilt from
 * known members, with the current item copied separately.
 */
import { copyDecoder, guardedDecoder } from '../values/decoder-helpers';
import {
  anyOf,
  copyMembers,
  integerFrom,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';
import { isSkillProgram, type SkillProgram } from './skill-requirements';

export const SKILL_PROGRESS_ID_MAX_LENGTH = 64;
export const AGENT_TOOLS_REMOVAL_LIMIT = 100;

const PROGRESS_ITEM_LENGTH = 200;

export type PackageState = { package: string; version: string; installed: boolean };

export type ProgramState = {
  program: SkillProgram;
  installed: boolean;
  /** How to install it by hand. */
  command: string | null;
  manual: boolean;
  version?: string;
  problem?: string;
};

export type KeyState = {
  name: string;
  label: string;
  saved: boolean;
  optional: boolean;
  docsUrl?: string;
};

/** Which requirements a host has. */
export type SkillRequirementStatus = {
  python: PackageState[];
  node: PackageState[];
  programs: ProgramState[];
  keys: KeyState[];
  ready: boolean;
  error: string | null;
};

export type RequirementItem = { kind: 'python' | 'node' | 'program' | 'keys'; name: string };

export type RequirementsInstallJob = {
  /**
   * The state does not decide which other members are present; `status` may be missing or given in
   * any of the three.
   */
  state: 'running' | 'done' | 'unknown';
  done: number;
  total: number;
  /** What is being installed. */
  item: RequirementItem | null;
  error: string | null;
  status?: SkillRequirementStatus;
};

export type SkillRequirementProgress = {
  progressId: string;
  done: number;
  total: number;
  item: RequirementItem | null;
};

export type UnusedAgentTools = { known: boolean; python: string[]; node: string[] };

export type RemovedAgentTools = { removed: string[]; kept: string[] };

const isPackageStates = listOf(
  recordGuard<PackageState>({ package: isString, version: isString, installed: isBoolean }),
);

/**
 * `command` must be there even when it is null, while `version` and `problem` may be left out but
 * not null.
 */
export const isProgramState = recordGuard<ProgramState>(
  {
    program: isSkillProgram,
    installed: isBoolean,
    command: nullableOf(isString),
    manual: isBoolean,
  },
  { version: isString, problem: isString },
);

const isRequirementStatus = recordGuard<SkillRequirementStatus>({
  python: isPackageStates,
  node: isPackageStates,
  programs: listOf(isProgramState),
  keys: listOf(
    recordGuard<KeyState>(
      { name: isString, label: isString, saved: isBoolean, optional: isBoolean },
      { docsUrl: isString },
    ),
  ),
  ready: isBoolean,
  error: nullableOf(isString),
});

/**
 * Returns the very object it was given once the guard accepts it, so unknown members stay and
 * later changes to the input show in the result.
 */
export const decodeSkillRequirementStatus = guardedDecoder(
  isRequirementStatus,
  'skill requirement response',
);

/** For the answer of a host that may know more programs than this client: they are left out. */
export function decodeRemoteSkillRequirementStatus(value: unknown): SkillRequirementStatus {
  // With no list to filter, the strict decoder gets the raw value and throws its usual error, so
  // callers meet one message for both kinds of failure.
  if (!isDynamicRecord(value) || !Array.isArray(value.programs)) {
    return decodeSkillRequirementStatus(value);
  }
  // Entries that are no records are dropped along with unknown programs. A known program with
  // another fault stays in the list and makes the strict decoder throw, as `ffmpeg` without a
  // `command` does. `ready` remains as the host sent it; it is not worked out again from the
  // shorter list.
  const programs = value.programs.filter(
    (state) => isDynamicRecord(state) && isSkillProgram(state.program),
  );
  return decodeSkillRequirementStatus({ ...value, programs });
}

const isItemKind = anyOf<RequirementItem['kind']>(['python', 'node', 'program', 'keys']);

function copyItem(item: RequirementItem | null): RequirementItem | null {
  return item === null ? null : copyMembers(item, ['kind', 'name']);
}

/**
 * Leaves `status` out, so that its programs are not held to the strict list and its key is not
 * among those copied below.
 */
const isInstallJob = recordGuard<Omit<RequirementsInstallJob, 'status'>>({
  state: anyOf(['running', 'done', 'unknown']),
  done: isNumber,
  total: isNumber,
  item: nullableOf(recordGuard<RequirementItem>({ kind: isItemKind, name: isString })),
  error: nullableOf(isString),
});

export function decodeRequirementsInstallJob(value: unknown): RequirementsInstallJob {
  // Read before the guard, whose narrowed type no longer has this member.
  const status = isDynamicRecord(value) ? value.status : undefined;
  if (!isInstallJob(value)) throw new Error('Invalid requirements install response.');
  const job = { ...copyMembers(value, isInstallJob.keys), item: copyItem(value.item) };
  // An absent status adds no key to the job. A status of null is not treated as absent: it goes to
  // the decoder and throws the status error.
  return status === undefined
    ? job
    : { ...job, status: decodeRemoteSkillRequirementStatus(status) };
}

const isProgress = recordGuard<SkillRequirementProgress>({
  progressId: textUpTo(SKILL_PROGRESS_ID_MAX_LENGTH),
  done: integerFrom(0),
  total: integerFrom(0),
  item: nullableOf(
    recordGuard<RequirementItem>({ kind: isItemKind, name: textUpTo(PROGRESS_ITEM_LENGTH) }),
  ),
});

export function decodeSkillRequirementProgress(value: unknown): SkillRequirementProgress {
  // Compares two members, which the record guard cannot do, and must run after it so that both are
  // known to be integers from 0. 2 of 2 passes, 2 of 1 does not.
  if (!isProgress(value) || value.done > value.total) {
    throw new Error('Invalid skill requirement progress.');
  }
  return { ...copyMembers(value, isProgress.keys), item: copyItem(value.item) };
}

const INVALID_TOOLS = 'Invalid agent tools response.';
/**
 * The limit holds for one list: 100 Python and 100 Node names together still pass.
 */
const isToolNames = listOf(isString, AGENT_TOOLS_REMOVAL_LIMIT);

export const decodeUnusedAgentTools = copyDecoder(
  recordGuard<UnusedAgentTools>({ known: isBoolean, python: isToolNames, node: isToolNames }),
  INVALID_TOOLS,
);

export const decodeRemovedAgentTools = copyDecoder(
  recordGuard<RemovedAgentTools>({ removed: listOf(isString), kept: listOf(isString) }),
  INVALID_TOOLS,
);
