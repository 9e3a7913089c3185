/** Null when the text is no absolute URL. */
export function parseWebAddress(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** Null when the text is no absolute URL with the scheme http or https. */
export function parseHttpAddress(text: string): URL | null {
  const url = parseWebAddress(text);
  return url?.protocol === 'https:' || url?.protocol === 'http:' ? url : null;
}
