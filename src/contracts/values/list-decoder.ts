import type { Decoder } from './decoder-helpers';

/** The length is tested first. An error of the item decoder passes through with its own text. */
export function listDecoder<Item>(
  decodeItem: Decoder<Item>,
  message: string,
  max = Number.POSITIVE_INFINITY,
): Decoder<Item[]> {
  return (value) => {
    if (!Array.isArray(value) || value.length > max) throw new Error(message);
    return value.map((item) => decodeItem(item));
  };
}
