/*
 * Turns unknown values into an agent's home and profile, as fresh copies with trimmed texts. The
 * reader for one option serves the reader for a list, which serves both the main options and the
 * menus for records in focus. Null climbs from each of them to the top, so one bad option rejects
 * the whole profile.
 */
import {
  type AgentRecordsDeclaration,
  isAgentRecordTypeId,
  parseAgentRecordsDeclaration,
} from '../agents/agent-records';
import { UI_BLOCK_LIMITS } from '../question-blocks/ui-block-limits';
import { UI_MENU_ICONS, type UiMenuIcon } from '../question-blocks/ui-block-spec';
import { areDistinct, isFilledText } from '../values/record-guard';
import { isDynamicRecord, isOneOf, isString } from '../values/value-guards';

export const AGENT_HOME_LIMITS = {
  options: 12,
  label: 60,
  description: UI_BLOCK_LIMITS.menuMeta,
  prompt: 600,
  focusedMenus: 8,
} as const;

/**
 * One to 40 characters, with a small letter first.
 */
const OPTION_ID = /^[a-z][a-z0-9_]{0,39}$/;

/** A prompt that an agent offers on its home. */
export type AgentHomeOption = {
  id: string;
  label: string;
  description: string;
  prompt: string;
  icon?: UiMenuIcon;
};

export type AgentHome = {
  options: AgentHomeOption[];
  /** The menus for a record in focus, by the record's type. */
  focused?: Record<string, AgentHomeOption[]>;
};

export type AgentAppProfile = { records?: AgentRecordsDeclaration; home?: AgentHome };

function readOption(value: unknown): AgentHomeOption | null {
  if (!isDynamicRecord(value)) return null;
  const { id, label, description, prompt, icon } = value;
  if (
    !isString(id) ||
    !OPTION_ID.test(id) ||
    !isFilledText(label, AGENT_HOME_LIMITS.label) ||
    !isFilledText(description, AGENT_HOME_LIMITS.description) ||
    !isFilledText(prompt, AGENT_HOME_LIMITS.prompt)
  ) {
    return null;
  }
  const option = {
    id,
    label: label.trim(),
    description: description.trim(),
    prompt: prompt.trim(),
  };
  // No icon is fine, but an unknown one rejects the option instead of being dropped.
  if (icon === undefined) return option;
  return isOneOf(UI_MENU_ICONS, icon) ? { ...option, icon } : null;
}

function readOptions(value: unknown): AgentHomeOption[] | null {
  if (!Array.isArray(value) || value.length === 0 || value.length > AGENT_HOME_LIMITS.options) {
    return null;
  }
  // Bad options are filtered out only to be counted: three entries with one bad leave two, and 2
  // is not 3, so the result is null. Labels are compared after the trim, so "Plan" and " Plan "
  // clash.
  const options = value.map(readOption).filter((option) => option !== null);
  return options.length === value.length &&
    areDistinct(options.map((option) => option.id)) &&
    areDistinct(options.map((option) => option.label))
    ? options
    : null;
}

function readFocusedMenus(value: unknown): AgentHome['focused'] | null {
  if (!isDynamicRecord(value)) return null;
  const entries = Object.entries(value);
  if (entries.length > AGENT_HOME_LIMITS.focusedMenus) return null;
  const menus: Record<string, AgentHomeOption[]> = {};
  for (const [typeId, menu] of entries) {
    const options = readOptions(menu);
    if (!isAgentRecordTypeId(typeId) || options === null) return null;
    menus[typeId] = options;
  }
  // An empty record gives an empty object, which parseAgentHome still accepts.
  return menus;
}

/** A clean copy with trimmed texts, or null when any rule fails. */
export function parseAgentHome(value: unknown): AgentHome | null {
  const options = isDynamicRecord(value) ? readOptions(value.options) : null;
  if (!isDynamicRecord(value) || options === null) return null;
  if (value.focused === undefined) return { options };
  const focused = readFocusedMenus(value.focused);
  return focused ? { options, focused } : null;
}

/** Null when a part that was given is invalid, or the home has menus for undeclared record types. */
export function parseAgentAppProfile(home: unknown, records: unknown): AgentAppProfile | null {
  const profile: AgentAppProfile = {};
  // Records come before the home, whose menus are checked against them below.
  if (records !== undefined) {
    const declaration = parseAgentRecordsDeclaration(records);
    if (declaration === null) return null;
    profile.records = declaration;
  }
  if (home !== undefined) {
    const parsed = parseAgentHome(home);
    if (parsed === null) return null;
    // Without records the set is empty: a home with focused menus then fails, and one without them
    // passes.
    const declared = new Set(profile.records?.types.map((type) => type.id));
    if (!Object.keys(parsed.focused ?? {}).every((typeId) => declared.has(typeId))) return null;
    profile.home = parsed;
  }
  return profile;
}
