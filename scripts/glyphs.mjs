/*
 * Turns drawings of the icon package into two TypeScript modules: bold outlines under the app's
 * own glyph names, and filled outlines under the names of the drawings. Both tables take their
 * outlines from the SVG files by the same reader. All text is put together before the first file
 * is written, so a missing or unfit drawing stops the script and leaves the old modules as they
 * were. The formatter comes last, since it works on the written files. Paths are relative, so this
 * runs from the project's root.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { run } from './run.mjs';

/**
 * The app's glyphs and the drawing of the icon package that each one takes.
 * Add a line, run `node scripts/glyphs.mjs`, and the glyph is in `GLYPHS`.
 */
const DRAWINGS = {
  alarm1: 'alarm',
  archive: 'archive',
  arrowDownward: 'arrow-down',
  arrowEnter: 'arrow-elbow-down-left',
  arrowLeft: 'arrow-left',
  arrowRight: 'arrow-right',
  arrowUpRight: 'arrow-up-right',
  arrowUpward: 'arrow-up',
  arrowsFourWay: 'arrows-out-cardinal',
  arrowsHorizontal: 'arrows-horizontal',
  arrowsTwoWay: 'arrows-left-right',
  arrowsVertical: 'arrows-vertical',
  bell1: 'bell',
  book: 'book-open',
  bookmark: 'bookmark-simple',
  books: 'books',
  briefcase: 'briefcase',
  browserTabs: 'tabs',
  brush: 'paint-brush',
  calendarDays: 'calendar-dots',
  camera: 'camera',
  chartBar: 'chart-bar',
  chartDollar: 'currency-circle-dollar',
  check: 'check',
  checkCircle1: 'check-circle',
  checkSquare: 'check-square',
  chevronDown: 'caret-down',
  chevronLeft: 'caret-left',
  chevronRight: 'caret-right',
  chevronUp: 'caret-up',
  clipboard: 'clipboard-text',
  cloud: 'cloud',
  cloudDownload: 'cloud-arrow-down',
  code: 'code',
  comment1Share: 'arrow-bend-up-left',
  copy: 'copy',
  creditCards: 'credit-card',
  crown: 'crown-simple',
  cursorArrow: 'cursor',
  cursorText: 'cursor-text',
  dashboard: 'squares-four',
  database: 'database',
  devices: 'devices',
  dotsThree: 'dots-three',
  download: 'download-simple',
  downloadCircle1: 'arrow-circle-down',
  envelope: 'envelope-simple',
  eraser: 'eraser',
  eye: 'eye',
  file: 'file-text',
  filePlus: 'file-plus',
  fileQuestion: 'file-dashed',
  fileZip: 'file-zip',
  files: 'files',
  flag: 'flag',
  folder1: 'folder-simple',
  gauge: 'gauge',
  gear: 'gear-six',
  gears: 'gear-fine',
  globe: 'globe',
  globePointer: 'globe-hemisphere-west',
  graduationCap: 'graduation-cap',
  hand: 'hand-palm',
  handshake: 'handshake',
  hardDisk: 'hard-drive',
  headphones: 'headphones',
  hierarchy: 'tree-structure',
  home: 'house-simple',
  hourglass: 'hourglass-medium',
  image: 'image',
  island: 'device-mobile-speaker',
  key: 'key',
  keyboard: 'keyboard',
  laptop: 'laptop',
  layers: 'stack',
  lightBulb: 'lightbulb',
  lightning: 'lightning',
  link: 'link-simple',
  lock: 'lock-simple',
  lockOpen: 'lock-simple-open',
  menu: 'list',
  message2: 'chat-circle',
  messageText: 'chat-circle-text',
  microphone: 'microphone',
  microphoneOff: 'microphone-slash',
  monitor: 'monitor',
  monitorCode: 'terminal-window',
  moon: 'moon',
  mouse: 'mouse-simple',
  movieCamera: 'video-camera',
  nodes: 'graph',
  noEntry: 'prohibit',
  notebook: 'notebook',
  paintRoller: 'paint-roller',
  paperClip: 'paperclip',
  pause: 'pause',
  pencil: 'pencil-simple',
  pencilSquare: 'note-pencil',
  phone: 'device-mobile',
  photos: 'images',
  play: 'play',
  plug: 'plug',
  plus: 'plus',
  power: 'power',
  questionMarkCircle: 'question',
  refresh: 'arrow-clockwise',
  reply: 'arrow-bend-up-left',
  search: 'magnifying-glass',
  share: 'share-fat',
  shield2: 'shield',
  shieldCheck: 'shield-check',
  shoppingBasket: 'basket',
  shuffle: 'shuffle',
  signOut: 'sign-out',
  signpost: 'signpost',
  sliders: 'sliders-horizontal',
  speaker: 'speaker-high',
  spinner3: 'circle-notch',
  star: 'star',
  stop: 'stop',
  sun: 'sun',
  ticket: 'ticket',
  trash3: 'trash-simple',
  upload: 'upload-simple',
  user4: 'user',
  users: 'users',
  usersThree: 'users-three',
  warning: 'warning',
  webPage: 'browser',
  xmark: 'x',
  xmarkCircle: 'x-circle',
  zoomIn: 'magnifying-glass-plus',
  zoomOut: 'magnifying-glass-minus',
};

/** Only what is drawn filled somewhere comes along in that weight too. */
const FILLED = [
  'bell',
  'bookmark-simple',
  'calendar-dots',
  'chat-circle',
  'pause',
  'play',
  'star',
  'stop',
  'user',
];

const ASSETS = 'node_modules/@phosphor-icons/core/assets';

/**
 * The weight names both the folder and the end of the file name: 'bold' and 'bell' lead to
 * bold/bell-bold.svg. A name that the package lacks throws here.
 */
function readPaths(weight, name) {
  const drawing = readFileSync(`${ASSETS}/${weight}/${name}-${weight}.svg`, 'utf8');
  // The module written below gives each glyph a width and height of 256, so outlines from another
  // box would come out in the wrong size or place.
  if (!drawing.includes('viewBox="0 0 256 256"'))
    throw new Error(`${name} has another drawing box.`);
  // Outlines come in the order of the file. It matches only a path whose first attribute is d;
  // circles, lines and other attributes are left out without an error, so look at a new glyph
  // after adding it.
  return [...drawing.matchAll(/<path d="([^"]+)"/g)].map(([, d]) => d);
}

/**
 * Put into the text, the array of quoted outlines joins itself with commas, so each becomes one
 * more argument: two outlines give drawing('bell', 'M…','M…'). The glyph's name stands unquoted as
 * a key and must be a valid identifier. Two glyphs may share a drawing, as comment1Share and reply
 * do.
 */
const glyphs = Object.entries(DRAWINGS).map(
  ([glyph, name]) =>
    `${glyph}: drawing('${name}', ${readPaths('bold', name).map((d) => `'${d}'`)}),`,
);
/**
 * The key is the drawing's name, not the glyph's: the filled form of user4 is under 'user'. Names
 * such as 'chat-circle' hold a hyphen, hence the quotes.
 */
const filled = FILLED.map(
  (name) => `'${name}': ${JSON.stringify(readPaths('fill', name).map((d) => ({ d })))},`,
);

const glyphsFile = 'src/ui/icons/glyphs.ts';
const filledFile = 'src/ui/icons/filled-paths.ts';
// Here, satisfies checks each entry and still keeps the exact keys, so a misspelt glyph name is a
// type error where GLYPHS is used.
writeFileSync(
  glyphsFile,
  `import type { IconGlyph } from './icon-glyph';

// Written by scripts/glyphs.mjs from the drawings of Phosphor Icons (MIT licence).

const drawing = (name: string, ...paths: string[]): IconGlyph => ({
  name,
  width: 256,
  height: 256,
  paths: paths.map((d) => ({ d })),
});

export const GLYPHS = {
${glyphs.join('\n')}
} satisfies Record<string, IconGlyph>;
`,
);
// The keys are typed as plain strings, so the types don't tell which drawings are filled. One that
// is missing from FILLED gives undefined at run time.
writeFileSync(
  filledFile,
  `import type { IconPath } from './icon-glyph';

// Written by scripts/glyphs.mjs from the drawings of Phosphor Icons (MIT licence).

export const FILLED_PATHS: Readonly<Record<string, IconPath[]>> = {
${filled.join('\n')}
};
`,
);
// Lines are joined above without care for layout or quotes. If this fails, the script fails too,
// but both modules are already written.
await run('biome', ['check', '--write', glyphsFile, filledFile]);
