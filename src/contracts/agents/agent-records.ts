/*
 * Checks the record types that an agent declares and builds a fresh copy of them.
 * parseAgentRecordsDeclaration goes down from the list to each type, then to its fields and its
 * source; every reader on the way answers null for bad input, and one null makes the whole
 * declaration null. The fields of a type are read before its title, status, search and columns,
 * because those may only name fields that exist. References between types are checked last, when
 * all type ids are known. The template helpers share one placeholder pattern with that check.
 */
import { UI_MENU_ICONS, type UiMenuIcon } from '../question-blocks/ui-block-spec';
import {
  anyOf,
  areDistinct,
  copyMembers,
  isFilledText,
  listOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import type { Guard } from '../values/value-guards';
import { isBoolean, isDynamicRecord, isString } from '../values/value-guards';

/**
 * The 64 for an id is also written into TYPE_ID and PLACEHOLDER, which do not take it from here,
 * so the three have to change together.
 */
export const AGENT_RECORD_LIMITS = {
  types: 20,
  fieldsPerType: 40,
  id: 64,
  label: 80,
  text: 20_000,
  shortText: 500,
  enumOptions: 40,
  dataBytes: 64_000,
  recordsPerAgent: 50_000,
  page: 50,
  search: 200,
  binDays: 30,
  auditPage: 50,
} as const;

export const AGENT_RECORD_FIELD_KINDS = [
  'text',
  'longtext',
  'number',
  'money',
  'date',
  'datetime',
  'enum',
  'bool',
  'url',
  'email',
  'phone',
  'file',
  'ref',
] as const;
export type AgentRecordFieldKind = (typeof AGENT_RECORD_FIELD_KINDS)[number];

const MAX_COLUMNS = 3;
const FIELD_DESCRIPTION_LENGTH = 300;

/**
 * One small letter and up to 63 more characters. PLACEHOLDER repeats this form between braces, so
 * that every valid field id can be named in a template.
 */
const TYPE_ID = /^[a-z][a-z0-9_]{0,63}$/;
/**
 * The global flag is needed: matchAll throws without it, and replace would stop after the first
 * placeholder. Text in braces that does not have the form of an id, such as "{Name}", is no
 * placeholder and stays in the template as it is.
 */
const PLACEHOLDER = /\{([a-z][a-z0-9_]{0,63})\}/g;
const SKILL_NAME = /^[a-z0-9][a-z0-9-]{0,63}$/;
/**
 * Either case passes here; readField stores the code in capitals, so "eur" becomes "EUR".
 */
const CURRENCY = /^[A-Za-z]{3}$/;

export type AgentRecordField = {
  id: string;
  label: string;
  kind: AgentRecordFieldKind;
  required?: boolean;
  /** Of an "enum" field. */
  options?: string[];
  /** Of a "ref" field: the record type that it points to. */
  ref?: string;
  /** For amounts that come without one. */
  currency?: string;
  description?: string;
};

/** Where the records of a type are kept. */
export type AgentRecordSource =
  | { kind: 'records' }
  | { kind: 'vps-profiles' }
  | { kind: 'skill-sqlite'; skill: string; view: string };

/** A kind of record that an agent keeps, such as a customer. */
export type AgentRecordType = {
  id: string;
  label: string;
  plural: string;
  fields: AgentRecordField[];
  /** A template: "{name}" stands for the value of the field `name`. */
  title: string;
  subtitle?: string;
  icon?: UiMenuIcon;
  /** The "enum" field that tells how a record stands. */
  status?: string;
  parent?: string;
  search?: string[];
  columns?: string[];
  /** Absent for the agent's own record store. */
  source?: AgentRecordSource;
};

export type AgentRecordsDeclaration = { types: AgentRecordType[] };

export const isAgentRecordTypeId = textMatching(TYPE_ID);

export const isCurrency = textMatching(CURRENCY);

/** The field names of a template's placeholders, in order. */
export function templateFields(template: string): string[] {
  // Repeats are kept: "{first} {last}, {first}" gives first, last, first.
  return Array.from(template.matchAll(PLACEHOLDER), (match) => match[1] ?? '');
}

/** The template with each placeholder replaced by what the function gives for its field. */
export function replacePlaceholders(template: string, replace: (field: string) => string): string {
  // A function is passed rather than a string, so a "$&" inside a field's value is inserted as it
  // stands. The template is gone through once, so braces in an inserted value are not replaced in
  // turn.
  return template.replace(PLACEHOLDER, (_, field: string) => replace(field));
}

function isLabel(value: unknown): value is string {
  return isFilledText(value, AGENT_RECORD_LIMITS.label);
}

/** The read entries of a list that holds 1 to `max` of them, or null when one cannot be read. */
function readList<Item>(
  value: unknown,
  max: number,
  readItem: (entry: unknown) => Item | null,
): Item[] | null {
  // An empty list is refused like an unreadable one, so a type has at least one field and an
  // "enum" field at least one option.
  if (!Array.isArray(value) || value.length === 0 || value.length > max) return null;
  // Bad entries are dropped only to be counted: if one of three cannot be read, two are left, the
  // lengths differ and the whole list is refused.
  const items = value.map(readItem).filter((item) => item !== null);
  return items.length === value.length ? items : null;
}

function readListById<Item extends { id: string }>(
  value: unknown,
  max: number,
  readItem: (entry: unknown) => Item | null,
): Item[] | null {
  const items = readList(value, max, readItem);
  return items !== null && areDistinct(items.map((item) => item.id)) ? items : null;
}

function readOptions(value: unknown): string[] | null {
  // Options are compared after trimming, so two that differ only in their outer spaces count as
  // the same and the list is refused.
  const options = readList(value, AGENT_RECORD_LIMITS.enumOptions, (option) =>
    isLabel(option) ? option.trim() : null,
  );
  return options !== null && areDistinct(options) ? options : null;
}

/**
 * Leaves out options and ref, since whether they are needed depends on the kind; readField checks
 * them itself.
 */
const isFieldHead = recordGuard<Omit<AgentRecordField, 'options' | 'ref'>>(
  { id: isAgentRecordTypeId, label: isLabel, kind: anyOf(AGENT_RECORD_FIELD_KINDS) },
  {
    required: isBoolean,
    currency: isCurrency,
    description: textUpTo(FIELD_DESCRIPTION_LENGTH),
  },
);

function readField(value: unknown): AgentRecordField | null {
  if (!isDynamicRecord(value)) return null;
  const { options: givenOptions, ref } = value;
  if (!isFieldHead(value)) return null;
  const field: AgentRecordField = { id: value.id, label: value.label.trim(), kind: value.kind };
  if (value.required !== undefined) field.required = value.required;
  // Options are demanded and copied for this kind only. A field of another kind that carries some
  // is still accepted, but its copy goes without them.
  if (value.kind === 'enum') {
    const options = readOptions(givenOptions);
    if (options === null) return null;
    field.options = options;
  }
  if (value.kind === 'ref') {
    // Only the form of the id is checked here. Whether such a type is declared cannot be known
    // until all types are read, so hasDeclaredReferences looks at that.
    if (!isAgentRecordTypeId(ref)) return null;
    field.ref = ref;
  }
  if (value.currency !== undefined) field.currency = value.currency.toUpperCase();
  if (value.description !== undefined) field.description = value.description;
  return field;
}

function readSource(value: unknown): AgentRecordSource | null {
  // An absent source is read as the agent's own store, which leaves null free to mean a source
  // that cannot be read.
  if (value === undefined) return { kind: 'records' };
  if (!isDynamicRecord(value)) return null;
  const { kind, skill, view } = value;
  if (kind === 'records' || kind === 'vps-profiles') return { kind };
  return kind === 'skill-sqlite' &&
    isString(skill) &&
    SKILL_NAME.test(skill) &&
    isAgentRecordTypeId(view)
    ? { kind, skill, view }
    : null;
}

type TypeDetails = Omit<AgentRecordType, 'id' | 'label' | 'plural' | 'fields' | 'source'>;

/** The guard of what refers to the fields of a type. */
function typeDetailsGuard(id: string, fields: readonly AgentRecordField[]) {
  // The guard is built anew for each type because the allowed names are its own. With a text field
  // "name" and an enum field "stage", the title "{name}" passes, "{nme}" fails, and the status can
  // only be "stage".
  const ids = fields.map((field) => field.id);
  const statusIds = fields.filter((field) => field.kind === 'enum').map((field) => field.id);
  const isTemplate: Guard<string> = (value): value is string =>
    isString(value) && templateFields(value).every((name) => ids.includes(name));
  return recordGuard<TypeDetails>(
    {
      // A text without placeholders passes isTemplate, since there is no name to fail. That is
      // fine for a subtitle, but a title must name at least one field.
      title: (value): value is string => isTemplate(value) && templateFields(value).length > 0,
    },
    {
      subtitle: isTemplate,
      icon: anyOf(UI_MENU_ICONS),
      status: anyOf(statusIds),
      // Stops a type that is its own parent; longer circles are found by hasDeclaredReferences.
      parent: (value): value is string => isAgentRecordTypeId(value) && value !== id,
      search: listOf(anyOf(ids)),
      columns: listOf(anyOf(ids), MAX_COLUMNS),
    },
  );
}

function readType(value: unknown): AgentRecordType | null {
  if (!isDynamicRecord(value)) return null;
  const { id, label, plural } = value;
  if (!isAgentRecordTypeId(id) || !isLabel(label) || !isLabel(plural)) return null;
  const fields = readListById(value.fields, AGENT_RECORD_LIMITS.fieldsPerType, readField);
  const source = readSource(value.source);
  if (fields === null || source === null) return null;
  const isTypeDetails = typeDetailsGuard(id, fields);
  if (!isTypeDetails(value)) return null;
  // The fields come from their reader and not from the input, and the other details are copied by
  // the guard's own keys, so unknown members of the input are left behind.
  const type: AgentRecordType = {
    id,
    label: label.trim(),
    plural: plural.trim(),
    fields,
    ...copyMembers(value, isTypeDetails.keys),
  };
  // The default store is left out, so a declaration that names it and one that has no source give
  // the same copy.
  if (source.kind !== 'records') type.source = source;
  return type;
}

/**
 * A ref may point back to its own type or form a circle with others. Only parents must form chains
 * that end.
 */
function hasDeclaredReferences(types: readonly AgentRecordType[]): boolean {
  const declared = new Map(types.map((type) => [type.id, type]));
  return types.every((type) => {
    const refs = type.fields.map((field) => field.ref).filter((ref) => ref !== undefined);
    if (!refs.every((ref) => declared.has(ref))) return false;
    // Starts with the type itself, so a circle is noticed on the way back. If a has parent b and b
    // has parent a, the walk from a adds b, meets a again and fails; without this set it would
    // never end.
    const met = new Set([type.id]);
    for (let parent = type.parent; parent !== undefined; parent = declared.get(parent)?.parent) {
      if (!declared.has(parent) || met.has(parent)) return false;
      met.add(parent);
    }
    return true;
  });
}

/** A clean copy of the record types that an agent declares, or null when any rule fails. */
export function parseAgentRecordsDeclaration(value: unknown): AgentRecordsDeclaration | null {
  const types = isDynamicRecord(value)
    ? readListById(value.types, AGENT_RECORD_LIMITS.types, readType)
    : null;
  return types !== null && hasDeclaredReferences(types) ? { types } : null;
}
