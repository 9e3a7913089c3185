const FIELD = /(?:"((?:[^"]|"")*)"|([^",\r\n]*))(,|\r?\n|$)/y;

/** The rows of a CSV text by the names in its first line, in lower case. */
export function readCsv(text: string): Record<string, string>[] {
  const rows: string[][] = [[]];
  FIELD.lastIndex = 0;
  while (FIELD.lastIndex < text.length) {
    const match = FIELD.exec(text);
    if (!match) break;
    const [, quoted, plain = '', end] = match;
    rows.at(-1)?.push(quoted?.replaceAll('""', '"') ?? plain);
    if (end !== ',') rows.push([]);
  }
  const [names = [], ...values] = rows.filter((row) => row.some((field) => field !== ''));
  return values.map((row) =>
    Object.fromEntries(names.map((name, index) => [name.trim().toLowerCase(), row[index] ?? ''])),
  );
}
