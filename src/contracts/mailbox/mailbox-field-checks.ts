import {
  integerInRange,
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isOneOf,
  isString,
} from '../values/value-guards';
import { MAILBOX_MESSAGE_ID } from './mailbox-values';

/** A record of the mailbox breaks a rule of its contract. */
export class MailboxWireError extends Error {
  override readonly name = 'MailboxWireError';
}

/** Gives the clean value, or throws a `MailboxWireError` that names the field by its label. */
export type FieldCheck<Value> = (value: unknown, label: string) => Value;

type FieldChecks<Item> = { readonly [Key in keyof Item]-?: FieldCheck<Item[Key]> };

function check(passes: boolean, message: string): asserts passes {
  if (!passes) throw new MailboxWireError(message);
}

/**
 * Copies the fields that the table names, in its order: the first that fails decides the message.
 * A record has a label of its own, wherever it stands.
 */
export function record<Item extends object>(
  label: string,
  fields: FieldChecks<Item>,
): (value: unknown) => Item {
  const checks = Object.entries<FieldCheck<unknown>>(fields);
  return (value) => {
    check(isDynamicRecord(value), `${label} is not an object.`);
    const item: Record<string, unknown> = {};
    for (const [key, checkField] of checks) item[key] = checkField(value[key], key);
    return item as Item;
  };
}

/** For a field whose messages don't use its name. */
export function labelled<Value>(
  label: string,
  checkField: FieldCheck<Value>,
): (value: unknown) => Value {
  return (value) => checkField(value, label);
}

/** Absent and null both give what stands for nothing. */
function orNothing<Value, Nothing>(
  checkField: FieldCheck<Value>,
  nothing: () => Nothing,
): FieldCheck<Value | Nothing> {
  return (value, label) =>
    value === undefined || value === null ? nothing() : checkField(value, label);
}

export const optional = <Value>(checkField: FieldCheck<Value>): FieldCheck<Value | null> =>
  orNothing(checkField, () => null);

export const optionalList = <Item>(checkList: FieldCheck<Item[]>): FieldCheck<Item[]> =>
  orNothing(checkList, () => []);

/** The empty text passes. The length is tested before the form. */
export function text(max: number, checkForm?: FieldCheck<string>): FieldCheck<string> {
  return (value, label) => {
    check(isBoundedString(value, max), `${label} is not valid text.`);
    return checkForm ? checkForm(value, label) : value;
  };
}

export function textOfForm(form: RegExp, message: string): FieldCheck<string> {
  return (value) => {
    check(isString(value) && form.test(value), message);
    return value;
  };
}

/** A whole number; both bounds are inclusive. */
export function count(min: number, max = Number.MAX_SAFE_INTEGER): FieldCheck<number> {
  return (value, label) => {
    check(integerInRange(value, min, max), `${label} is not a valid number.`);
    return value;
  };
}

export const flag: FieldCheck<boolean> = (value, label) => {
  check(isBoolean(value), `${label} is not true or false.`);
  return value;
};

export function choice<Member extends string>(members: readonly Member[]): FieldCheck<Member> {
  return (value, label) => {
    check(isOneOf(members, value), `${label} is not a known value.`);
    return value;
  };
}

/** An entry that fails throws its own message. */
export function list<Item>(max: number, checkItem: (value: unknown) => Item): FieldCheck<Item[]> {
  return (value, label) => {
    check(Array.isArray(value) && value.length <= max, `${label} is not a valid list.`);
    return value.map((item: unknown) => checkItem(item));
  };
}

export const messageId = textOfForm(MAILBOX_MESSAGE_ID, 'The message id is not valid.');
