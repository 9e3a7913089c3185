import { maskSigns } from './markdown-signs';

// What looks like markup in texts that people write without thinking of any.

/** "~old~" is struck as "~~old~~" is; in "9~12, 13~18" and "~/a:~/b" nothing is. */
const TILDES = /(?<![\p{L}\d~])~\p{L}[^~\n]*(?<!\s)~(?![\p{L}\d~/])|~+/gu;

/** "2*3*4" and "2**3". */
const OPERATORS = /\*\*?(?<=\d\*\*?)(?=\d)|\*(?<=\d\*)(?=\p{L})|\*(?<=\p{L}\*)(?=\d)/gu;

/** "src/__tests__/a.ts", "__init__.py" and "a.__str__()". */
const NAMES =
  /(?<=[/.])__[a-z\d]+(?:_[a-z\d]+){0,4}__|__[a-z\d]+(?:_[a-z\d]+){0,4}__(?=[/.][a-z\d]|\()/gi;

/** Markdown takes away each backslash before a sign: "C:\me\.ssh" and "\\server\files". */
const WINDOWS_PATHS =
  /(?<![\p{L}\d])[a-z]:\\(?=[\p{L}\d._$])[^\s`*<>|"]*|(?<!\\)\\\\(?=[\p{L}\d][\p{L}\d.-]*\\[\p{L}\d._$])[^\s`*<>|"]*/giu;

/** Behind a slash, asterisks stand for any name: "a/*.ts, b/*.ts". In "**a/**" they end what is stressed. */
function maskWildcards(source: string): string {
  if (!source.includes('/*')) return source;
  let isOpen = false;
  return source.replace(/\*+/g, (run, index: number) => {
    const before = source.charAt(index - 1);
    const behind = source.charAt(index + run.length);
    if (!isOpen && before === '/' && !/[\p{L}\d]/u.test(behind)) return maskSigns(run);
    isOpen = isOpen ? !/\S/.test(before) : /\S/.test(behind);
    return run;
  });
}

/** The source with signs masked that mean themselves. It stays as long as it was. */
export function maskPlainSigns(source: string): string {
  if (!/[*~\\]|__/.test(source)) return source;
  const masked = source
    .replace(TILDES, (found) => (found === '~' ? maskSigns(found) : found))
    .replace(OPERATORS, (sign) => maskSigns(sign))
    .replace(NAMES, (name) => maskSigns(name))
    .replace(WINDOWS_PATHS, (path) => path.replace(/\\/g, maskSigns('\\')));
  return maskWildcards(masked);
}
