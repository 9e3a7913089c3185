/*
 * Tries the gallery's pages for pickers and forms on both systems, with no sign-in. `open` puts a
 * new phone into the shared `phone`, which `seePicked` and the tests then use and `afterEach`
 * stops, so each test has to call `open` first.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { phoneBundle } from '../../../scripts/bundle.mjs';
import { Phone } from '../phone';

let phone: Phone;
async function open(system: 'android' | 'ios', page: string): Promise<void> {
  phone = new Phone(system, { bundle: phoneBundle(system, true) });
  await phone.see('Gallery');
  await phone.link(`vosel-bot:///${page}`);
}
afterEach(() => phone.stop());

/** On iOS, the picker itself stands in the row. */
async function seePicked(row: string, text: string, date: Date): Promise<void> {
  if (phone.system === 'android') {
    await phone.see(`${row} ${text}`);
    return;
  }
  // Compares the picker's own value in milliseconds, so the `Date` given here must be the very
  // moment that was picked, not just the same day.
  await phone.until(`${row} never showed ${text}`, () =>
    phone.find(row).some(({ node }) => node.props.date === date.getTime()),
  );
}

describe.each(['android', 'ios'] as const)('%s', (system) => {
  test('a time and a day are picked by way of others', async () => {
    await open(system, 'settings-rows');
    await phone.see(/^Start/);
    const nine = new Date(2000, 0, 1, 9, 3);
    await phone.turnTo('Start', new Date(2000, 0, 1, 8, 0), nine);
    await seePicked('Start', '9:03 AM', nine);
    // Months count from 0, so 3 is April and the row reads `Apr 15, 2026`.
    const day = new Date(2026, 3, 15, 12);
    await phone.turnTo('First day', day);
    await seePicked('First day', 'Apr 15, 2026', day);
  });

  test('a form keeps what was typed when it could not be saved, and asks before it is lost', async () => {
    await open(system, 'settings-pages?content=kept%20form&obstacle=none');
    await phone.fill('Title', 'x is refused');
    await phone.press('Save');
    await phone.see('Saving…');
    await phone.see('Could not save your changes. Try again.');
    expect(phone.find('Title').map(({ value }) => value)).toContain('x is refused');
    await phone.back();
    await phone.press('Keep editing');
    // A new title clears the old failure. This one is saved, so the way back then leads to the
    // gallery without the question.
    await phone.fill('Title', 'Taken');
    await phone.seeNo('Could not save your changes. Try again.');
    await phone.press('Save');
    await phone.see('Saving…');
    await phone.seeNo('Saving…');
    await phone.back();
    await phone.see('Gallery');
  });
});
