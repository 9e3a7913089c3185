const MINUTE_MS = 60_000;

/**
 * Since 1970 no time zone has moved its clocks twice within six days, and none plans to. So two
 * readings tell the offset of all six, and a search finds the one minute in which it may change.
 */
const SPAN_MS = 6 * 24 * 60 * MINUTE_MS;

type Span = { offset: number; changesAt: number; laterOffset: number };
type ZoneClock = { format: Intl.DateTimeFormat; spans: Map<number, Span> };

const zoneClocks = new Map<string, ZoneClock>();

function zoneClock(timeZone: string): ZoneClock {
  let clock = zoneClocks.get(timeZone);
  if (clock === undefined) {
    const format = new Intl.DateTimeFormat('en-US', {
      timeZone,
      calendar: 'gregory',
      numberingSystem: 'latn',
      hourCycle: 'h23',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
    });
    clock = { format, spans: new Map() };
    zoneClocks.set(timeZone, clock);
  }
  return clock;
}

/** Dear on a phone, which asks its system for each. The instant is a whole minute. */
function readOffset(format: Intl.DateTimeFormat, instant: number): number {
  const shown = { year: 1970, month: 1, day: 1, hour: 0, minute: 0 };
  for (const { type, value } of format.formatToParts(instant)) {
    if (Object.hasOwn(shown, type)) shown[type as keyof typeof shown] = Number(value);
  }
  return Date.UTC(shown.year, shown.month - 1, shown.day, shown.hour, shown.minute) - instant;
}

function readSpan({ format, spans }: ZoneClock, index: number): Span {
  let start = index * SPAN_MS;
  let end = start + SPAN_MS;
  const offset = spans.get(index - 1)?.laterOffset ?? readOffset(format, start);
  const laterOffset = readOffset(format, end);
  if (offset !== laterOffset) {
    while (end - start > MINUTE_MS) {
      const middle = start + Math.floor((end - start) / MINUTE_MS / 2) * MINUTE_MS;
      if (readOffset(format, middle) === offset) start = middle;
      else end = middle;
    }
  }
  return { offset, changesAt: end, laterOffset };
}

/**
 * What the clocks of a time zone show at an instant, given as the time at which UTC shows the same:
 * its UTC members are the local year, month, day, hour and minute. Throws for an unknown zone.
 */
export function wallClock(instant: number, timeZone: string): number {
  const clock = zoneClock(timeZone);
  const index = Math.floor(instant / SPAN_MS);
  let span = clock.spans.get(index);
  if (span === undefined) {
    span = readSpan(clock, index);
    clock.spans.set(index, span);
  }
  return instant + (instant < span.changesAt ? span.offset : span.laterOffset);
}
