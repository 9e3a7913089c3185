/*
 * Changes the app's own settings and checks that they hold at once and after a reload. Most steps
 * go through one helper that opens a page of settings, acts on it and returns to the tab of the
 * user, so that visits can follow one another. The other flows break something the app needs:
 * writing to the store, or the script of a language. There the app has to say so, and a later
 * attempt has to work.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button, tab, title } from './elements';
import { signInByLink } from './sign-in';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });

/** From the tab of the user, and back to it. */
async function onPage(page: Page, name: string, act: () => Promise<void>): Promise<void> {
  // Anchored at the start alone, as a row may carry more text after its name. The name is read as
  // a pattern, so special characters in it would need escaping.
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(title(page, name)).toBeVisible();
  // The action has to end on the same page, because the way back is clicked right after it.
  await act();
  await button(page, 'Back').click();
  await expect(title(page, name)).toBeHidden();
}

async function choose(page: Page, row: string, option: string): Promise<void> {
  // A row is named by its label, a comma and the current value, so “Theme, ” finds it whatever is
  // chosen. After the choice it has to read “Theme, Dark”.
  await page.getByRole('button', { name: new RegExp(`^${row}, `) }).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  await expect(button(page, `${row}, ${option}`)).toBeVisible();
}

test('what the user chooses for the app holds at once, and after a restart', async ({
  page,
  app,
}) => {
  // Fixed here, so that the animation settings don't depend on the preference of the browser
  // setup.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await signInByLink(page, app);
  await tab(page, 'Me').click();

  await onPage(page, 'Appearance', async () => {
    await choose(page, 'Theme', 'Dark');
    await toggle(page, 'Messages in agent colours').click();
    await app.look('settings-appearance');
  });
  await onPage(page, 'Language', () => choose(page, 'App language', 'English'));
  await onPage(page, 'Haptics', () => toggle(page, 'Haptics').click());
  await onPage(page, 'Animations', async () => {
    // Two quick clicks in a row. The state after both is what has to be stored, and after the
    // reload it is read as off.
    await toggle(page, 'Moving agent faces').dblclick();
    await toggle(page, 'All animations').click();
    // The main switch turns this one off and locks it, though nobody touched it.
    await expect(toggle(page, 'Search transitions')).not.toBeChecked();
    await expect(toggle(page, 'Search transitions')).toBeDisabled();
    await app.look('settings-animations');
  });
  await onPage(page, 'Privacy', () => toggle(page, 'Share usage data').click());

  await page.reload();
  await onPage(page, 'Appearance', async () => {
    await expect(button(page, 'Theme, Dark')).toBeVisible();
    await expect(toggle(page, 'Messages in agent colours')).toBeChecked();
  });
  await onPage(page, 'Language', () => expect(button(page, 'App language, English')).toBeVisible());
  await onPage(page, 'Haptics', () => expect(toggle(page, 'Haptics')).not.toBeChecked());
  await onPage(page, 'Animations', async () => {
    await expect(toggle(page, 'All animations')).not.toBeChecked();
    await toggle(page, 'All animations').click();
    // It comes back on with the main switch: its own choice was overruled for a while, not
    // overwritten.
    await expect(toggle(page, 'Search transitions')).toBeChecked();
    await expect(toggle(page, 'Moving agent faces')).not.toBeChecked();
  });
  await onPage(page, 'Privacy', () => expect(toggle(page, 'Share usage data')).not.toBeChecked());
});

test('a phone that can’t store a choice says so, and tries again', async ({ page, app }) => {
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  /** From now on, or until the next restart. */
  const fillStore = (isFull: boolean) =>
    page.evaluate((full) => {
      const prototype = Storage.prototype as Storage & { kept?: Storage['setItem'] };
      // Keeps the real method the first time alone. A second call would otherwise keep the one
      // that throws, and the store could never be mended.
      prototype.kept ??= prototype.setItem;
      // Replaced on the prototype, so that every store of the page is hit. A reload brings a fresh
      // prototype.
      prototype.setItem = full
        ? () => {
            throw new Error('Full.');
          }
        : prototype.kept;
    }, isFull);
  const failure = page.getByText('Could not save the change. Try again.');

  for (const [name, row] of [
    ['Haptics', 'Haptics'],
    ['Privacy', 'Share usage data'],
  ] as const) {
    await onPage(page, name, async () => {
      await fillStore(true);
      await toggle(page, row).click();
      await expect(failure).toBeVisible();
      // The choice holds on the screen even though it could not be stored.
      await expect(toggle(page, row)).not.toBeChecked();
      await app.look(`settings-${name.toLowerCase()}-failed`);
      // Has to come before the retry, which would fail again otherwise.
      await fillStore(false);
      await button(page, 'Try again').click();
      await expect(failure).toBeHidden();
      await expect(button(page, 'Try again')).toBeHidden();
    });
  }
  // Shows that the retry really wrote the choice: what was merely held in memory is gone now.
  await page.reload();
  await onPage(page, 'Haptics', () => expect(toggle(page, 'Haptics')).not.toBeChecked());
  await onPage(page, 'Privacy', () => expect(toggle(page, 'Share usage data')).not.toBeChecked());
});

test('a language that can’t be loaded leaves the old one, and says so', async ({ page, app }) => {
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await page.getByRole('button', { name: /^Language/ }).click();
  // Unlike the helper above, this does not wait for the new value in the row. Here the load may
  // fail or hang, and the label of the row itself changes with the language.
  const pick = async (row: string, language: string) => {
    await page.getByRole('button', { name: new RegExp(`^${row}, `) }).click();
    await page.getByRole('dialog').getByRole('button', { name: language, exact: true }).click();
  };
  // Set after the app has loaded, so it hits the script that a new language still needs.
  await page.route('**/*.js', (route) => route.abort());
  await pick('App language', 'Polski');
  await expect(page.getByText('Could not load this language.')).toBeVisible();
  await expect(title(page, 'Language')).toBeVisible();
  await expect(button(page, 'App language, Same as phone')).toBeVisible();

  await page.unroute('**/*.js');
  let sendGerman = () => {};
  const german = new Promise<void>((resolve) => {
    // The promise runs this at once, so the function is in place before anyone calls it.
    sendGerman = resolve;
  });
  // Holds back a single script, that of the first pick. The second pick goes past it and is
  // answered first.
  await page.route('**/*.js', (route) => german.then(() => route.continue()), { times: 1 });
  await pick('App language', 'Deutsch');
  // The row still has its English label, as German has not arrived.
  await pick('App language', 'Polski');
  await expect(button(page, 'Język aplikacji, Polski')).toBeVisible();
  sendGerman();
  // Gives the late German time to take over if it wrongly would. Something that must not happen
  // can't be waited for, so a fixed second has to do.
  await page.waitForTimeout(1000);
  await expect(title(page, 'Język'), 'the last choice holds').toBeVisible();
});
