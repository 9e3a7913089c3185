import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { PendingShare, PendingShareItem } from '#/native/dovik-share';

export type SharedThing = {
  state: PendingShareItem['state'];
  name: string;
  mime: string;
  /** Of one that is too large; it holds nothing. */
  size?: number;
  read?(): Buffer;
};

type SampleShare = { text: string; subject?: string; things: readonly SharedThing[] };

const FILES = join(import.meta.dirname, '../host/sample/files');

export const readSample = (name: string): Buffer => readFileSync(join(FILES, name));

const file = (name: string, mime: string, sharedName = name): SharedThing => ({
  state: 'ready',
  name: sharedName,
  mime,
  read: () => readSample(name),
});

const box = (kind: string, ...content: Buffer[]): Buffer => {
  const head = Buffer.alloc(8);
  head.writeUInt32BE(8 + content.reduce((sum, { length }) => sum + length, 0));
  head.write(kind, 4, 'latin1');
  return Buffer.concat([head, ...content]);
};

/** As iPhones take them, as far as the headless phone looks: it tells its kind and its size. */
const phonePhoto = (name: string): SharedThing => ({
  state: 'ready',
  name,
  mime: 'image/heic',
  read() {
    const size = Buffer.alloc(12);
    size.writeUInt32BE(4032, 4);
    size.writeUInt32BE(3024, 8);
    return Buffer.concat([box('ftyp', Buffer.from('heic')), box('ispe', size)]);
  },
});

/** The only picture in the headless phone's net. */
export const LINKED_PICTURE = { address: 'https://pictures.example/seagull', name: 'seagull.png' };

const FILM: SharedThing = {
  state: 'too-large',
  name: 'whole-concert.mp4',
  mime: 'video/mp4',
  size: 120 * 1024 * 1024,
};
const DAMAGED: SharedThing = { state: 'unreadable', name: 'minutes.pdf', mime: 'application/pdf' };

/** What another app may share, by its name. */
export const SHARES = {
  text: { subject: 'For the trip', text: 'For the trip\nTent, torch, tea', things: [] },
  link: { text: 'https://example.com/ferry-times', things: [] },
  pictureLink: { text: LINKED_PICTURE.address, things: [] },
  photos: {
    text: '',
    things: [
      file('harbour-dusk.jpg', 'image/jpeg'),
      file('portrait.jpg', 'image/jpeg'),
      file('ferry-poster.png', 'image/png'),
    ],
  },
  phonePhotos: {
    text: 'At the harbour',
    things: [
      phonePhoto('IMG_0412.HEIC'),
      file('harbour-dusk.jpg', 'image/jpeg', 'IMG_0412.jpg'),
      phonePhoto('IMG_0413.heif'),
    ],
  },
  mixed: { text: '', things: [file('launch-plan.pdf', 'application/pdf'), FILM, DAMAGED] },
  tooLarge: { text: '', things: [FILM] },
} satisfies Record<string, SampleShare>;

export type ShareName = keyof typeof SHARES;

export const isShareName = (name: string): name is ShareName => Object.hasOwn(SHARES, name);

/** Ends the id of a share that was made for an agent: "photos@mira". */
const AGENT_MARK = '@';

export const shareId = (name: ShareName, agentId?: string): string =>
  agentId === undefined ? name : name + AGENT_MARK + agentId;

/** As Android keeps it. `place` stores a file, and tells where. */
export function pendingShare(
  id: string,
  place: (thing: SharedThing) => string,
): PendingShare | null {
  const [name = '', agentId] = id.split(AGENT_MARK);
  if (!isShareName(name)) return null;
  const { things, ...texts }: SampleShare = SHARES[name];
  return {
    id,
    ...texts,
    items: things.map((thing) => ({
      state: thing.state,
      path: thing.state === 'ready' ? place(thing) : '',
      name: thing.name,
      mime: thing.mime,
      size: thing.size ?? thing.read?.().length ?? -1,
    })),
    ...(agentId !== undefined && { shortcutId: `share-agent:${agentId}` }),
  };
}
