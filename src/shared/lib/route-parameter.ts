/** What a route's parameter says; null when it is missing or empty. One that is given twice comes as a list. */
export const firstOf = (parameter: string | string[] | undefined): string | null =>
  [parameter].flat()[0] || null;

/** For a text that may hold anything, such as a path: the router decodes parameters once more than it encodes them. */
export const textParameter = (text: string): string => text.replaceAll('%', '%25');
