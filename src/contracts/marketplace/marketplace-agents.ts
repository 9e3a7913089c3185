/*
 * Defines the agents of the marketplace as summaries in a page and as full details, and decodes
 * both from unknown values. Two guard tables, one for required and one for optional members, are
 * shared by the page and the detail, so a change to a summary reaches both. A page is reduced to
 * its known members, while a detail keeps unknown ones at its top level. The home menu and the
 * records go through a separate parser, because the menu can refer to record types.
 */
import type { AgentRecordsDeclaration } from '../agents/agent-records';
import { isAgentTaskLimit } from '../agents/agent-tasks';
import { type AvatarHue, isAvatarHue, isAvatarSeed } from '../agents/avatar-values';
import {
  isReleasedRoutineSchedule,
  type ReleasedRoutineSchedule,
} from '../automation/routine-schedule';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  copyMembers,
  filledTextUpTo,
  listOf,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';
import { type AgentHome, parseAgentAppProfile } from './agent-home';
import {
  AGENT_SETUP_LIMITS,
  type AgentSetup,
  type AgentTeam,
  isAgentSetup,
  isAgentTeam,
  isMarketplaceAgentIntegration,
  type MarketplaceAgentIntegration,
} from './agent-setup';
import { isSkillCategory, type SkillCategory } from './skills';

export type MarketplaceAgentSummary = {
  id: string;
  name: string;
  title: string;
  description: string;
  creatorName: string;
  /**
   * Optional members may be left out, for example by a service that does not send them. This one
   * may also be null, unlike the category, team and mark below.
   */
  creatorAvatarUrl?: string | null;
  category?: SkillCategory;
  team?: AgentTeam;
  version: number;
  installs: number;
  featured: boolean;
  verified?: boolean;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  avatarUrl: string | null;
  skillCount: number;
  routineCount: number;
  activeRoutineCount: number;
  updatedAt: string;
};

/**
 * The cursor must be present even when it is null; a page without it is refused.
 */
export type MarketplaceAgentPage = { agents: MarketplaceAgentSummary[]; nextCursor: string | null };

export type MarketplaceAgentSkill = {
  skillId: string;
  versionId: string;
  slug: string;
  name: string;
  version: number;
};

export type MarketplaceAgentRoutine = {
  name: string;
  instruction: string;
  active: boolean;
  /**
   * Narrower than a schedule in general: a routine on a single date, of kind `once`, is refused.
   */
  schedule: ReleasedRoutineSchedule;
};

/** What the agent brings. */
export type MarketplaceAgentDetail = MarketplaceAgentSummary & {
  /** The version that this detail describes. */
  versionId: string;
  pending?: boolean;
  cardUrl?: string | null;
  skills: MarketplaceAgentSkill[];
  routines: MarketplaceAgentRoutine[];
  memories?: string[];
  integrations?: MarketplaceAgentIntegration[];
  setup?: AgentSetup;
  workspaceOnly?: boolean;
  ownBrowserSession?: boolean;
  taskLimit?: number;
  /**
   * Valid just in combination with `records`: a menu focused on `bill` needs a declared record
   * type `bill`.
   */
  home?: AgentHome;
  records?: AgentRecordsDeclaration;
};

/**
 * For these members absence is an error. The two avatar members that may be null still have to be
 * there, so a hue of undefined fails.
 */
const SUMMARY_GUARDS = {
  id: isString,
  name: isString,
  title: isString,
  description: isString,
  creatorName: isString,
  version: isNumber,
  installs: isNumber,
  featured: isBoolean,
  avatarSeed: isAvatarSeed,
  avatarHue: nullableOf(isAvatarHue),
  avatarUrl: nullableOf(isString),
  skillCount: isNumber,
  routineCount: isNumber,
  activeRoutineCount: isNumber,
  updatedAt: isString,
};

/**
 * A missing member passes, but one that is present must satisfy its guard; a bad value here
 * refuses the whole summary.
 */
const OPTIONAL_SUMMARY_GUARDS = {
  creatorAvatarUrl: nullableOf(isString),
  category: isSkillCategory,
  team: isAgentTeam,
  verified: isBoolean,
};

const isPage = recordGuard<MarketplaceAgentPage>({
  agents: listOf(recordGuard<MarketplaceAgentSummary>(SUMMARY_GUARDS, OPTIONAL_SUMMARY_GUARDS)),
  nextCursor: nullableOf(isString),
});

/**
 * Its `keys` also serve the detail decoder as the list of members to keep, so a member added here
 * is both checked and passed on. The same holds for routines.
 */
const isSkill = recordGuard<MarketplaceAgentSkill>({
  skillId: isString,
  versionId: isString,
  slug: isString,
  name: isString,
  version: isNumber,
});

const isRoutine = recordGuard<MarketplaceAgentRoutine>({
  name: isString,
  instruction: isString,
  active: isBoolean,
  schedule: isReleasedRoutineSchedule,
});

// The home and the records are checked together, by their own parser.
const isDetailRecord = recordGuard<Omit<MarketplaceAgentDetail, 'home' | 'records'>>(
  {
    ...SUMMARY_GUARDS,
    versionId: isString,
    skills: listOf(isSkill),
    routines: listOf(isRoutine),
  },
  {
    ...OPTIONAL_SUMMARY_GUARDS,
    pending: isBoolean,
    cardUrl: nullableOf(isString),
    memories: listOf(filledTextUpTo(INPUT_LIMITS.storedMemoryText), AGENT_SETUP_LIMITS.memories),
    integrations: listOf(isMarketplaceAgentIntegration, AGENT_SETUP_LIMITS.integrations),
    setup: isAgentSetup,
    workspaceOnly: isBoolean,
    ownBrowserSession: isBoolean,
    taskLimit: isAgentTaskLimit,
  },
);

/**
 * The parser's answer is used as a yes or no and then thrown away, so the texts it trims do not
 * reach the detail. The record check comes first because reading `home` from null would throw a
 * different error. The last guard's type leaves out home and records, so this function vouches for
 * the complete type.
 */
function isMarketplaceAgentDetail(value: unknown): value is MarketplaceAgentDetail {
  return (
    isDynamicRecord(value) &&
    parseAgentAppProfile(value.home, value.records) !== null &&
    isDetailRecord(value)
  );
}

export function decodeMarketplaceAgentPage(value: unknown): MarketplaceAgentPage {
  if (!isPage(value)) throw new Error('Invalid agent marketplace response.');
  return copyMembers(value, isPage.keys);
}

/** Everything the record holds, except unknown members of its skills and routines. */
export function decodeMarketplaceAgentDetail(value: unknown): MarketplaceAgentDetail {
  if (!isMarketplaceAgentDetail(value)) throw new Error('Invalid marketplace agent detail.');
  // The spread carries over the whole record, with members this client does not know; the two
  // lists after it must follow the spread to replace the raw ones. Home labels keep their outer
  // blanks.
  return {
    ...value,
    skills: value.skills.map((skill) => copyMembers(skill, isSkill.keys)),
    routines: value.routines.map((routine) => copyMembers(routine, isRoutine.keys)),
  };
}
