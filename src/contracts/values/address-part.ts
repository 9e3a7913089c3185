const HALF_CHARACTER = /[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g;

/** No text that was cut within a character, such as an emoji, can be written as part of an address. */
export const withWholeCharacters = (text: string, instead = '\uFFFD'): string =>
  text.replace(HALF_CHARACTER, instead);

/** Any text as one part of an address, such as an id from a server. */
export const addressPart = (text: string): string => encodeURIComponent(withWholeCharacters(text));
