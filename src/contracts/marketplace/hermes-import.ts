/*
 * Turns untrusted values of a Hermes import into typed ones or throws: the preview of found
 * profiles, the person's selection, and the result. A preview is decoded from the outside in,
 * where the outer guards check just the length of an inner list and leave its entries to the next
 * decoder. That gives each level its own error message. The selection and the result are checked
 * in one function each, which rebuild what they return.
 */
import { type AgentSummary, isAgentSummary } from '../agents/agent-summary';
import { copyDecoder, nullable } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  areDistinct,
  copyMembers,
  distinctListOf,
  integerFrom,
  isAnything,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import { isDynamicRecord, isIdentifier } from '../values/value-guards';
import {
  AGENT_IMPORT_LIMITS,
  type AgentImportResult,
  type AgentImportSkippedItem,
  isAgentImportWarnings,
} from './agent-import';

/**
 * These are inclusive upper bounds: 96 items in a profile pass and 97 are refused. The lists are
 * counted in entries, the texts by their length.
 */
export const HERMES_IMPORT_LIMITS = {
  profiles: 64,
  items: 96,
  names: 64,
  name: 128,
  path: 1024,
  model: 200,
} as const;

/**
 * Both ends are anchored, so the whole key must match: 1 to 64 characters, the first a small
 * letter or a digit. `default_1` passes, `_default` does not.
 */
export const HERMES_PROFILE_KEY = /^[a-z0-9][a-z0-9_-]{0,63}$/;

/**
 * The item type and its guard both derive from this list, so a new kind is added here once. The
 * statuses and reasons work the same way.
 */
export const HERMES_IMPORT_ITEM_KINDS = [
  'instructions',
  'memories',
  'skills',
  'skill',
  'builtInSkills',
  'mcpServer',
  'routines',
  'routine',
  'terminal',
  'gateway',
  'secrets',
  'history',
] as const;

/** An item to "approve" is imported only when the person allows it. */
export const HERMES_IMPORT_ITEM_STATUSES = ['ready', 'approve', 'skipped'] as const;

export const HERMES_IMPORT_REASONS = [
  'defaultSoul',
  'scripts',
  'unsafeFile',
  'invalidSkill',
  'duplicateSkill',
  'builtIn',
  'mcpOff',
  'mcpNameTaken',
  'routineSchedule',
  'routineScript',
  'terminalBackend',
  'gateway',
  'secrets',
  'history',
] as const;

export type HermesImportItem = {
  id: string;
  kind: (typeof HERMES_IMPORT_ITEM_KINDS)[number];
  status: (typeof HERMES_IMPORT_ITEM_STATUSES)[number];
  names: string[];
  /**
   * Checked apart from `names`: it has no upper bound here, while `names` stops at 64 entries, so
   * neither can be derived from the other.
   */
  count: number;
  reason: (typeof HERMES_IMPORT_REASONS)[number] | null;
};

export type HermesProfile = {
  key: string;
  name: string;
  path: string;
  model: string | null;
  /** The host's agent that belongs to this profile. */
  agent: { id: string; name: string } | null;
  items: HermesImportItem[];
};

/** The profiles in a Hermes Agent home folder that the host found. */
export type HermesImportPreview = { token: string; home: string; profiles: HermesProfile[] };

export type ApplyHermesImportInput = {
  token: string;
  /** `allow` holds the ids of the items that the person allows. */
  profiles: { key: string; allow: string[] }[];
};

const INVALID_RESULT = 'Invalid Hermes import result.';

const isName = textUpTo(INPUT_LIMITS.agentName);
const isPath = textUpTo(HERMES_IMPORT_LIMITS.path);
/**
 * Leaves 16 characters beyond the longest name, for ids such as `skill:invoices` that put a prefix
 * before it. The limit is 128 + 16 = 144.
 */
const isItemId = nonEmptyTextUpTo(HERMES_IMPORT_LIMITS.name + 16);

export const isHermesProfileKey = textMatching(HERMES_PROFILE_KEY);

const copyItemHead = copyDecoder(
  recordGuard<Omit<HermesImportItem, 'names'>>({
    id: isItemId,
    kind: anyOf(HERMES_IMPORT_ITEM_KINDS),
    status: anyOf(HERMES_IMPORT_ITEM_STATUSES),
    count: integerFrom(0),
    reason: nullableOf(anyOf(HERMES_IMPORT_REASONS)),
  }),
  'Invalid Hermes item.',
);

/**
 * Split from the head so that a bad list of names gets its own message.
 */
const copyItemNames = copyDecoder(
  recordGuard<Pick<HermesImportItem, 'names'>>({
    names: listOf(textUpTo(HERMES_IMPORT_LIMITS.name), HERMES_IMPORT_LIMITS.names),
  }),
  'Invalid Hermes item names.',
);

function decodeItem(value: unknown): HermesImportItem {
  // The head is decoded first, so an item with a bad reason and bad names reports 'Invalid Hermes
  // item.' The two key sets do not overlap, and together they make up the whole item.
  return { ...copyItemHead(value), ...copyItemNames(value) };
}

/**
 * The items are merely counted here. A profile with 97 of them fails with the profile's message
 * before one item is looked at.
 */
const copyProfile = copyDecoder(
  recordGuard<Omit<HermesProfile, 'items'> & { items: unknown[] }>({
    key: isHermesProfileKey,
    name: isName,
    path: isPath,
    model: nullableOf(textUpTo(HERMES_IMPORT_LIMITS.model)),
    agent: nullableOf(
      recordGuard<{ id: string; name: string }>({ id: isIdentifier, name: isName }),
    ),
    items: listOf(isAnything, HERMES_IMPORT_LIMITS.items),
  }),
  'Invalid Hermes profile.',
);

function decodeProfile(value: unknown): HermesProfile {
  const profile = copyProfile(value);
  // The spread comes first so that the two members after it replace the loosely checked ones. `&&`
  // lets an agent of null stay null, and otherwise unknown members of the agent are dropped.
  return {
    ...profile,
    agent: profile.agent && copyMembers(profile.agent, ['id', 'name']),
    items: profile.items.map(decodeItem),
  };
}

const copyPreview = copyDecoder(
  recordGuard<Omit<HermesImportPreview, 'profiles'> & { profiles: unknown[] }>({
    token: isIdentifier,
    home: isPath,
    profiles: listOf(isAnything, HERMES_IMPORT_LIMITS.profiles),
  }),
  'Invalid Hermes preview.',
);

/** Null when the host found no Hermes Agent. */
export const decodeHermesImportPreview = nullable((value): HermesImportPreview => {
  const preview = copyPreview(value);
  // One bad profile or item throws and so refuses the whole preview; no partial list is returned.
  return { ...preview, profiles: preview.profiles.map(decodeProfile) };
});

/**
 * An empty `allow` is valid and means that no item to approve was allowed. A repeated id is not.
 */
const isProfileChoices = listOf(
  recordGuard<ApplyHermesImportInput['profiles'][number]>({
    key: isHermesProfileKey,
    allow: distinctListOf(isItemId, HERMES_IMPORT_LIMITS.items),
  }),
  HERMES_IMPORT_LIMITS.profiles,
);

export function parseApplyHermesImportInput(value: unknown): ApplyHermesImportInput {
  if (!isDynamicRecord(value)) throw new Error('Invalid Hermes import request.');
  const { token, profiles } = value;
  if (!isIdentifier(token)) throw new Error('Invalid Hermes import token.');
  // The guard has to run first: it proves that `profiles` is a list of choices, which the length
  // and the keys then rely on. Two choices with the same key are refused even if their `allow`
  // lists differ.
  if (
    !isProfileChoices(profiles) ||
    profiles.length === 0 ||
    !areDistinct(profiles.map((profile) => profile.key))
  ) {
    throw new Error('Invalid Hermes profile selection.');
  }
  return { token, profiles: profiles.map(({ key, allow }) => ({ key, allow })) };
}

const isAgentSummaries = listOf<AgentSummary>(isAgentSummary);

/**
 * A bad skipped entry throws this message, not the one for the result as a whole.
 */
const copySkippedProfile = copyDecoder(
  recordGuard<AgentImportSkippedItem>({
    key: isHermesProfileKey,
    name: isName,
    reason: textUpTo(AGENT_IMPORT_LIMITS.message),
  }),
  'Invalid skipped Hermes profile.',
);

/** A direct import brings no channels. */
export function decodeHermesImportResult(value: unknown): AgentImportResult {
  if (
    !isDynamicRecord(value) ||
    !isAgentSummaries(value.agents) ||
    !Array.isArray(value.skipped) ||
    !isAgentImportWarnings(value.warnings)
  ) {
    throw new Error(INVALID_RESULT);
  }
  // Incoming channel lists are not read at all: whatever they hold, the result has two empty ones.
  return {
    agents: value.agents,
    skipped: value.skipped.map(copySkippedProfile),
    channels: [],
    skippedChannels: [],
    warnings: value.warnings,
  };
}
