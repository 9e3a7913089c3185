/*
 * Defines the snapshot of an agent that can be shared as a template, and the published detail
 * around it. Checking has two steps: `hasAgentTemplateFields` looks at the shape, then
 * `agentTemplateSnapshotProblem` applies the limits and names the first one broken.
 * `isAgentTemplateSnapshot` joins both. `decodeAgentTemplateDetail` checks first and copies
 * afterwards, so its result holds the expected members only, with trimmed texts and schedules of
 * its own.
 */
import { type AvatarHue, isAvatarHue, isAvatarSeed } from '../agents/avatar-values';
import {
  isReleasedRoutineSchedule,
  type ReleasedRoutineSchedule,
} from '../automation/routine-schedule';
import { isAgentTemplateId } from '../links/agent-template-links';
import { INPUT_LIMITS } from '../values/input-limits';
import { jsonSize } from '../values/json-size';
import {
  anyOf,
  copyMembers,
  filledTextUpTo,
  isFilledText,
  listOf,
  nullableOf,
  recordGuard,
  textMatching,
} from '../values/record-guard';
import { isBoolean, isNumber, isString } from '../values/value-guards';

/**
 * `embeddedSkills` counts within `skills`, not on top of it. `skillMarkdown` limits the length of
 * a text while `snapshotBytes` limits the JSON size, so entries that pass one by one can still be
 * too large together.
 */
export const AGENT_TEMPLATE_LIMITS = {
  skills: 32,
  embeddedSkills: 10,
  skillMarkdown: 65_536,
  skillName: 80,
  skillSlug: 64,
  snapshotBytes: 1_000_000,
} as const;

/**
 * One character and up to 63 more give the 64 of `skillSlug`; the two have to change together.
 */
const SKILL_SLUG = /^[a-z0-9][a-z0-9-]{0,63}$/;

type MarketplaceTemplateSkill = {
  kind: 'marketplace';
  skillId: string;
  versionId: string;
  slug: string;
  name: string;
  version: number;
};

/** Its text travels inside the template. */
type EmbeddedTemplateSkill = { kind: 'embedded'; slug: string; name: string; markdown: string };

/**
 * `kind` decides which guard and which list of keys apply to a skill.
 */
export type AgentTemplateSkill = MarketplaceTemplateSkill | EmbeddedTemplateSkill;

export type AgentTemplateRoutine = {
  name: string;
  instruction: string;
  active: boolean;
  schedule: ReleasedRoutineSchedule;
};

/** What makes an agent, without its conversations. */
export type AgentTemplateSnapshot = {
  name: string;
  title: string;
  /** The agent's instructions. */
  description: string;
  avatarSeed: string;
  /**
   * Null is a valid value, but the member itself must be present.
   */
  avatarHue: AvatarHue | null;
  skills: AgentTemplateSkill[];
  routines: AgentTemplateRoutine[];
};

export type AgentTemplateDetail = AgentTemplateSnapshot & {
  id: string;
  avatarUrl: string | null;
  cardUrl?: string | null;
  creatorName: string;
  updatedAt: string;
};

/** The first reason why a snapshot cannot be published. */
export type AgentTemplateSnapshotProblem =
  | {
      /**
       * These problems concern the snapshot as a whole. A bad skill or routine also brings its
       * name, so that the entry can be pointed out.
       */
      kind:
        | 'name'
        | 'title'
        | 'noInstructions'
        | 'instructions'
        | 'avatar'
        | 'skills'
        | 'localSkills'
        | 'routines'
        | 'tooLarge';
    }
  | { kind: 'skill' | 'routine'; name: string };

/**
 * Slug and name may be any text here, whereas an embedded skill has to meet the pattern and the
 * length limits.
 */
const isMarketplaceSkill = recordGuard<MarketplaceTemplateSkill>({
  kind: anyOf(['marketplace']),
  skillId: isString,
  versionId: isString,
  slug: isString,
  name: isString,
  version: isNumber,
});

const isEmbeddedSkill = recordGuard<EmbeddedTemplateSkill>({
  kind: anyOf(['embedded']),
  slug: textMatching(SKILL_SLUG),
  name: filledTextUpTo(AGENT_TEMPLATE_LIMITS.skillName),
  markdown: filledTextUpTo(AGENT_TEMPLATE_LIMITS.skillMarkdown),
});

/**
 * The guards demand different kinds, so a skill of a third kind fits neither and is refused.
 */
export function isAgentTemplateSkill(value: unknown): value is AgentTemplateSkill {
  return isMarketplaceSkill(value) || isEmbeddedSkill(value);
}

export const isAgentTemplateRoutine = recordGuard<AgentTemplateRoutine>({
  name: filledTextUpTo(INPUT_LIMITS.routineName),
  instruction: filledTextUpTo(INPUT_LIMITS.routineInstruction),
  active: isBoolean,
  schedule: isReleasedRoutineSchedule,
});

/** The fields are right; a published snapshot must also keep within the limits. */
export const hasAgentTemplateFields = recordGuard<AgentTemplateSnapshot>({
  name: isString,
  title: isString,
  description: isString,
  avatarSeed: isAvatarSeed,
  avatarHue: nullableOf(isAvatarHue),
  skills: listOf(isAgentTemplateSkill),
  routines: listOf(isAgentTemplateRoutine),
});

/**
 * The order of the checks is part of the result, since only the first problem is returned. Counts
 * come before single entries: with 65 routines, all of them nameless, the answer is "routines" and
 * not "routine".
 */
export function agentTemplateSnapshotProblem(
  snapshot: AgentTemplateSnapshot,
): AgentTemplateSnapshotProblem | null {
  const { name, title, description, avatarSeed, avatarHue, skills, routines } = snapshot;
  if (!isFilledText(name, INPUT_LIMITS.agentName)) return { kind: 'name' };
  if (title.length > INPUT_LIMITS.agentTitle) return { kind: 'title' };
  // Comes before the length check, so 2001 spaces count as no instructions rather than too many.
  if (description.trim() === '') return { kind: 'noInstructions' };
  if (description.length > INPUT_LIMITS.agentDescription) return { kind: 'instructions' };
  // The hue is tested apart from null, which means that none is set and is no problem.
  if (!isAvatarSeed(avatarSeed) || (avatarHue !== null && !isAvatarHue(avatarHue))) {
    return { kind: 'avatar' };
  }
  if (skills.length > AGENT_TEMPLATE_LIMITS.skills) return { kind: 'skills' };
  const embedded = skills.filter((skill) => skill.kind === 'embedded');
  if (embedded.length > AGENT_TEMPLATE_LIMITS.embeddedSkills) return { kind: 'localSkills' };
  // The stated `boolean` return type keeps the callback from acting as a type predicate, so `find`
  // gives a skill whose name can be read below.
  const badSkill = skills.find((skill): boolean => !isAgentTemplateSkill(skill));
  if (badSkill !== undefined) return { kind: 'skill', name: badSkill.name };
  if (routines.length > INPUT_LIMITS.agentRoutines) return { kind: 'routines' };
  const badRoutine = routines.find((routine): boolean => !isAgentTemplateRoutine(routine));
  if (badRoutine !== undefined) return { kind: 'routine', name: badRoutine.name };
  // Exactly 1,000,000 bytes still pass. The whole object is measured, so members outside the type
  // count as well.
  return jsonSize(snapshot) > AGENT_TEMPLATE_LIMITS.snapshotBytes ? { kind: 'tooLarge' } : null;
}

/**
 * The guard must run first, because the limit checks call `trim` and read lengths without testing
 * the types.
 */
export function isAgentTemplateSnapshot(value: unknown): value is AgentTemplateSnapshot {
  return hasAgentTemplateFields(value) && agentTemplateSnapshotProblem(value) === null;
}

/**
 * `Omit` leaves just the members that a detail adds, so a new member of `AgentTemplateDetail` has
 * to be added here too.
 */
const hasDetailFields = recordGuard<Omit<AgentTemplateDetail, keyof AgentTemplateSnapshot>>(
  {
    id: isString,
    avatarUrl: nullableOf(isString),
    creatorName: isString,
    updatedAt: isString,
  },
  { cardUrl: nullableOf(isString) },
);

export function isAgentTemplateDetail(value: unknown): value is AgentTemplateDetail {
  return hasDetailFields(value) && isAgentTemplateSnapshot(value);
}

/**
 * A spread copies one level only. For an advanced schedule the lists of months and days and the
 * `time` record would remain shared, and a change to the copy would reach the original.
 */
function copySchedule(schedule: ReleasedRoutineSchedule): ReleasedRoutineSchedule {
  if (schedule.kind !== 'advanced') return { ...schedule };
  const { months, days, time } = schedule;
  // Days of the kind "every-day" are copied without a list; the other kinds carry one, which needs
  // its own copy.
  return {
    ...schedule,
    months: [...months],
    days: days.kind === 'every-day' ? { ...days } : { ...days, days: [...days.days] },
    time: { ...time },
  };
}

/** A copy that holds the snapshot's own members only. */
export function toAgentTemplateSnapshot(value: AgentTemplateSnapshot): AgentTemplateSnapshot {
  // Trims only the three texts of the agent itself, so a title of one space becomes empty. In each
  // routine the copied schedule comes after the spread and thereby replaces the shared one.
  return {
    name: value.name.trim(),
    title: value.title.trim(),
    description: value.description.trim(),
    avatarSeed: value.avatarSeed,
    avatarHue: value.avatarHue,
    skills: value.skills.map((skill) =>
      skill.kind === 'marketplace'
        ? copyMembers(skill, isMarketplaceSkill.keys)
        : copyMembers(skill, isEmbeddedSkill.keys),
    ),
    routines: value.routines.map((routine) => ({
      ...copyMembers(routine, isAgentTemplateRoutine.keys),
      schedule: copySchedule(routine.schedule),
    })),
  };
}

/** The template as the account service has it. Its card image is for other apps to show. */
export function decodeAgentTemplateDetail(value: unknown): AgentTemplateDetail {
  // The guard accepts any text as the id, so the strict form is required here in addition. Either
  // fault gives the same message.
  if (!isAgentTemplateDetail(value) || !isAgentTemplateId(value.id)) {
    throw new Error('Invalid agent template.');
  }
  // The keys are listed by hand: a `cardUrl` passes the guard but is not carried over.
  return {
    ...toAgentTemplateSnapshot(value),
    ...copyMembers(value, ['id', 'creatorName', 'updatedAt', 'avatarUrl']),
  };
}
