import { isDateText, parseDateTime } from '#/contracts/values/date-time-text';
import type { TextBundle } from '#/i18n/text-bundle';

const DAY_MS = 86_400_000;
const CLOCK = { hour: 'numeric', minute: '2-digit' } as const;

const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');
/** As mails write it: "Tue, 3 Mar 2026 09:30:00 +0100 (CET)". */
const MAIL_DATE =
  /^(?:[a-z]{3}, *)?(\d{1,2}) +([a-z]{3}) +(\d{4}) +(\d\d:\d\d(?::\d\d)?) *([+-]\d{4}|GMT|UTC?|Z)?(?: *\([^)]*\))?$/i;

function fromMail(text: string): string {
  const [, day = '', monthName = '', year, time, zone = ''] = MAIL_DATE.exec(text) ?? [];
  const month = MONTHS.findIndex((name) => name.toLowerCase() === monthName.toLowerCase()) + 1;
  const pair = (value: number | string) => String(value).padStart(2, '0');
  return `${year}-${pair(month)}-${pair(day)}T${time}${/^[a-z]/i.test(zone) ? 'Z' : zone}`;
}

/**
 * The instant that an agent wrote as an ISO date or like a mail, or null. Engines guess at other texts, and
 * find a day in "tomorrow at 9". A date alone gets the given time of the phone's own day.
 */
function instantOf(text: string, timeOfDate: string): number | null {
  const isDate: boolean = isDateText(text);
  if (isDate) return parseDateTime(`${text}T${timeOfDate}`);
  if (MAIL_DATE.test(text)) return parseDateTime(fromMail(text));
  return parseDateTime(text.replace(/^(\S{10}) (?=\d\d:)/, '$1T'));
}

const midnightOf = (instant: number) => new Date(instant).setHours(0, 0, 0, 0);

/** The time of today, a weekday near it, or else the date. */
export function shortTime(text: string | undefined, { format }: TextBundle): string | undefined {
  if (!text) return undefined;
  const instant = instantOf(text, '00:00');
  if (instant === null) return text;
  const now = Date.now();
  if (midnightOf(instant) === midnightOf(now)) return format.date(instant, CLOCK);
  if (Math.abs(instant - now) < 6 * DAY_MS) return format.date(instant, { weekday: 'short' });
  const isThisYear = new Date(instant).getFullYear() === new Date(now).getFullYear();
  const year = isThisYear ? undefined : 'numeric';
  return format.date(instant, { month: 'short', day: 'numeric', year });
}

export function clockTime(text: string | undefined, { format }: TextBundle): string | undefined {
  if (!text || isDateText(text)) return text;
  const instant = instantOf(text, '00:00');
  return instant === null ? text : format.date(instant, CLOCK);
}

/** How long something stays open that closes at the given time, or at the end of the given day. */
export function closingStatus(text: string | undefined, { t }: TextBundle): string | undefined {
  if (!text) return undefined;
  const closing = instantOf(text, '23:59:59');
  if (closing === null) return text;
  const now = Date.now();
  if (closing < now) return t('mobile.chat.cards.closed');
  // Rounded, since a day with a change of the clock is an hour longer or shorter.
  const days = Math.round((midnightOf(closing) - midnightOf(now)) / DAY_MS);
  return days === 0
    ? t('mobile.chat.cards.closesToday')
    : t('mobile.chat.cards.daysLeft', { count: days });
}
