export const LOOKS = {
  scheme: ['light', 'dark'],
  text: ['1', '1.35'],
  motion: ['full', 'reduced'],
} as const;

export type Settings = { [Name in keyof typeof LOOKS]: (typeof LOOKS)[Name][number] };

/** What the page's address says; anything else is the first look. */
export function readSettings(params: Record<string, unknown>): Settings {
  return {
    scheme: LOOKS.scheme.find((value) => value === params.scheme) ?? 'light',
    text: LOOKS.text.find((value) => value === params.text) ?? '1',
    motion: LOOKS.motion.find((value) => value === params.motion) ?? 'full',
  };
}

/** Text size is the phone's own setting; in the browser the page's text size stands for it. */
export function setTextScale(scale: Settings['text']): void {
  if (typeof document === 'undefined') return;
  document.documentElement.style.fontSize = `${Number(scale) * 100}%`;
  window.dispatchEvent(new Event('resize'));
}
