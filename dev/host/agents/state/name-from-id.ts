/** "calendar-sync" is "Calendar sync": the marketplace's own names are not known here. */
export const nameFromId = (id: string): string =>
  id.charAt(0).toUpperCase() + id.slice(1).replaceAll('-', ' ');
