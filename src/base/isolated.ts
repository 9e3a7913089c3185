/** Letters that are written from right to left, and marks that turn the direction. */
const RIGHT_TO_LEFT = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff\u200f\u202b\u202e\u2067]/;

const ISOLATES = /[\u2066-\u2069]/g;
const END = '\u2069';

/** A name that ends its isolation itself could turn around the sentence that it stands in, whoever has made it up. */
function balanced(text: string): string {
  let open = 0;
  const kept = text.replace(ISOLATES, (sign) => {
    if (sign === END && open === 0) return '';
    open += sign === END ? -1 : 1;
    return sign;
  });
  return kept + END.repeat(open);
}

/** Keeps a name in Arabic or Hebrew from turning around what stands beside it. */
export const isolated = (text: string): string =>
  RIGHT_TO_LEFT.test(text) ? `\u2068${balanced(text)}${END}` : text;
