import type { UiMenuIcon } from '#/contracts/question-blocks/ui-block-spec';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';

/** What agents can put before the options of a menu. */
export const mobileMenuIcons: Readonly<Record<UiMenuIcon, IconGlyph>> = {
  archive: GLYPHS.archive,
  book: GLYPHS.book,
  bot: GLYPHS.lightning,
  brain: GLYPHS.lightning,
  calendar: GLYPHS.calendarDays,
  check: GLYPHS.check,
  dashboard: GLYPHS.dashboard,
  download: GLYPHS.download,
  edit: GLYPHS.pencil,
  file: GLYPHS.files,
  folder: GLYPHS.folder1,
  graduation: GLYPHS.graduationCap,
  headphones: GLYPHS.headphones,
  help: GLYPHS.questionMarkCircle,
  library: GLYPHS.books,
  link: GLYPHS.link,
  'list-checks': GLYPHS.checkCircle1,
  mail: GLYPHS.envelope,
  message: GLYPHS.messageText,
  mic: GLYPHS.microphone,
  play: GLYPHS.play,
  plus: GLYPHS.plus,
  presentation: GLYPHS.monitor,
  search: GLYPHS.search,
  send: GLYPHS.arrowUpward,
  settings: GLYPHS.gear,
  sparkles: GLYPHS.lightning,
  star: GLYPHS.star,
  user: GLYPHS.user4,
  users: GLYPHS.usersThree,
  video: GLYPHS.movieCamera,
};
