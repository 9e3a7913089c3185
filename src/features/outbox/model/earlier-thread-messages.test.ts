/*
 * Ends the first start of the app after 0 steps, then 1, then 2, until a start gets through
 * without being ended. The start after it must then show both messages once, as failed, with the
 * one file that is whole. The list must still hold the other account's thread, and nothing may
 * come back once the messages are confirmed.
 */
import { expect, test } from 'vitest';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { ScriptedOutbox } from '../testing/scripted-outbox';

const folder = folderAddress(files.documents, 'threads');
const list = fileAddress(folder, 'unsent.json');

/** As an earlier version of the app has left them. */
function leaveMessages(accountKey: string) {
  // The first group is greedy, so the split is at the last colon: "a:b:c" gives "a:b" and "c".
  const [, apiUrl = '', userId = ''] = /^(.*):(.*?)$/.exec(accountKey) ?? [];
  const file = (id: string, size: number) => {
    const described = { id: `mobile-draft-attachment-${id}`, name: `${id}.txt`, size };
    return { ...described, mimeType: 'text/plain', uri: 'file:///gone', sha256: id.repeat(64) };
  };
  const message = (clientMessageId: string, text: string, kept: object[] = []) => ({
    clientMessageId,
    text,
    files: kept,
    timesSaid: 2,
  });
  const place = (user: string, taskId: string) =>
    JSON.stringify([apiUrl, user, 'studio', 'mira', taskId]);
  files.createFolder(folderAddress(folder, 'm1'));
  // Its four bytes match the size in the list, so it is brought over. The next file has two of
  // four and is passed over.
  files.writeText(fileAddress(folder, 'm1', 'a'.repeat(64)), 'boat');
  // The app had ended while it copied the second one.
  files.writeText(fileAddress(folder, 'm1', 'b'.repeat(64)), 'bo');
  const own = [
    {
      thread: place(userId, 'press'),
      messages: [message('m1', 'A boat', [file('a', 4), file('b', 4)])],
    },
    { thread: place(userId, 'new'), messages: [message('m2', 'Begin')] },
  ];
  // The user differs, so these must stay in the old list.
  const others = [{ thread: place('somebody else', 'press'), messages: [message('m3', 'Secret')] }];
  files.writeText(list, JSON.stringify([...own, ...others]));
  return others;
}

test('unsent messages to threads are found once, whenever the app ends while it brings them over', async () => {
  for (let steps = 0, hasEnded = true; hasEnded; steps += 1) {
    const phone = new ScriptedOutbox(true);
    const others = leaveMessages(phone.accountKey);
    await phone.start(steps);
    // The first start that outlives its steps makes this the last round.
    ({ hasEnded } = phone);

    const store = await phone.start();
    const { messages } = store.snapshot();
    expect(messages, `${steps} steps`).toMatchObject([
      { text: 'A boat', state: 'failed', target: { taskId: 'press', timesSaid: 2 } },
      { text: 'Begin', state: 'failed', target: { taskId: null } },
    ]);
    const kept = messages.flatMap((message) => store.takeUp(message).files);
    expect(kept.map(({ uri }) => files.readText(uri))).toEqual(['boat']);
    expect(JSON.parse(files.readText(list))).toEqual(others);
    // Only the list is left: the folder of m1 went with its message.
    expect(files.list(folder)).toHaveLength(1);

    for (const { clientMessageId } of messages) store.confirm(clientMessageId);
    await phone.whenQuiet();
    expect((await phone.start()).snapshot().messages).toEqual([]);
  }
});
