import { textStart } from '#/base/graphemes';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';

/** A few lines of a row. */
const LONGEST_SUMMARY = 120;

/** The first line of the instructions, or else the role; empty where there is neither. */
export function instructionsSummary(description: string, title: string): string {
  const [line = ''] = description.trim().split('\n');
  const text = line.trim();
  if (text.length <= LONGEST_SUMMARY) return text || title.trim();
  const start = textStart(text, LONGEST_SUMMARY);
  const lastSpace = start.lastIndexOf(' ');
  return `${(lastSpace > 0 ? start.slice(0, lastSpace) : start).trimEnd()}…`;
}

/** One or two names, or the first one and how many others there are. */
export function namesSummary(
  items: readonly { name: string }[],
  none: MobileKey,
  { t, format }: TextBundle,
): string {
  const [first, ...others] = items.map(({ name }) => name);
  if (first === undefined) return t(none);
  return others.length > 1
    ? t('mobile.agent.publish.andOthers', { name: first, count: others.length })
    : format.list([first, ...others]);
}
