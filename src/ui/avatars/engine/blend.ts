type Members = Readonly<Record<string, unknown>>;

const isObject = (value: unknown): value is Members => typeof value === 'object' && value !== null;

function blendPart(from: unknown, to: unknown, share: number): unknown {
  if (typeof from === 'number' && typeof to === 'number') return from + (to - from) * share;
  if (!isObject(from) || !isObject(to)) return to;
  if (Array.isArray(to)) return to.map((item, place) => blendPart(from[place], item, share));
  return Object.fromEntries(
    Object.entries(to).map(([name, value]) => [name, blendPart(from[name], value, share)]),
  );
}

/** Moves every number of a record by the share of its way; the rest is as in `to`. */
export function blend<Value extends object>(from: Value, to: Value, share: number): Value {
  return blendPart(from, to, share) as Value;
}
