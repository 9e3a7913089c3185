/** The day on which the count starts anew, in UTC: the first of the month after the counted one. */
export function spendResetDate(monthStart: string): Date {
  const [year, month] = monthStart.split('-').map(Number);
  // Months count from 0 here, so that this is the next one.
  return new Date(Date.UTC(year || 1970, month || 1, 1));
}
