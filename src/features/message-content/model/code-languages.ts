/*
 * Maps the free text behind a code fence to a language that the highlighter knows and to a name
 * for the reader. codeLanguage goes through the aliases, then the ids, and falls back to "plain";
 * codeLanguageLabel builds on its result and translates the name where a text key exists.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';

/** What people write behind a fence for a language that has another id here. */
export const CODE_LANGUAGE_ALIASES: Readonly<Record<string, CodeLanguage>> = {
  assembly: 'asm',
  shell: 'bash',
  sh: 'bash',
  zsh: 'bash',
  cpp: 'c',
  cxx: 'c',
  dockerfile: 'docker',
  golang: 'go',
  htaccess: 'http',
  javascript: 'js',
  jsx: 'js',
  mjs: 'js',
  cjs: 'js',
  markdown: 'md',
  perl: 'pl',
  plaintext: 'plain',
  text: 'plain',
  txt: 'plain',
  python: 'py',
  rust: 'rs',
  scss: 'css',
  typescript: 'ts',
  tsx: 'ts',
  svg: 'xml',
  yml: 'yaml',
};

/** All that the highlighter knows. */
export const CODE_LANGUAGES = [
  'asm',
  'bash',
  'bf',
  'c',
  'css',
  'csv',
  'diff',
  'docker',
  'git',
  'go',
  'html',
  'http',
  'ini',
  'java',
  'js',
  'jsdoc',
  'json',
  'leanpub-md',
  'log',
  'lua',
  'make',
  'md',
  'pl',
  'plain',
  'py',
  'regex',
  'rs',
  'sql',
  'todo',
  'toml',
  'ts',
  'uri',
  'xml',
  'yaml',
] as const;
/**
 * Derived from the list, so an alias or label for an id that isn't in it fails to compile.
 */
export type CodeLanguage = (typeof CODE_LANGUAGES)[number];

/**
 * A language without an entry is shown by its id, such as "pl".
 */
export const CODE_LANGUAGE_LABELS: Readonly<Partial<Record<CodeLanguage, string>>> = {
  asm: 'Assembly',
  bash: 'Shell',
  c: 'C',
  css: 'CSS',
  csv: 'CSV',
  diff: 'Diff',
  docker: 'Dockerfile',
  go: 'Go',
  html: 'HTML',
  http: 'HTTP',
  ini: 'INI',
  java: 'Java',
  js: 'JavaScript',
  jsdoc: 'JSDoc',
  json: 'JSON',
  lua: 'Lua',
  make: 'Makefile',
  md: 'Markdown',
  plain: 'Code',
  py: 'Python',
  regex: 'Regular expression',
  rs: 'Rust',
  sql: 'SQL',
  toml: 'TOML',
  ts: 'TypeScript',
  xml: 'XML',
  yaml: 'YAML',
};

/**
 * Only names with a translation stand here; the others keep their English label.
 */
export const CODE_LANGUAGE_TEXT_KEYS: Readonly<Partial<Record<CodeLanguage, MobileKey>>> = {
  asm: 'mobile.chat.code.language.assembly',
  bash: 'mobile.chat.code.language.shell',
  diff: 'mobile.chat.code.language.diff',
  plain: 'mobile.chat.code.language.plain',
  regex: 'mobile.chat.code.language.regex',
};

/** The language that the text behind a fence names, and its English name. */
export function codeLanguage(info = ''): { language: CodeLanguage; label: string } {
  // Only the first word counts: `TypeScript title="a"` gives "typescript". Blank text gives an
  // empty word.
  const word = info.trim().split(/\s+/, 1)[0]?.toLowerCase() ?? '';
  const language =
    (Object.hasOwn(CODE_LANGUAGE_ALIASES, word) ? CODE_LANGUAGE_ALIASES[word] : undefined) ??
    CODE_LANGUAGES.find((known) => known === word) ??
    'plain';
  // An unknown language keeps the writer's word: "kotlin" is coloured as plain but labelled
  // "kotlin", and "text" stays "text". Only a fence without a word gets the label "Code".
  const isNamed = language !== 'plain' || word === '';
  return { language, label: isNamed ? (CODE_LANGUAGE_LABELS[language] ?? language) : word };
}

/** The name to show above a code block. */
export function codeLanguageLabel(info: string | undefined, t: Translate<MobileKey>): string {
  const { language, label } = codeLanguage(info);
  const key = CODE_LANGUAGE_TEXT_KEYS[language];
  // The comparison keeps such a word from being replaced: "kotlin" has the language "plain", which
  // has a key, but its label isn't "Code", so it is shown as written.
  return key && label === CODE_LANGUAGE_LABELS[language] ? t(key) : label;
}
