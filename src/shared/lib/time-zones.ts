/** For phones that can't list their own. */
const COMMON_ZONES = {
  Africa: ['Cairo', 'Johannesburg', 'Lagos', 'Nairobi'],
  America: [
    'Anchorage',
    'Argentina/Buenos_Aires',
    'Bogota',
    'Chicago',
    'Denver',
    'Halifax',
    'Lima',
    'Los_Angeles',
    'Mexico_City',
    'New_York',
    'Phoenix',
    'Santiago',
    'Sao_Paulo',
    'St_Johns',
    'Toronto',
    'Vancouver',
  ],
  Asia: [
    'Bangkok',
    'Dhaka',
    'Dubai',
    'Hong_Kong',
    'Jakarta',
    'Jerusalem',
    'Karachi',
    'Kathmandu',
    'Kolkata',
    'Manila',
    'Seoul',
    'Shanghai',
    'Singapore',
    'Taipei',
    'Tehran',
    'Tokyo',
  ],
  Atlantic: ['Azores', 'Reykjavik'],
  Australia: ['Adelaide', 'Brisbane', 'Perth', 'Sydney'],
  Europe: [
    'Amsterdam',
    'Athens',
    'Berlin',
    'Brussels',
    'Bucharest',
    'Dublin',
    'Helsinki',
    'Istanbul',
    'Kyiv',
    'Lisbon',
    'London',
    'Madrid',
    'Moscow',
    'Paris',
    'Prague',
    'Rome',
    'Stockholm',
    'Vienna',
    'Warsaw',
    'Zurich',
  ],
  Pacific: ['Auckland', 'Honolulu'],
};

const commonZones = (): string[] =>
  Object.entries(COMMON_ZONES).flatMap(([area, places]) =>
    places.map((place) => `${area}/${place}`),
  );

/** The names of the time zones that can be chosen, UTC first. */
export function knownTimeZones(): string[] {
  const own = Intl.supportedValuesOf?.('timeZone') ?? [];
  const zones = own.length > 0 ? own : commonZones();
  return ['UTC', ...zones.filter((zone) => zone !== 'UTC')];
}

/** As people write it: "America/New York". */
export const timeZoneLabel = (zone: string): string => zone.replaceAll('_', ' ');

/** Those whose name has every word of the search, or a part of it, in any order. */
export function matchTimeZones(zones: readonly string[], search: string, limit: number): string[] {
  const wordsOf = (text: string) => timeZoneLabel(text).toLowerCase();
  const words = wordsOf(search).split(/\s+/).filter(Boolean);
  if (words.length === 0) return [];
  const matches = zones.filter((zone) => {
    const name = wordsOf(zone);
    return words.every((word) => name.includes(word));
  });
  return matches.slice(0, limit);
}
