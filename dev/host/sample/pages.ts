/*
 * Answers web addresses from local content, without any network. An address leads to a shared
 * asset, to an HTML file from the sites folder, or to a page generated from a content record; a
 * host without a record gets a generic one. webAnswer delivers the page and pageTitle its title,
 * and both decide through fileOf and pageContentOf, so the two agree for the same address. Nothing
 * is cached: files are read synchronously at each call, and a missing one throws.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sampleFile } from './files';

/** A page that agents visit: a heading, a text field with a button, and things to choose. */
export type PageContent = {
  site: string;
  color: string;
  title: string;
  intro: string;
  /**
   * Placeholder of the text field. It goes unused when `takesFiles` is set, because the input is
   * then a file picker.
   */
  field: string;
  button: string;
  /**
   * Shown in this order. An empty `value` still yields its element, only without text.
   */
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
  'archive.example': {
    site: 'Stadtarchiv',
    color: '#7a4b1f',
    title:
      'Verzeichnis der Wasserstände, Brückenzölle und verlorenen Regenschirme zwischen 1891 und 1920, dritter Band',
    intro: 'The third volume. The first two got wet.',
    field: 'Search the volume',
    button: 'Search',
    items: [{ name: 'Umbrellas, black', detail: 'Pages 4 to 611', value: '' }],
  },
  // A page that its maker gave no title.
  'blank.example': {
    site: 'blank.example',
    color: '#475467',
    title: '',
    intro: 'This page is intentionally left almost blank.',
    field: '',
    button: 'OK',
    items: [],
  },
};

function pageContentOf(url: string): PageContent {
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

/**
 * Turns the four signs into numeric references, for example `<` into `&#60;` and `"` into `&#34;`.
 * It works in a single pass, so the ampersands that it inserts are not escaped again. Single
 * quotes stay, which suits the template below, as its attributes use double quotes.
 */
const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

function pageOf(content: PageContent): string {
  const { site, color, title, intro, field, button, items, takesFiles } = content;
  // Ids count from 1 while the index counts from 0. Each row links to its own id, so a click
  // changes only the fragment and loads no new page.
  const rows = items.map(
    ({ name, detail, value }, index) =>
      `<a id="item-${index + 1}" href="#item-${index + 1}"><span>${escaped(name)}<br><small>${escaped(detail)}</small></span><b>${escaped(value)}</b></a>`,
  );
  const input = takesFiles ? 'type="file" multiple' : `placeholder="${escaped(field)}"`;
  // The form has no method and is therefore sent with GET: the field ends up in the query as
  // `text`, the host stays the same, and so does the content record. Style sheet and script are
  // addressed from the root, which webAnswer serves for every host.
  return `<!doctype html>
<meta charset="utf-8">
<title>${escaped(title)}</title>
<link rel="stylesheet" href="/site.css">
<style>:root { --site: ${color} }</style>
<header><span>${escaped(site)}</span><a href="/sign-in">Sign in</a></header>
<main>
  <h1>${escaped(title)}</h1>
  <p>${escaped(intro)}</p>
  <form action="#found"><input name="text" ${input}><button>${escaped(button)}</button></form>
  <div class="items">${rows.join('')}</div>
</main>
<script src="/greeting.js"></script>`;
}

const SITES = join(import.meta.dirname, 'sites');
const siteFile = (name: string) => readFileSync(join(SITES, name), 'utf8');

/** Pages that are files of their own, by their hosts. */
const FILES = new Map([
  ['museum.example', 'museum.html'],
  ['harbour.example', 'camera.html'],
]);

/** Undefined for a page that is made from its content. */
const fileOf = ({ hostname, pathname }: URL) =>
  pathname === '/sign-in' ? 'sign-in.html' : FILES.get(hostname);

/**
 * Either text to send as it is, or the path of a file on disk. Pictures take the second form,
 * since `body` is a string.
 */
type WebAnswer = { contentType: string; body: string } | { path: string };

/** The whole web, as agents of this platform see it. */
export function webAnswer(address: string): WebAnswer {
  const url = new URL(address);
  // The shared assets are tested before any host, so generated pages and pages from files can both
  // load them.
  if (url.pathname === '/site.css') return { contentType: 'text/css', body: siteFile('site.css') };
  if (url.pathname === '/greeting.js') {
    return { contentType: 'text/javascript', body: siteFile('greeting.js') };
  }
  // Any path that ends in .png gets the same picture, whatever its name.
  if (url.pathname.endsWith('.png')) return { path: sampleFile('seagull.png').path };
  // The path /sign-in wins over the host: "museum.example/sign-in" gives the sign-in page, any
  // other path there gives museum.html.
  const file = fileOf(url);
  const body = file ? siteFile(file) : pageOf(pageContentOf(address));
  return { contentType: 'text/html; charset=utf-8', body };
}

/** Empty for an address that is none of the web, such as "about:blank". */
export function pageTitle(address: string): string {
  // Has to come before `new URL`, which throws for text that is no absolute address, such as an
  // empty string.
  if (!address.startsWith('http')) return '';
  const file = fileOf(new URL(address));
  if (!file) return pageContentOf(address).title;
  // The dot matches no line break, so the title element must stand on one line of the file.
  // Without a match the title is empty.
  return /<title>(.*)<\/title>/.exec(siteFile(file))?.[1] ?? '';
}
