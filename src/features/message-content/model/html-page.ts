import type { ColorScheme } from '#/platform/color-scheme';
import { chatVisualAppTheme, chatVisualDocument } from './chat-visual';

/**
 * In front of everything, and so in the head whatever the page begins with: a browser ignores policies
 * elsewhere.
 */
const POLICY =
  '<!doctype html><meta http-equiv="Content-Security-Policy" content="form-action \'none\'">';

/** A page that an agent has written, in the app's colours where it has none of its own. It can't send forms. */
export function htmlPageDocument(source: string, scheme: ColorScheme): string {
  const page = chatVisualDocument(source, {
    theme: { ...chatVisualAppTheme(scheme), '--background': 'transparent' },
    appearance: scheme,
    bootstrap: false,
    head: '<style>:root{padding:12px 16px}</style>',
  });
  return POLICY + page;
}
