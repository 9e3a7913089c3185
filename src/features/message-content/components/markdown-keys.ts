/**
 * The parts with the places where they begin. As keys these stay the same while a message grows at its
 * end, also when a part becomes something else.
 */
export function withOffsets<Part>(
  parts: readonly Part[],
  lengthOf: (part: Part) => number,
): { part: Part; offset: number }[] {
  let next = 0;
  return parts.map((part) => {
    const offset = next;
    next += lengthOf(part) + 1;
    return { part, offset };
  });
}
