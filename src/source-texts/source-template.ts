/** What a placeholder may stand for: a number, a message of its own, or words on one line. */
type PlaceholderKind = 'number' | 'message' | 'words';

/** An English text taken apart: there is one literal more than there are placeholders. */
export type SourceTemplate = {
  readonly literals: readonly [string, ...string[]];
  readonly placeholders: readonly { readonly name: string; readonly kind: PlaceholderKind }[];
};

export function compileTemplate(text: string): SourceTemplate {
  // Splitting by a pattern with a group gives the literals and the names in turn.
  const [first = '', ...rest] = text.split(/\{(\w+)\}/);
  return {
    literals: [first, ...rest.filter((_, place) => place % 2 === 1)],
    placeholders: rest
      .filter((_, place) => place % 2 === 0)
      .map((name) => ({ name, kind: kindOf(name) })),
  };
}

/** Their values are texts of the catalog themselves, and translated like these. */
const MESSAGE_NAMES: ReadonlySet<string> = new Set(['reason', 'detail', 'field']);

function kindOf(name: string): PlaceholderKind {
  if (name === 'count') return 'number';
  return MESSAGE_NAMES.has(name) ? 'message' : 'words';
}

const LINE_FEED = 10;

/** A longer one is no count. */
const MAX_NUMBER_LENGTH = 32;

/**
 * The values of the placeholders when the whole text was made from the template, each as short as
 * possible; null when it was not.
 *
 * The text comes from a server and may be very long. So nothing is tried twice: going backwards, each
 * literal is looked up once, and only its places from which the rest of the text fits are kept.
 */
export function matchTemplate(template: SourceTemplate, text: string): string[] | null {
  const { literals, placeholders } = template;
  const first = literals[0];
  if (placeholders.length === 0) return text === first ? [] : null;
  const last = literals.at(-1) ?? '';
  const end = text.length - last.length;
  if (end <= first.length || !text.startsWith(first) || !text.endsWith(last)) return null;

  // What follows each placeholder: the places where the next literal can start, the last one first.
  const stops: number[][] = Array.from(placeholders, () => []);
  stops[placeholders.length - 1] = [end];
  for (let step = placeholders.length - 1; step > 0; step--) {
    const literal = literals[step] ?? '';
    const found = startsBefore(text, literal, end, first.length).filter(
      stopFinder(text, literal.length, placeholders[step]?.kind, stops[step] ?? []),
    );
    if (found.length === 0) return null;
    stops[step - 1] = found;
  }

  const values: string[] = [];
  let start = first.length;
  for (const [step, { kind }] of placeholders.entries()) {
    const stop = stops[step]?.findLast((place) => place > start);
    if (stop === undefined || !stopFinder(text, 0, kind, [stop])(start)) return null;
    values.push(text.slice(start, stop));
    start = stop + (literals[step + 1] ?? '').length;
  }
  return values;
}

/** Every place of the literal between the two bounds, the last one first. */
function startsBefore(text: string, literal: string, end: number, after: number): number[] {
  const places: number[] = [];
  let place = text.lastIndexOf(literal, end - literal.length - 1);
  while (place > after) {
    places.push(place);
    place = text.lastIndexOf(literal, place - 1);
  }
  return places;
}

/**
 * Tells whether a placeholder that follows the literal at a place has a value that ends at one of
 * `stops`. Has to be asked in descending order of places: it goes through the text only once.
 */
function stopFinder(
  text: string,
  literalLength: number,
  kind: PlaceholderKind | undefined,
  stops: readonly number[],
): (place: number) => boolean {
  let nearest = 0;
  let lineBreak = text.length;
  let searched = text.length;
  return (place) => {
    const start = place + literalLength;
    while (Number(stops[nearest + 1]) > start) nearest++;
    const stop = Number(stops[nearest]);
    if (stop <= start) return false;
    if (kind === 'message') return true;
    if (kind === 'number') {
      return stop - start <= MAX_NUMBER_LENGTH && /^-?\d+(?:\.\d+)?$/.test(text.slice(start, stop));
    }
    for (; searched > start; searched--) {
      if (text.charCodeAt(searched - 1) === LINE_FEED) lineBreak = searched - 1;
    }
    return lineBreak >= stop;
  };
}
