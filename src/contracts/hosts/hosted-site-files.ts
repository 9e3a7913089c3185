/** What an agent may publish: the files of a site and the names that it can have. */
export const HOSTED_SITE_UPLOAD_LIMITS = {
  files: 20,
  totalBytes: 2 * 1024 * 1024,
  fileBytes: 1024 * 1024,
  pathLength: 240,
  uploadLifetimeMs: 15 * 60 * 1000,
} as const;

export const HOSTED_SITE_NAME_LIMITS = { min: 3, max: 40 } as const;

/** By file extension. */
export const HOSTED_SITE_MIME_TYPES = {
  html: ['text/html'],
  css: ['text/css'],
  js: ['text/javascript', 'application/javascript'],
  mjs: ['text/javascript', 'application/javascript'],
  json: ['application/json'],
  svg: ['image/svg+xml'],
  webp: ['image/webp'],
  png: ['image/png'],
  jpg: ['image/jpeg'],
  jpeg: ['image/jpeg'],
  ico: ['image/x-icon', 'image/vnd.microsoft.icon'],
  woff2: ['font/woff2'],
  txt: ['text/plain'],
  webmanifest: ['application/manifest+json'],
} as const;

/**
 * The split takes spaces and line breaks alike. The text must not begin or end with white space,
 * since that would add an empty name to the set.
 */
export const HOSTED_SITE_RESERVED_NAMES: ReadonlySet<string> = new Set(
  `www api app mail smtp imap pop pop3 email webmail mx ns ns1 ns2 dns ftp autoconfig autodiscover
  mta-sts admin root status docs help support security abuse blog download downloads updates account
  accounts auth login signup billing pay cdn assets static media dev test staging preview site sites
  dovik vosel sarvel`.split(/\s+/),
);
/** Reserved as a part of a name too. */
const RESERVED_WORDS = ['dovik', 'vosel', 'sarvel'];

const NAME_SUFFIXES = ['2', 'site', 'zw', '3', 'web', 'online', '4', 'app', '5'];

const UNSAFE_SEGMENTS = ['node_modules', 'server', 'api'];
/**
 * The first part wants a whole word between separators or ends: "client_secret.json" matches,
 * "secrets.txt" does not. The second part wants the full file name: "worker.mts" matches,
 * "worker.min.js" does not.
 */
const SECRET_FILE =
  /(?:^|[-_.])(?:credentials?|private[-_]?key|secret|service[-_]?account)(?:$|[-_.])|^(?:server|worker)\.[cm]?[jt]s$/i;
const ARCHIVE = /\.(?:map|zip|tar|gz)$/i;

export type HostedSitePathProblem = 'invalid' | 'hidden' | 'unsafe' | 'secret' | 'archive';
export type HostedSitePathCheck = { path: string } | { problem: HostedSitePathProblem };

export type HostedSiteNameCheck =
  { name: string } | { problem: 'invalid' } | { problem: 'reserved'; name: string };

/** Keeps files off the web that a site does not need and others should not read. */
export function checkHostedSitePath(text: string): HostedSitePathCheck {
  // Backslashes have to turn first: ".\about\index.txt" becomes "./about/index.txt" and only then
  // loses its "./". The other way round, the "." would stay as a segment and count as hidden.
  const path = text.replaceAll('\\', '/').replace(/^\.\//, '');
  const segments = path.split('/');
  // An empty segment stands for an empty path, a slash at either end or a double slash, so one
  // test covers all of these.
  if (path.length > HOSTED_SITE_UPLOAD_LIMITS.pathLength || segments.includes('')) {
    return { problem: 'invalid' };
  }
  // This also stops "." and "..", so a path that passes cannot climb out of the site's folder.
  if (segments.some((segment) => segment.startsWith('.'))) return { problem: 'hidden' };
  if (segments.some((segment) => UNSAFE_SEGMENTS.includes(segment.toLowerCase()))) {
    return { problem: 'unsafe' };
  }
  if (SECRET_FILE.test(segments.at(-1) ?? '')) return { problem: 'secret' };
  return ARCHIVE.test(path) ? { problem: 'archive' } : { path };
}

/** Any title as lower-case words joined by "-", cut at a word where that leaves enough. */
export function normalizeHostedSiteName(text: string): string {
  // The decomposition splits "é" into "e" and a mark that is then dropped; without it the letter
  // would turn into "-". Each run of other characters becomes a single "-", so trimming one at
  // each end is enough.
  const name = text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
  const { min, max } = HOSTED_SITE_NAME_LIMITS;
  if (name.length <= max) return name;
  const cut = name.slice(0, max);
  const wordEnd = cut.lastIndexOf('-');
  // When the character after the cut is "-", the cut ends on a whole word and stays. Otherwise the
  // broken last word goes, unless fewer than 3 characters would remain: "ab-" and 47 letters keeps
  // all 40 characters.
  return name[max] === '-' || wordEnd < min ? cut.replace(/-$/, '') : cut.slice(0, wordEnd);
}

export function isReservedHostedSiteName(name: string): boolean {
  return (
    HOSTED_SITE_RESERVED_NAMES.has(name) ||
    name.split('-').some((word) => RESERVED_WORDS.includes(word))
  );
}

export function checkHostedSiteName(text: string): HostedSiteNameCheck {
  const name = normalizeHostedSiteName(text);
  // Measured after normalizing, so "a!" counts as one character and is invalid.
  if (name.length < HOSTED_SITE_NAME_LIMITS.min) return { problem: 'invalid' };
  return isReservedHostedSiteName(name) ? { problem: 'reserved', name } : { name };
}

/** Other names to offer when the name is taken, the best first. */
export function hostedSiteNameCandidates(name: string): string[] {
  const candidates = new Set<string>();
  for (const suffix of NAME_SUFFIXES) {
    // Leaves room for the "-" and the suffix: with "online" 33 characters of the name remain, 40
    // in all. Dashes at the cut go, so that no double dash arises.
    const start = name.slice(0, HOSTED_SITE_NAME_LIMITS.max - suffix.length - 1).replace(/-+$/, '');
    const candidate = `${start}-${suffix}`;
    // A name with a reserved word in it, such as "my-vosel", yields no candidates, because the
    // word stays in each of them.
    if (start !== '' && !isReservedHostedSiteName(candidate)) candidates.add(candidate);
  }
  return [...candidates];
}
