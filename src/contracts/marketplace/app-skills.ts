/*
 * Decodes what is known about the skills that come with the app and the notice of what a catalog
 * update changed. Each decoder checks a value, throws on the first fault and builds a new object
 * from the expected members. `decodeAppSkillSummary` checks step by step, so each fault has its
 * own message, while every fault in a notice shares one.
 */
import {
  copyDecoder,
  decodeRecord,
  requiredNumber,
  requiredString,
} from '../values/decoder-helpers';
import { anyOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';

export const APP_SKILL_CATEGORIES = [
  'documents',
  'presentations',
  'web-access',
  'shopping',
  'travel',
  'food',
  'deliveries',
  'scheduling',
  'messaging',
  'coding',
  'careers',
  'assistant',
] as const;
export type AppSkillCategory = (typeof APP_SKILL_CATEGORIES)[number];

export const APP_SKILL_ID_PREFIX = 'app:';
/**
 * At most 63 characters, the first of them a letter or digit: "web-2" passes, "-tool" and "Tool"
 * do not.
 */
export const APP_SKILL_SLUG_PATTERN = /^[a-z0-9][a-z0-9-]{0,62}$/;

/** A skill that comes with the app. */
export type AppSkillSummary = {
  id: string;
  slug: string;
  name: string;
  description: string;
  category: AppSkillCategory;
  version: number;
  enabled: boolean;
  hasRequirements: boolean;
  replacedByHomeSkill: boolean;
};

/** Which agents an update of the catalog changed, and which it retired. */
export type CatalogUpdateNotice = {
  agents: {
    id: string;
    name: string;
    templateUpdated: boolean;
    skillsUpdated: number;
    /**
     * Must be present, as text or null; an undefined value makes the notice invalid.
     */
    instructionsBackup: string | null;
  }[];
  /**
   * Absent, never null, in a decoded notice when no list was sent.
   */
  retired?: { id: string; name: string }[];
};

export const isAppSkillCategory = anyOf(APP_SKILL_CATEGORIES);

/**
 * Tests the prefix only; what follows it need not be a valid slug.
 */
export function isAppSkillId(id: string): boolean {
  return id.startsWith(APP_SKILL_ID_PREFIX);
}

/**
 * The order of the checks decides which message a record with several faults gives: category,
 * slug, the three flags, then name, description and version.
 */
export function decodeAppSkillSummary(value: unknown): AppSkillSummary {
  const record = decodeRecord(value, 'app skill');
  const { category, enabled, hasRequirements, replacedByHomeSkill } = record;
  if (!isAppSkillCategory(category)) throw new Error('Invalid app skill category.');
  const slug = requiredString(record, 'slug');
  if (!APP_SKILL_SLUG_PATTERN.test(slug)) throw new Error('Invalid app skill slug.');
  if (!isBoolean(enabled) || !isBoolean(hasRequirements) || !isBoolean(replacedByHomeSkill)) {
    throw new Error('Invalid app skill state.');
  }
  // The id is built from the checked slug and an id in the record is not read, so the two cannot
  // disagree. The remaining members are checked in the order written here.
  return {
    id: APP_SKILL_ID_PREFIX + slug,
    slug,
    name: requiredString(record, 'name'),
    description: requiredString(record, 'description'),
    category,
    version: requiredNumber(record, 'version'),
    enabled,
    hasRequirements,
    replacedByHomeSkill,
  };
}

/**
 * One bad entry makes the whole list throw; nothing is skipped. An empty list gives an empty list.
 */
export function decodeAppSkillSummaries(value: unknown): AppSkillSummary[] {
  if (!Array.isArray(value)) throw new Error('Invalid app skill list.');
  return value.map(decodeAppSkillSummary);
}

const INVALID_NOTICE = 'Invalid update notice.';

/**
 * Checks an entry and copies the members its guard lists, so others are dropped.
 */
const copyUpdatedAgent = copyDecoder(
  recordGuard<CatalogUpdateNotice['agents'][number]>({
    id: isString,
    name: isString,
    templateUpdated: isBoolean,
    skillsUpdated: isNumber,
    instructionsBackup: nullableOf(isString),
  }),
  INVALID_NOTICE,
);

const copyRetiredAgent = copyDecoder(
  recordGuard<{ id: string; name: string }>({ id: isString, name: isString }),
  INVALID_NOTICE,
);

export function decodeCatalogUpdateNotice(value: unknown): CatalogUpdateNotice {
  if (!isDynamicRecord(value) || !Array.isArray(value.agents)) throw new Error(INVALID_NOTICE);
  const agents = value.agents.map(copyUpdatedAgent);
  // Anything but a list, null included, counts as no retired agents instead of an error. The
  // entries of a real list are checked, and a bad one throws.
  return Array.isArray(value.retired)
    ? { agents, retired: value.retired.map(copyRetiredAgent) }
    : { agents };
}
