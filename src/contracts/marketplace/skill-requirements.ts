/*
 * Checks, tests for emptiness and merges what skills need from their host: packages, programs and
 * keys that the user supplies. Small guards for one package and one key are composed into
 * isSkillRequirements, which tests unknown data; the other functions take typed records and check
 * nothing again. Merging joins the lists of several skills, lets the first entry for a package or
 * key win, and builds new lists instead of changing the ones it gets.
 */
import { anyOf, listOf, recordGuard, textMatching, textUpTo } from '../values/record-guard';
import { isBoolean, isString } from '../values/value-guards';

const MAX_PACKAGES = 32;
const MAX_KEYS = 8;
const KEY_LABEL_LENGTH = 120;

const PACKAGE_NAME = /^[A-Za-z0-9@][A-Za-z0-9@/._-]{0,127}$/;
/**
 * Range signs and spaces are refused: "1.2.3" passes, "^1.2.3" does not.
 */
const PACKAGE_VERSION = /^[A-Za-z0-9.+_-]{1,64}$/;
const KEY_NAME = /^[A-Z][A-Z0-9_]{0,63}$/;

/** The programs that a skill may need on its host. */
export const SKILL_PROGRAMS = [
  'ffmpeg',
  'pandoc',
  'libreoffice',
  'ghostscript',
  'imagemagick',
  'tesseract',
  'aria2',
  'wget',
  'httrack',
  'deno',
  'poppler',
] as const;
export type SkillProgram = (typeof SKILL_PROGRAMS)[number];

export const SKILL_PROGRAM_INFO: Record<SkillProgram, { name: string; installUrl: string }> = {
  ffmpeg: { name: 'FFmpeg', installUrl: 'https://ffmpeg.org/download.html' },
  pandoc: { name: 'Pandoc', installUrl: 'https://pandoc.org/installing.html' },
  libreoffice: {
    name: 'LibreOffice',
    installUrl: 'https://www.libreoffice.org/download/download-libreoffice/',
  },
  ghostscript: { name: 'Ghostscript', installUrl: 'https://ghostscript.com/releases/' },
  imagemagick: { name: 'ImageMagick', installUrl: 'https://imagemagick.org/script/download.php' },
  tesseract: {
    name: 'Tesseract',
    installUrl: 'https://tesseract-ocr.github.io/tessdoc/Installation.html',
  },
  aria2: { name: 'aria2', installUrl: 'https://aria2.github.io/' },
  wget: { name: 'Wget', installUrl: 'https://www.gnu.org/software/wget/' },
  httrack: { name: 'HTTrack', installUrl: 'https://www.httrack.com/page/2/' },
  deno: { name: 'Deno', installUrl: 'https://docs.deno.com/runtime/getting_started/installation/' },
  poppler: { name: 'Poppler', installUrl: 'https://poppler.freedesktop.org/' },
};

export type SkillPackage = { package: string; version: string };

/** A value that the user supplies, named like an environment variable. */
export type SkillKey = { name: string; label: string; docsUrl?: string; optional?: boolean };

export type SkillRequirements = {
  python?: SkillPackage[];
  node?: SkillPackage[];
  programs?: SkillProgram[];
  keys?: SkillKey[];
};

const isPackages = listOf(
  recordGuard<SkillPackage>({
    package: textMatching(PACKAGE_NAME),
    version: textMatching(PACKAGE_VERSION),
  }),
  MAX_PACKAGES,
);

const isSkillKey = recordGuard<SkillKey>(
  {
    name: textMatching(KEY_NAME),
    label: textUpTo(KEY_LABEL_LENGTH),
  },
  {
    docsUrl: (value): value is string => isString(value) && value.startsWith('https://'),
    optional: isBoolean,
  },
);

export const isSkillProgram = anyOf(SKILL_PROGRAMS);

/**
 * No member is required, so an empty record passes. The cap on programs follows the length of the
 * program list and grows with it.
 */
export const isSkillRequirements = recordGuard<SkillRequirements>(
  {},
  {
    python: isPackages,
    node: isPackages,
    programs: listOf(isSkillProgram, SKILL_PROGRAMS.length),
    keys: listOf(isSkillKey, MAX_KEYS),
  },
);

/**
 * Absent and empty lists count alike, so null, {} and { python: [] } all need nothing.
 */
export function skillRequiresNothing(requirements: SkillRequirements | null | undefined): boolean {
  const { python, node, programs, keys } = requirements ?? {};
  return [python, node, programs, keys].every((list) => list === undefined || list.length === 0);
}

/**
 * A Map keeps the order of insertion: the result follows the input, and a later duplicate is
 * dropped whole, with its version or label.
 */
function firstOfEach<Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[] {
  const byKey = new Map<string, Item>();
  for (const item of items) {
    const key = keyOf(item);
    if (!byKey.has(key)) byKey.set(key, item);
  }
  return [...byKey.values()];
}

/** A key is optional only when every skill that asks for it can do without. */
function mergeKeys(keys: readonly SkillKey[]): SkillKey[] {
  // If two skills ask for API_KEY and only one marks it optional, the result has the first one's
  // label and optional: false. A key asked for once passes unchanged, so its "optional" may stay
  // absent.
  return firstOfEach(keys, (key) => key.name).map((first) => {
    const sameKeys = keys.filter((key) => key.name === first.name);
    return sameKeys.length === 1
      ? first
      : { ...first, optional: sameKeys.every((key) => key.optional === true) };
  });
}

/** What several skills need together. */
export function mergeSkillRequirements(
  list: readonly (SkillRequirements | null | undefined)[],
): SkillRequirements {
  // Required makes the compiler insist on a list for each member, which the filter on length below
  // relies on. Foo_Bar 1.0 followed by foo-bar 2.0 leaves only Foo_Bar 1.0, since both have the
  // key "foo-bar".
  const merged: Required<SkillRequirements> = {
    // Python's package index takes both spellings for one package.
    python: firstOfEach(
      list.flatMap((needs) => needs?.python ?? []),
      (item) => item.package.toLowerCase().replaceAll('_', '-'),
    ),
    node: firstOfEach(
      list.flatMap((needs) => needs?.node ?? []),
      (item) => item.package,
    ),
    programs: [...new Set(list.flatMap((needs) => needs?.programs ?? []))],
    keys: mergeKeys(list.flatMap((needs) => needs?.keys ?? [])),
  };
  // Empty lists are left out, so merging skills without needs gives {}.
  return Object.fromEntries(Object.entries(merged).filter(([, items]) => items.length > 0));
}
