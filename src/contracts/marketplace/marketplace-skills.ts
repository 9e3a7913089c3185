/*
 * Decodes pages and details of marketplace skills, and writes the query for a listing. Both
 * decoders first remove a `verified` mark that is no boolean and then apply strict guards, so a
 * bad mark never reaches a caller and does not cost the skill. The page loses its unknown members,
 * while skills and details keep theirs.
 */
import { copyDecoder } from '../values/decoder-helpers';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';
import { isSkillRequirements, type SkillRequirements } from './skill-requirements';
import { isSkillCategory, type SkillCategory } from './skills';

/**
 * Inclusive: 1000 characters pass, 1001 refuse the detail.
 */
const EXAMPLE_PROMPT_LENGTH = 1000;

export type MarketplaceSkillSummary = {
  id: string;
  slug: string;
  name: string;
  description: string;
  category: SkillCategory;
  creatorName: string;
  creatorAvatarUrl?: string | null;
  version: number;
  installs: number;
  featured: boolean;
  iconUrl: string | null;
  updatedAt: string;
  verified?: boolean;
};

/** `nextCursor` is null on the last page. */
export type MarketplaceSkillPage = { skills: MarketplaceSkillSummary[]; nextCursor: string | null };

/** Who maintains a skill, and where its text comes from. */
export type SkillSource = {
  /**
   * The detail guard lists these values again, so a new kind has to be added in both places.
   */
  kind: 'vosel' | 'owner' | 'upstream';
  license: string;
  repository?: string;
  commit?: string;
};

export type MarketplaceSkillDetail = MarketplaceSkillSummary & {
  requires?: SkillRequirements;
  source?: SkillSource;
  versionId: string;
  bundleSha256: string;
  instructions: string;
  examplePrompt?: string;
  cardUrl?: string | null;
  files: string[];
};

export type MarketplaceQuery = {
  query?: string;
  /**
   * Plain text, not a `SkillCategory`: nothing here checks it before it goes into the query.
   */
  category?: string;
  featured?: boolean;
  verified?: boolean;
  sort?: string;
  cursor?: string;
  limit?: number;
};

const isNullableString = nullableOf(isString);

const SUMMARY_GUARDS = {
  id: isString,
  slug: isString,
  name: isString,
  description: isString,
  category: isSkillCategory,
  creatorName: isString,
  version: isNumber,
  installs: isNumber,
  featured: isBoolean,
  iconUrl: isNullableString,
  updatedAt: isString,
};
/**
 * `verified` may be absent but not null. The page and detail decoders therefore strip a null mark
 * before this guard sees it.
 */
const OPTIONAL_SUMMARY_GUARDS = { creatorAvatarUrl: isNullableString, verified: isBoolean };

export const isMarketplaceSkillSummary = recordGuard<MarketplaceSkillSummary>(
  SUMMARY_GUARDS,
  OPTIONAL_SUMMARY_GUARDS,
);

/**
 * `requires` and `source` may be missing, but a null in either refuses the detail.
 */
const isMarketplaceSkillDetail = recordGuard<MarketplaceSkillDetail>(
  {
    ...SUMMARY_GUARDS,
    versionId: isString,
    bundleSha256: isString,
    instructions: isString,
    files: listOf(isString),
  },
  {
    ...OPTIONAL_SUMMARY_GUARDS,
    requires: isSkillRequirements,
    source: recordGuard<SkillSource>(
      { kind: anyOf(['vosel', 'owner', 'upstream']), license: isString },
      { repository: isString, commit: isString },
    ),
    examplePrompt: textUpTo(EXAMPLE_PROMPT_LENGTH),
    cardUrl: isNullableString,
  },
);

const copyPage = copyDecoder(
  recordGuard<MarketplaceSkillPage>({
    skills: listOf(isMarketplaceSkillSummary),
    nextCursor: isNullableString,
  }),
  'Invalid skill marketplace response.',
);

/** A mark that is no boolean vouches for nothing: the skill stays, the mark goes. */
function withoutBadMark(skill: unknown): unknown {
  // A value that is no record goes back untouched, for the guard that follows to refuse. A skill
  // with a boolean mark is returned as the same object; otherwise a copy without the mark is made,
  // which leaves the input unchanged.
  if (!isDynamicRecord(skill) || isBoolean(skill.verified)) return skill;
  const { verified: _, ...rest } = skill;
  return rest;
}

export function decodeMarketplaceSkillPage(value: unknown): MarketplaceSkillPage {
  // Without a list of skills there is nothing to map, so the raw value goes on and fails with the
  // page's own message instead of a type error.
  return copyPage(
    isDynamicRecord(value) && Array.isArray(value.skills)
      ? { ...value, skills: value.skills.map(withoutBadMark) }
      : value,
  );
}

export function decodeMarketplaceSkillDetail(value: unknown): MarketplaceSkillDetail {
  // The cleaned value is the one that is checked and returned. Checking `value` itself would
  // refuse a detail just for its mark.
  const detail = withoutBadMark(value);
  if (!isMarketplaceSkillDetail(detail)) throw new Error('Invalid skill detail response.');
  return detail;
}

/** The parameters of a listing, in a fixed order, so that equal questions have equal addresses. */
export function marketplaceQueryParams(query: MarketplaceQuery): URLSearchParams {
  // The order of these rows is the order in the address. `featured` has two states, where false
  // means no filter, but `verified` has three: true, false and not given. A limit of 0 is left
  // out.
  const params: [string, string | undefined][] = [
    ['query', query.query],
    ['category', query.category],
    ['featured', query.featured ? 'true' : undefined],
    ['verified', query.verified?.toString()],
    ['sort', query.sort],
    ['cursor', query.cursor],
    ['limit', query.limit ? String(query.limit) : undefined],
  ];
  // The filter drops undefined and empty texts, yet keeps 'false', which is a text with characters
  // in it. `URLSearchParams` does the escaping, so `a b` becomes `a+b`.
  return new URLSearchParams(params.filter((param): param is [string, string] => !!param[1]));
}
