import type { Decoder } from './decoder-helpers';
import { copyMembers, type RecordGuard } from './record-guard';

/** Gives a new record that holds only the members that the guard names, or throws the message. */
export function copyDecoder<Item extends object>(
  guard: RecordGuard<Item>,
  message: string,
): Decoder<Item> {
  return (value) => {
    if (!guard(value)) throw new Error(message);
    return copyMembers(value, guard.keys) as Item;
  };
}

/** Refuses a record with any other key too. */
export function exactCopyDecoder<Item extends object>(
  guard: RecordGuard<Item>,
  message: string,
): Decoder<Item> {
  const keys: readonly string[] = guard.keys;
  return (value) => {
    if (!guard(value) || !Object.keys(value).every((key) => keys.includes(key))) {
      throw new Error(message);
    }
    return copyMembers(value, guard.keys) as Item;
  };
}
