/** The day that a time is given which has none. */
const ANY_DAY = [2000, 0, 1] as const;

/** A time such as "22:30" as a date of the phone's own zone, for pickers and formats. */
export function clockDate(text: string): Date {
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return new Date(...ANY_DAY, hour, minute);
}

/** The time that a date shows on the phone's clock, such as "07:05". */
export const clockText = (date: Date): string =>
  [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');
