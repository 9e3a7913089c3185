/** More than one look into a folder shows. */
const LOG_BOOKS = Array.from(
  { length: 1500 },
  (_, index) => `/media/archive/Log books/${String(index + 1).padStart(4, '0')}`,
);

/** As many as a look shows at once, and a few more. */
const TIDE_TABLES = Array.from(
  { length: 20 },
  (_, index) => `/media/archive/Tide tables/${1999 + index}`,
);

/** Folders on the disks of the hosts, beside those of the agents. */
export const FOLDERS = [
  '/',
  '/home',
  '/home/studio',
  '/home/studio/Books',
  '/home/studio/Books/2026',
  '/home/studio/Books/2027',
  '/home/studio/Inbox',
  '/home/studio/Inbox/receipts',
  // A name that looks encoded, as downloads have them.
  '/home/studio/Inbox/Scans%202027',
  '/home/studio/Photos',
  '/home/studio/Photos/Hafen im Nebel',
  '/home/studio/Photos/プレス用',
  '/home/studio/Timetables',
  '/home/studio/رسائل الركّاب',
  '/home/studio/shared',
  '/media',
  '/media/archive',
  '/media/archive/1998–2012',
  '/media/archive/Empty',
  '/media/archive/Log books',
  ...LOG_BOOKS,
  '/media/archive/Tide tables',
  ...TIDE_TABLES,
];

export const HOME = '/home/studio';
export const SHARED = '/home/studio/shared';
export const VOLUMES = [{ name: 'Archive', path: '/media/archive' }];

/** No agent gets in there. */
export const PROTECTED = ['/', '/home', HOME];
