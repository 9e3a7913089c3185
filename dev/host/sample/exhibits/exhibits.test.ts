/*
 * Checks that the sample chat keeps what its messages promise, by decoding its cards and by making
 * its generated files.
 */
import { mkdtempSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { decodeChatCards } from '#/features/message-content/model/chat-cards';
import { isMadeFile, makeFile } from '../made-files';
import { EXHIBITS } from './exhibits';

test('each kind of card can be read, and the last one can’t', () => {
  // Messages that aren't a card block yield an empty list, which `flatMap` drops.
  const blocks = EXHIBITS.messages.flatMap(
    ({ text }) => /^```vosel-cards\n([\s\S]*)\n```$/.exec(text)?.[1] ?? [],
  );
  // Seven kinds and the `undefined` of the unreadable block make the eight different values.
  const kinds = blocks.map((block) => decodeChatCards(block)?.kind);
  expect(new Set(kinds).size).toBe(8);
  expect(kinds.at(-1)).toBeUndefined();
});

test('files that are made when asked for are as large as messages say', () => {
  const made = EXHIBITS.messages
    .flatMap(({ attachments = [] }) => attachments)
    .filter(({ id }) => isMadeFile(id));
  // Without a fixed count, the loop below would also pass on an empty list.
  expect(made).toHaveLength(4);
  const folder = mkdtempSync(join(tmpdir(), 'made-'));
  for (const { name, size } of made) {
    // The size in the message is stated before the file exists, so it is compared with what was
    // written to disk.
    expect(statSync(makeFile(name, folder).path).size).toBe(size);
  }
  rmSync(folder, { recursive: true });
});
