/** The greatest number up to `limit` for which `holds` is true, where it is for all smaller ones. */
function longest(limit: number, holds: (from: number, to: number) => boolean): number {
  let known = 0;
  let most = limit;
  while (known < most) {
    const next = Math.ceil((known + most) / 2);
    if (holds(known, next)) known = next;
    else most = next - 1;
  }
  return known;
}

/** How many letters two texts have in common at their start. */
export const commonStart = (first: string, second: string, limit: number) =>
  longest(limit, (from, to) => first.startsWith(second.slice(from, to), from));

/** The same at their end. */
export const commonEnd = (first: string, second: string, limit: number) =>
  longest(limit, (from, to) =>
    first.endsWith(second.slice(second.length - to, second.length - from), first.length - from),
  );
