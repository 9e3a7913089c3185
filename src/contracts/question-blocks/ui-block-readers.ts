import { areDistinct } from '../values/record-guard';
import {
  type DynamicRecord,
  isBlank,
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isOneOf,
  isString,
} from '../values/value-guards';

/** Texts in UTF-16 code units, JSON sizes in units of the compact text, files in bytes. */
export const UI_BLOCK_LIMITS = {
  specJson: 64_000,
  responseJson: 16_000,
  id: 64,
  title: 200,
  label: 120,
  meta: 60,
  menuMeta: 160,
  text: 2000,
  preview: 8000,
  fieldValue: 8000,
  formFiles: 5,
  formFileBytes: 25_000_000,
  formMediaBytes: 500_000_000,
  formSteps: 8,
  fieldDescription: 300,
  formTags: 100,
  formTagSuggestions: 100,
  outcome: 300,
  actions: 4,
  quickReplies: 8,
  choiceOptions: 20,
  menuGroups: 4,
  menuGroupOptions: 12,
  menuOptions: 24,
  confirmFields: 8,
  formFields: 30,
  /** What peers of the first wire version of question blocks take. */
  formFieldsV1: 20,
  selectOptions: 50,
  segmentedOptions: 6,
  holdMinMs: 400,
  holdMaxMs: 3000,
  timestamp: 160,
} as const;

export const UI_BLOCK_ID_PATTERN = /^[A-Za-z0-9_.:-]{1,64}$/;
const RESERVED_IDS = ['botId', 'recipientBotId', 'recipientBotIds', 'senderBotId'] as const;

/** The one failure of the readers: a block that breaks any rule is refused as a whole. */
export class InvalidUiBlock extends Error {}

/** Runs a reader; an invalid block becomes undefined. */
export function attempt<Result>(step: () => Result): Result | undefined {
  try {
    return step();
  } catch (error) {
    if (error instanceof InvalidUiBlock) return undefined;
    throw error;
  }
}

export function check(condition: boolean): asserts condition {
  if (!condition) throw new InvalidUiBlock();
}

export function checkUnique(list: readonly unknown[]): void {
  check(areDistinct(list));
}

/** The length of the compact JSON text; infinite when the value cannot be written as JSON. */
export function jsonLength(value: unknown): number {
  try {
    const text: string | undefined = JSON.stringify(value);
    return text?.length ?? Number.POSITIVE_INFINITY;
  } catch {
    return Number.POSITIVE_INFINITY;
  }
}

export function isUiBlockId(value: unknown): value is string {
  return (
    isString(value) &&
    UI_BLOCK_ID_PATTERN.test(value) &&
    !value.startsWith('_') &&
    !isOneOf(RESERVED_IDS, value)
  );
}

/** Labels that differ only in case and surrounding blanks count as one. */
export function labelKey(label: string): string {
  return label.trim().toLowerCase();
}

export function readRecord(value: unknown): DynamicRecord {
  check(isDynamicRecord(value));
  return value;
}

export function readString(value: unknown, max: number, nonBlank = true): string {
  check(isBoundedString(value, max) && !(nonBlank && isBlank(value)));
  return value;
}

export function readOptionalString(value: unknown, max: number): string | undefined {
  return value === undefined ? undefined : readString(value, max);
}

export function readId(value: unknown): string {
  check(isUiBlockId(value));
  return value;
}

export function readOptionalBoolean(value: unknown): boolean | undefined {
  check(value === undefined || isBoolean(value));
  return value;
}

export function readArray(value: unknown, max: number, min: number): unknown[] {
  check(Array.isArray(value) && value.length >= min && value.length <= max);
  return value;
}

export function readOneOf<Member extends string | number>(
  list: readonly Member[],
  value: unknown,
): Member {
  check(isOneOf(list, value));
  return value;
}

/** The strings that a select or segmented field offers. */
export function readStringOptions(value: unknown, max: number): string[] {
  const options = readArray(value, max, 1).map((option) =>
    readString(option, UI_BLOCK_LIMITS.label),
  );
  checkUnique(options.map(labelKey));
  return options;
}

/** A clean copy holds no member that the block leaves out. */
export function withoutAbsent<Item extends object>(item: Item): Item {
  return Object.fromEntries(
    Object.entries(item).filter(([, member]) => member !== undefined),
  ) as Item;
}
