/*
 * Changes the name and photo of the signed-in user, and spoils answers on the way to see that the
 * page recovers. It runs as one long test, where each part relies on the state that the one before
 * has left: the photo is removed first, so that "Add photo" is there for `pick`.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button, tab, title } from './elements';
import { drawPicture } from './pictures';
import { signInByLink } from './sign-in';

const question = (page: Page) => page.getByRole('alertdialog');

test('the user’s name and photo change once, also when an answer gets lost', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'Profile').click();
  const name = page.getByLabel('Name', { exact: true });
  await expect(name).toHaveValue('Ada Lovelace');
  await app.look('profile');

  // U+202E turns the direction of the text after it, so this would read like the real name.
  await name.fill('Ada\u202eecalevoL');
  await expect(page.getByText('This name has characters that can’t be seen.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  // Without the spaces it is the name already saved, so there is nothing to save.
  await name.fill(' Ada Lovelace ');
  await expect(button(page, 'Save')).toBeHidden();

  await name.fill('अदा लवलेस');
  switches.spoilNextAnswer({ kind: 'error', status: 429, path: '/v1/me/profile' });
  await button(page, 'Save').click();
  await expect(page.getByText('many times in a row')).toBeVisible();
  // The name has arrived although the answer has not; the page has to notice that and show no
  // error.
  switches.spoilNextAnswer({ kind: 'lost', path: '/v1/me/profile' });
  await name.press('Enter');
  await expect(button(page, 'Save')).toBeHidden();
  await expect(page.getByText('अदा लवलेस').last()).toBeVisible();

  await button(page, 'Edit photo').click();
  await question(page).getByRole('button', { name: 'Remove photo' }).click();
  await expect(button(page, 'Add photo')).toBeVisible();

  const pick = async () => {
    // Waits before the click, or the file chooser could open unnoticed.
    const choosing = page.waitForEvent('filechooser');
    await button(page, 'Add photo').click();
    const buffer = await drawPicture(page, { width: 900, height: 600 });
    await (await choosing).setFiles({ name: 'photo', mimeType: 'image/jpeg', buffer });
    await expect(title(page, 'Crop photo')).toBeVisible();
  };
  await pick();
  // Leaving the crop page uploads nothing: the button still says "Add photo".
  await button(page, 'Back').last().click();
  await expect(button(page, 'Add photo')).toBeEnabled();
  await pick();
  switches.spoilNextAnswer({ kind: 'lost', path: '/v1/me/avatar' });
  await button(page, 'Choose').click();
  await expect(button(page, 'Edit photo')).toBeEnabled();
  await app.look('profile-photo');

  // What was typed does not hold up who leaves the account.
  await name.fill('Ada');
  await button(page, 'Sign out').click();
  await question(page).getByRole('button', { name: 'Sign out' }).click();
  await expect(title(page, 'Meet your agents')).toBeVisible();
});
