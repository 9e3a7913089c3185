import { type CodecTable, codecKit, type ValueCodec } from '../values/codec-kit';
import { orNothing } from '../values/decoder-helpers';
import { integerFrom } from '../values/record-guard';
import { isMailboxMessageId } from './mailbox-values';

/** A record of the mailbox breaks a rule of its contract. */
export class MailboxWireError extends Error {
  override readonly name = 'MailboxWireError';
}

const COMPLAINTS = new Map([
  ['record', 'is not an object.'],
  ['text', 'is not valid text.'],
  ['number', 'is not a valid number.'],
  ['flag', 'is not true or false.'],
  ['choice', 'is not a known value.'],
  ['list', 'is not a valid list.'],
]);

/** Each failure names the member, unless it has a sentence of its own. */
export const { boolean, fields, guarded, list, oneOf, refined, string } = codecKit((what, name) => {
  const complaint = COMPLAINTS.get(what);
  return new MailboxWireError(complaint === undefined ? what : `${name} ${complaint}`);
});

/** For what stands in no member, or is called by another name than that of its member. */
export function labelled<Value>(
  label: string,
  codec: ValueCodec<Value>,
): (value: unknown) => Value {
  return (value) => codec(value, label);
}

/** A record that is called by this name wherever it stands. */
export function mailRecord<Item extends object>(
  label: string,
  members: CodecTable<Item>,
): (value: unknown) => Item {
  return labelled(label, fields(members));
}

/** A whole number; both bounds are inclusive. */
export const number = (min: number, max?: number) => guarded(integerFrom(min, max), 'number');

/** Null and an absent value both give the empty list. */
export function orEmpty<Item>(codec: ValueCodec<Item[]>): ValueCodec<Item[]> {
  return (value, name) => orNothing(codec)(value, name) ?? [];
}

export const messageId = guarded(isMailboxMessageId, 'The message id is not valid.');
