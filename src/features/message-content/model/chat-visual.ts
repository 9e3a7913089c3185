/*
 * Turns an agent's HTML, fragment or full page, into one document that carries the app's base
 * style. The options pass through themeRule into the style element that preamble builds, and
 * chatVisualDocument then inserts this at the first place that fits. The theme from
 * chatVisualAppTheme has the shape that the theme option takes. All of it works on strings,
 * without parsing the page.
 */
import type { ColorScheme } from '#/platform/color-scheme';

/** An agent's answer as a web page; the agent may add the height that it wants. */
export const CHAT_VISUAL_ITEM_TYPE_PREFIX = 'visual-reply:';

export function isChatVisualMimeType(mimeType: string): boolean {
  // Parameters behind the first semicolon don't count: "TEXT/HTML ; charset=utf-8" is cut to
  // "TEXT/HTML " and then trimmed and lowered.
  return mimeType.split(';', 1)[0]?.trim().toLowerCase() === 'text/html';
}

type Theme = Record<string, string>;

const SCHEME_THEMES: Record<ColorScheme, Theme> = {
  dark: {
    '--background': '#1a1a1a',
    '--foreground': '#ffffff',
    '--muted-foreground': '#979797',
    '--muted': '#212121',
    '--card': '#212121',
    '--card-foreground': '#ffffff',
    '--border': 'rgba(255, 255, 255, 0.045)',
    '--accent': '#42a0ff',
    '--destructive': '#ff6069',
    '--success': '#31cf76',
  },
  light: {
    '--background': '#f5f5f7',
    '--foreground': '#141414',
    '--muted-foreground': 'rgba(20, 20, 20, 0.64)',
    '--muted': '#ffffff',
    '--card': '#ffffff',
    '--card-foreground': '#141414',
    '--border': 'rgba(20, 20, 20, 0.16)',
    '--accent': '#5b52df',
    '--destructive': '#b02a2f',
    '--success': '#1e6f3b',
  },
};

const SHARED_THEME: Theme = {
  '--chart-1': '#3987e5',
  '--chart-2': '#d95926',
  '--chart-3': '#199e70',
  '--chart-4': '#9085e9',
  '--chart-5': '#d6adf2',
  '--chart-6': '#6bc7d9',
  '--radius': '12px',
  '--font-sans': '"Figtree", -apple-system, BlinkMacSystemFont, "Segoe UI", sans-serif',
  '--font-mono': 'ui-monospace, SFMono-Regular, "SF Mono", Menlo, Monaco, Consolas, monospace',
};

/** The app's look as properties that a page's own style can use. */
export function chatVisualAppTheme(scheme: ColorScheme): Theme {
  // A scheme that isn't listed gets the shared properties alone. Asking for own keys keeps
  // inherited names such as "constructor" from being taken for a scheme.
  const own = Object.hasOwn(SCHEME_THEMES, scheme) ? SCHEME_THEMES[scheme] : {};
  return { ...own, ...SHARED_THEME };
}

/**
 * Fallbacks for a page without a theme. The theme's rule follows in the same style element with
 * the same selector, so its values replace these.
 */
const BASE_STYLE = [
  ':root{color-scheme:dark;--background:transparent;--foreground:CanvasText;--muted-foreground:GrayText;',
  '--border:rgba(127,127,127,.3);--card:rgba(127,127,127,.12);--radius:12px;',
  '--font-sans:system-ui,sans-serif;--font-mono:ui-monospace,monospace;scrollbar-width:none}',
  '::-webkit-scrollbar{display:none}',
  'body{margin:0;color:var(--foreground);font:14px/1.5 var(--font-sans)}',
  'img:not(a img,button img,label img){cursor:zoom-in}',
].join('');

export type ChatVisualOptions = {
  theme?: Theme;
  appearance?: string;
  /** More markup for the head. */
  head?: string;
  /** Changes nothing: no page gets a script of the app. */
  bootstrap?: boolean;
};

function themeRule({ theme = {}, appearance }: ChatVisualOptions): string {
  // An entry that doesn't fit is dropped whole and not escaped. A name needs two leading dashes,
  // so a theme can't set ordinary properties, and a value with one of these signs could end its
  // declaration, the rule or the style element.
  const declarations = Object.entries(theme)
    .filter(([name, value]) => /^--[\w-]+$/.test(name) && !/[<>{};]/.test(value))
    .map(([name, value]) => `${name}:${value};`);
  if (appearance) declarations.unshift(`color-scheme:${appearance};`);
  return declarations.length > 0 ? `:root{${declarations.join('')}}` : '';
}

const preamble = (options: ChatVisualOptions) =>
  '<meta charset="utf-8">' +
  '<meta name="viewport" content="width=device-width, initial-scale=1">' +
  `<style id="vosel-bot-visual-base">${BASE_STYLE}${themeRule(options)}</style>` +
  (options.head ?? '');

/** Behind these, what looks like a tag may be a text. */
const OPAQUE = /<!--|<(?:script|style|template|textarea|title)\b/i;
const DOCTYPE = /<!doctype\b[^<>]*>/i;
/**
 * A quoted attribute value is matched in one go, so the ">" in `lang="a>b"` doesn't end the tag.
 * In the pattern for the head, the word boundary also keeps `<header>` from matching.
 */
const HTML = /<html\b(?:"[^"]*"|'[^']*'|[^<>"'])*>/i;
const HEAD = /<head\b(?:"[^"]*"|'[^']*'|[^<>"'])*>/i;

/** The page as a whole document in the app's look. The page's own head comes later, and so wins. */
export function chatVisualDocument(html: string, options: ChatVisualOptions = {}): string {
  const head = preamble(options);
  // Tags are looked for only before the first comment, script or the like. In `<!-- <head> -->a`
  // the cut is at 0, so nothing is found and the text is wrapped as a fragment.
  const cut = html.search(OPAQUE);
  const structure = cut < 0 ? html : html.slice(0, cut);
  const doctype = DOCTYPE.test(structure) ? '' : '<!doctype html>';
  // The order matters: the innermost place comes first. An existing head takes the bare content,
  // while behind the html tag or the doctype a head has to be made for it.
  for (const [tag, content] of [
    [HEAD, head],
    [HTML, `<head>${head}</head>`],
    [DOCTYPE, `<head>${head}</head>`],
  ] as const) {
    const found = tag.exec(structure);
    if (!found) continue;
    const end = found.index + found[0].length;
    // The structure is a prefix of the page, so a position in it holds for the page too. For
    // `<!doctype html>a` the end is 15, and the new head goes between the doctype and the "a".
    return doctype + html.slice(0, end) + content + html.slice(end);
  }
  return `<!doctype html><html><head>${head}</head><body>${html}</body></html>`;
}
