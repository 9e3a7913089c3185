/** A page that agents visit: a heading, a text field with a button, and things to choose. */
export type PageContent = {
  site: string;
  color: string;
  title: string;
  intro: string;
  field: string;
  button: string;
  items: { name: string; detail: string; value: string }[];
  /** The button asks for files. */
  takesFiles?: true;
};

/** By host name. */
const PAGES: Record<string, PageContent> = {
  'trains.example': {
    site: 'Northline Trains',
    color: '#1f5fbf',
    title: 'Copenhagen to Hamburg',
    intro: 'Tuesday, 2 travellers. Seats are held for ten minutes.',
    field: 'Discount code or corporate number',
    button: 'Search again',
    items: [
      { name: '07:26 – 12:05', detail: 'Direct · Quiet carriage', value: '€ 79' },
      { name: '09:26 – 14:05', detail: 'Direct · Bicycle places left: 3', value: '€ 64' },
      { name: '11:26 – 16:31', detail: 'Change in Odense, 14 minutes', value: '€ 52' },
      { name: '13:26 – 18:05', detail: 'Direct · Restaurant car', value: '€ 64' },
      { name: '15:26 – 20:05', detail: 'Direct · Almost full', value: '€ 88' },
      { name: '17:26 – 22:19', detail: 'Change in Fredericia, 9 minutes', value: '€ 49' },
      { name: '19:26 – 00:05', detail: 'Direct · Last train of the day', value: '€ 45' },
    ],
  },
  'venues.example': {
    site: 'Venue Finder',
    color: '#8a3ffc',
    title: 'Rooms for 80 people in Hamburg',
    intro: 'Friday evening, with stage and projector.',
    field: 'Filter by name or district',
    button: 'Filter',
    items: [
      { name: 'Speicher 7', detail: 'HafenCity · Brick hall, river view', value: '€ 1,450' },
      { name: 'Altes Kino', detail: 'Altona · 96 seats, organ included', value: '€ 980' },
      { name: 'Loft am Kanal', detail: 'Hammerbrook · Step-free', value: '€ 1,120' },
      { name: 'Werkstatt 3', detail: 'Ottensen · Bring your own chairs', value: '€ 540' },
      { name: 'Sternwarte', detail: 'Bergedorf · Ends at 23:00', value: '€ 1,300' },
      { name: 'Fischhalle', detail: 'St. Pauli · Closed on Saturdays', value: '€ 870' },
    ],
  },
  'antrag.example': {
    site: 'Förderportal Nord',
    color: '#0b7a5b',
    title: 'Antrag 2027-114: Pegel und Sediment',
    intro: 'Bitte laden Sie den Antrag und den Finanzplan hoch.',
    field: 'Noch keine Dateien',
    button: 'Dateien …',
    items: [
      { name: 'Antragstext', detail: 'PDF, höchstens 20 Seiten', value: 'fehlt' },
      { name: 'Finanzplan', detail: 'Tabelle oder PDF', value: 'fehlt' },
    ],
    takesFiles: true,
  },
};

export function pageContentOf(url: string): PageContent {
  const { hostname } = new URL(url);
  return (
    PAGES[hostname] ?? {
      site: hostname,
      color: '#475467',
      title: hostname,
      intro: url,
      field: 'Search this site',
      button: 'Search',
      items: [{ name: 'Nothing here yet', detail: 'Come back later.', value: '' }],
    }
  );
}
