import { codecKit, type ValueCodec } from '../values/codec-kit';
import { areDistinct, filledTextUpTo } from '../values/record-guard';
import { isOneOf, isString } from '../values/value-guards';
import { UI_BLOCK_LIMITS } from './ui-block-limits';

export const UI_BLOCK_ID_PATTERN = /^[A-Za-z0-9_.:-]{1,64}$/;
const RESERVED_IDS = ['botId', 'recipientBotId', 'recipientBotIds', 'senderBotId'] as const;

/** The one failure of the codecs: a block that breaks any rule is refused as a whole. */
export class InvalidUiBlock extends Error {}

export const { boolean, fields, guarded, identifier, list, oneOf, refined, string, variant } =
  codecKit(() => new InvalidUiBlock());

/** Runs a codec; an invalid block becomes undefined. */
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

export const blockId = guarded(isUiBlockId);
/** A text that holds more than blanks. */
export const filledText = (max: number) => guarded(filledTextUpTo(max));
export const label = filledText(UI_BLOCK_LIMITS.label);
export const title = filledText(UI_BLOCK_LIMITS.title);
/** Markdown. */
export const longText = filledText(UI_BLOCK_LIMITS.preview);

export function filledList<Item>(item: ValueCodec<Item>, max: number): ValueCodec<Item[]> {
  return refined(list(item, max), ({ length }) => length > 0);
}

/** The strings that a select or segmented field offers. */
export const stringOptions = (max: number) =>
  refined(filledList(label, max), (options) => areDistinct(options.map(labelKey)));
