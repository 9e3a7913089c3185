/*
 * Turns unknown data into installed skills and decides what may be done with them. Decoding is
 * strict about the members that identify a skill and lenient about the rest, so a bad description
 * does not cost the user the skill. The predicates build on each other: built-in and home skills
 * are ruled out first to find those assigned by the user, and folder skills after that to find the
 * removable ones. They read only the id, slug and origin, so they also work on records smaller
 * than a full skill.
 */
import { decodeRecord, requiredNumber, requiredString } from '../values/decoder-helpers';
import { anyOf } from '../values/record-guard';
import { isBoolean, isBoundedString, isOneOf, isString } from '../values/value-guards';

export const SKILL_CATEGORIES = [
  'coding',
  'design',
  'data-analytics',
  'documents',
  'productivity',
  'research',
  'automation',
  'other',
] as const;
export type SkillCategory = (typeof SKILL_CATEGORIES)[number];

export const SKILL_CATEGORY_LABELS: Record<SkillCategory, string> = {
  coding: 'Coding',
  design: 'Design',
  'data-analytics': 'Data & Analytics',
  documents: 'Documents',
  productivity: 'Productivity',
  research: 'Research',
  automation: 'Automation',
  other: 'Other',
};

/** "managed" skills are built in, "local" ones were made on the host, "workspace" ones lie in a folder. */
export const INSTALLED_SKILL_ORIGINS = ['marketplace', 'managed', 'local', 'workspace'] as const;
export type InstalledSkillOrigin = (typeof INSTALLED_SKILL_ORIGINS)[number];

export const INSTALLED_SKILL_STATES = [
  'installed',
  'update-available',
  'modified',
  'needs-repair',
] as const;

export const HOME_SKILL_ID_PREFIX = 'home:';
/**
 * Serves as the limit for the location and the problem text as well.
 */
export const SKILL_DESCRIPTION_MAX_LENGTH = 1024;

/** What the user sends to an agent that should help to make a skill. In English for all users. */
export const SKILL_CREATION_REQUEST =
  'Help me create a new local skill. Use the skill-creation guide. Ask me what workflow it should support before you create it.';

/**
 * Compared with both the slug and the id of a skill, so a match in either makes it built in,
 * whatever its origin.
 */
const BUILT_IN_SLUGS: readonly string[] = ['dovik-site-hosting', 'vosel-bot-site-hosting'];

export type InstalledSkill = {
  skillId: string;
  slug: string;
  name: string;
  installedVersion: number;
  availableVersion: number;
  state: (typeof INSTALLED_SKILL_STATES)[number];
  /** Absent means enabled. */
  enabled?: boolean;
  origin?: InstalledSkillOrigin;
  description?: string;
  location?: string;
  problem?: string;
};

/** What sorting skills needs to know of them. */
type SkillIdentity = Pick<InstalledSkill, 'skillId' | 'slug' | 'origin'>;

export const isSkillCategory = anyOf(SKILL_CATEGORIES);

export function isHomeSkillId(id: string): boolean {
  return id.startsWith(HOME_SKILL_ID_PREFIX);
}

/**
 * An empty text counts as unusable, so a decoded skill has either a note with content or no such
 * member.
 */
export function isSkillNote(value: unknown): value is string {
  return isBoundedString(value, SKILL_DESCRIPTION_MAX_LENGTH) && value !== '';
}

/** Of the members that may be absent, one with an unusable value is left out. */
export function decodeInstalledSkill(value: unknown): InstalledSkill {
  const record = decodeRecord(value, 'installed skill');
  const state = requiredString(record, 'state');
  // Besides refusing unknown states, this narrows the string to the union that the skill below
  // needs.
  if (!isOneOf(INSTALLED_SKILL_STATES, state)) throw new Error('Invalid installed skill state.');
  // The skill is built anew from named members, so unknown ones in the input do not get through.
  // The first bad member throws, in the order written here.
  const skill: InstalledSkill = {
    skillId: requiredString(record, 'skillId'),
    slug: requiredString(record, 'slug'),
    name: requiredString(record, 'name'),
    installedVersion: requiredNumber(record, 'installedVersion'),
    availableVersion: requiredNumber(record, 'availableVersion'),
    state,
  };
  const { enabled, origin, location, problem } = record;
  // Trimming comes before the check, so blanks alone count as no description, and spaces at the
  // ends do not use up the limit. Location and problem are kept as they came.
  const description = isString(record.description) ? record.description.trim() : undefined;
  if (isBoolean(enabled)) skill.enabled = enabled;
  if (isOneOf(INSTALLED_SKILL_ORIGINS, origin)) skill.origin = origin;
  if (isSkillNote(description)) skill.description = description;
  if (isSkillNote(location)) skill.location = location;
  if (isSkillNote(problem)) skill.problem = problem;
  return skill;
}

/**
 * One entry that cannot be decoded fails the whole list; there is no partial result.
 */
export function decodeInstalledSkills(value: unknown): InstalledSkill[] {
  if (!Array.isArray(value)) throw new Error('Invalid installed skill list.');
  return value.map(decodeInstalledSkill);
}

export function isBuiltInSkill({ skillId, slug, origin }: SkillIdentity): boolean {
  return origin === 'managed' || BUILT_IN_SLUGS.includes(slug) || BUILT_IN_SLUGS.includes(skillId);
}

export function isFolderSkill(skill: Pick<InstalledSkill, 'origin'>): boolean {
  return skill.origin === 'workspace';
}

/**
 * Compares with false because the member may be absent: undefined has to give true.
 */
export function isSkillEnabled(skill: Pick<InstalledSkill, 'enabled'>): boolean {
  return skill.enabled !== false;
}

/**
 * Folder skills count as assigned by the user here, though isRemovableSkill refuses them.
 */
export function isUserAssignedSkill(skill: SkillIdentity): boolean {
  return !isBuiltInSkill(skill) && !isHomeSkillId(skill.skillId);
}

export function isRemovableSkill(skill: SkillIdentity): boolean {
  return isUserAssignedSkill(skill) && !isFolderSkill(skill);
}

/**
 * The type parameter hands callers back their own, fuller type. filter makes a new array, so
 * sorting it leaves the caller's list in its order.
 */
export function userAssignedSkills<Skill extends SkillIdentity & { name: string }>(
  skills: readonly Skill[],
): Skill[] {
  return skills
    .filter(isUserAssignedSkill)
    .sort((one, other) => one.name.localeCompare(other.name));
}

/**
 * Not the length of userAssignedSkills: home skills are counted here and folder skills are not,
 * while that list does the opposite.
 */
export function assignedSkillCount(skills: readonly SkillIdentity[]): number {
  return skills.filter((skill) => !isBuiltInSkill(skill) && !isFolderSkill(skill)).length;
}
