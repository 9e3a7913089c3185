/*
 * Goes through the mailbox from top to bottom: copying its address, then allowing, blocking,
 * deleting and removing entries. After each step the list has to show the outcome.
 */
import { expect } from 'vitest';
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('the mailbox gives its address, and asks before each change', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press('Mailbox');
  await phone.press(/Copy address/);
  await phone.see(/Copied/);
  expect(phone.memory.clipboard).toBe('ada.lovelace@vosel-mail.example');

  await phone.press(/^Noor Haddad/);
  await phone.see(/harbour-press\.example/);
  // Cancelling must leave the entry undecided, which the second press on the same row relies on.
  await phone.press('Cancel');
  await phone.press(/^Noor Haddad/);
  await phone.press('Allow');
  await phone.see(/^Interview about .*Received/);
  await phone.press(/^orders@.* No subject/);
  await phone.press('Block');
  await phone.see(/^orders@.* Blocked/);
  await phone.press(/^Tide tables/);
  // Deleting asks once more, so the first 'Delete' seen here is that of the question.
  await phone.see('Delete this e-mail?');
  await phone.press('Delete');
  await phone.seeNo(/^Tide tables/);
  await phone.press(/^jonas@/);
  await phone.press('Remove');
  await phone.seeNo(/^jonas@/);
});
