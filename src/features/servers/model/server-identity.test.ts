/*
 * Checks that identityChange reports just the fields that differ, with the name trimmed, and
 * answers null for a new name of a wrong length.
 */
import { expect, test } from 'vitest';
import { identityChange, type ServerIdentity } from './server-identity';

const NEW_LOGO = { uri: 'file:///new.jpg', mimeType: 'image/jpeg', base64: 'AQI=' } as const;
const SAVED: ServerIdentity = { name: 'Studio', logo: 'key-1' };

test.each<[string, Partial<ServerIdentity>, Partial<ServerIdentity>, unknown]>([
  ['a new name alone', { name: ' Atelier ' }, {}, { name: 'Atelier' }],
  ['a new logo alone', { logo: NEW_LOGO }, {}, { logo: NEW_LOGO }],
  ['both', { name: 'Atelier', logo: NEW_LOGO }, {}, { name: 'Atelier', logo: NEW_LOGO }],
  ['no logo any more', { logo: null }, {}, { logo: null }],
  ['a logo taken from a server without one', { logo: null }, { logo: null }, {}],
  ['the same name between blanks', { name: ' Studio ' }, {}, {}],
  ['a name of one letter', { name: ' S ' }, {}, null],
  ['no name', { name: '' }, {}, null],
  [
    'a short name that the server has had before',
    { name: 'S', logo: null },
    { name: 'S' },
    { logo: null },
  ],
])('%s', (_, typed, saved, change) => {
  // The typed fields are laid over the saved ones, so a case names only what the user edited. An
  // untouched 'key-1' remains a string and yields no change, and a saved 'S' passes because length
  // matters only for a new name.
  const record = { ...SAVED, ...saved };
  expect(identityChange({ ...record, ...typed }, record)).toEqual(change);
});
