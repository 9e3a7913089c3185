/** By the mark of each in what a browser says of itself. Many also carry the marks of those below them. */
const BROWSERS: readonly (readonly [mark: RegExp, name: string])[] = [
  [/\bEdg(?:e|A|iOS)?\/([\d.]+)/, 'Edge'],
  [/\bOPR\/([\d.]+)/, 'Opera'],
  [/\bSamsungBrowser\/([\d.]+)/, 'Samsung Internet'],
  [/\b(?:Firefox|FxiOS)\/([\d.]+)/, 'Firefox'],
  [/\b(?:Chrome|CriOS)\/([\d.]+)/, 'Chrome'],
  [/\bVersion\/([\d.]+).* Safari\//, 'Safari'],
];

const SYSTEMS: readonly (readonly [mark: RegExp, name: string])[] = [
  [/\biPhone\b/, 'iPhone'],
  [/\biPad\b/, 'iPad'],
  [/\bAndroid\b/, 'Android'],
  [/\bWindows\b/, 'Windows'],
  [/\bMacintosh\b/, 'Mac'],
  [/\bCrOS\b/, 'ChromeOS'],
  [/\bLinux\b/, 'Linux'],
];

export type BrowserName = {
  /** As its user would tell it from others, such as "Chrome on Windows". */
  title: string;
  name: string | null;
  version: string | null;
};

export function browserName(userAgent: string): BrowserName {
  const [mark, name = null] = BROWSERS.find(([sign]) => sign.test(userAgent)) ?? [];
  const system = SYSTEMS.find(([sign]) => sign.test(userAgent))?.[1];
  return {
    title: [name ?? 'Browser', system].filter(Boolean).join(' on '),
    name,
    version: mark?.exec(userAgent)?.[1] ?? null,
  };
}
