/** Undefined for a text that is no JSON. The parser's own error would quote what the text says. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
