import type { ShjLanguageData, ShjRule } from '@speed-highlight/core';
import * as languages from '@speed-highlight/core/languages';

const raw = String.raw;

/**
 * Pieces of the library's patterns that take seconds for code that has no end yet, and what takes their place. All
 * of them give the same colours to code that people write.
 */
const SLOW_PIECES: readonly [slow: string, quick: string][] = [
  // The attributes of a tag. Blanks around "=" could belong to any of three parts.
  [
    raw`\s*(=\s*([^"'>\s][^>\s]*|("|')(\\[^]|(?!\4)[^])*\4?)?)?)*`,
    raw`(\s*=(?:\s*([^"'>\s][^>\s]*|("|')(\\[^]|(?!\4)[^])*\4?)|(?!\s*[^>\s])))?){0,100}`,
  ],
  // "<!DOCTYPE …>" and "<? … ?>".
  [raw`("[^"]*"|'[^']*'|[^"'>])*>`, raw`[^"'>]*(?:(?:"[^"]*"|'[^']*')[^"'>]*)*>`],
  [raw`([^?]|\?[^?>])*\?+>`, raw`[^?]*(?:\?[^?>][^?]*)*\?+>`],
  // The selectors of a style, up to its bracket.
  ['(?=[^{}]*{)', '(?=[^{}]{0,1000}{)'],
  // The keys of an object.
  [
    raw`((?!\2)[^\r\n\\]|\\[^])*\2|[a-zA-Z]\w*)(?=\s*:)`,
    raw`((?!\2)[^\r\n\\]|\\[^]){0,500}\2|[a-zA-Z]\w*)(?=\s*:)`,
  ],
  // The names in a file of settings: they begin with the line.
  ['.*(?==)', '(?<!.).*(?==)'],
  // Comments, which may stand within a text that goes first.
  [raw`\/\*((?!\*\/)[^])*(\*\/)?`, raw`\/\*[^*]*(?:\*(?!\/)[^*]*)*(?:\*\/)?`],
  // The signs that a regular expression allows, and the links of a text.
  [raw`\[((?!\])[^\\]|\\.)*\]`, raw`\[(?:[^\]\\]|\\.){0,300}\]`],
  [raw`\[[^\]]*]\([^)]*\)|<[^>]*>`, raw`\[[^\]]{0,500}]\([^)]{0,500}\)|<[^>]{0,500}>`],
];

function quickPattern({ source, flags }: RegExp): RegExp {
  const quick = SLOW_PIECES.reduce(
    (text, [slow, piece]) => text.replace(slow, () => piece),
    source,
  );
  return new RegExp(quick, flags);
}

function quickRule(rule: ShjRule): ShjRule {
  if (rule.match === undefined || !(rule.match instanceof RegExp)) return rule;
  const { match, sub } = rule;
  return {
    ...rule,
    match: quickPattern(match),
    sub: Array.isArray(sub) ? sub.map(quickRule) : sub,
  };
}

function quickLanguage(language: ShjLanguageData): ShjLanguageData {
  if (Array.isArray(language)) return language.map(quickRule);
  return { ...language, sub: language.sub.map(quickRule) };
}

const { leanpubMd, ...others } = languages;

export const GRAMMARS = Object.fromEntries(
  Object.entries<ShjLanguageData>({ ...others, 'leanpub-md': leanpubMd }).map(
    ([name, language]) => [name, quickLanguage(language)],
  ),
);
