/*
 * Goes through the voice settings: offline recognition, offline voices, a key for a cloud service,
 * and phones that lack a part of speech. Every test enters through `openVoiceSettings` and then
 * finds rows by the words they begin with, so the row's text tells the state and `aria-pressed`
 * tells the choice. Downloads are spoiled through `switches`, and one request to the service is
 * held back with a Playwright route. Calls to `app.look` stand at moments that pass quickly, such
 * as a running download, and their place in the order matters.
 */
import type { Page, Route } from '@playwright/test';
import { expect, type RunningApp, test } from './app';
import { button, tab, title } from './elements';
import { signInByLink } from './sign-in';

/** A row, by the first words of what it says. */
const row = (page: Page, words: string) =>
  page.getByRole('button', { name: new RegExp(`^${words}`) });

const answer = (page: Page, label: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: label }).click();

/**
 * Signs in by itself, so whatever must be in place before the app starts has to be set up ahead of
 * this call.
 */
async function openVoiceSettings(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'Voice').click();
}

const openReadingAloud = (page: Page) => page.getByRole('tab', { name: 'Reading aloud' }).click();

test('a model counts once all of its files have come whole, and goes when the user wants', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await openVoiceSettings(page, app);
  await row(page, 'Offline recognition').click();
  const download = button(page, 'Download');
  const isPrivate = page.getByText('What you say stays on this phone.');
  await expect(download).toBeVisible();
  // Choosing the model is not enough: the promise may appear only once the model is there to
  // listen.
  await expect(isPrivate, 'another recogniser still listens').toBeHidden();
  for (const [fault, text] of [
    ['damaged', 'The download arrived damaged.'],
    ['broken off', 'Could not download it.'],
  ] as const) {
    // After each fault the same button has to work again, as the loop and the steps below press it
    // without reopening the page.
    switches.spoilNextDownload({ fault });
    await download.click();
    await expect(row(page, `Offline recognition ${text}`)).toBeVisible();
  }
  switches.spoilNextDownload({ fault: 'slow' });
  await download.click();
  // These words become part of a pattern, so `[1-9]` asks for progress that has left zero.
  await expect(row(page, 'Offline recognition Downloading: [1-9]')).toBeVisible();
  await app.look('voice-download');
  await button(page, 'Cancel').click();
  // A cancelled download leaves nothing half usable: the row is back where it began.
  await expect(row(page, 'Offline recognition Needs a download')).toBeVisible();
  await download.click();
  await expect(row(page, 'Offline recognition Works without the internet')).toBeVisible();
  await expect(isPrivate).toBeVisible();

  await page.reload();
  // The reload shows that both the model and the choice of it were kept.
  await expect(row(page, 'Offline recognition Works')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Remove').click();
  await answer(page, 'Remove');
  await expect(row(page, 'Offline recognition Needs a download')).toBeVisible();
});

test('each voice can be heard before it is chosen, and all choices hold after a restart', async ({
  page,
  app,
}) => {
  await openVoiceSettings(page, app);
  await row(page, 'Language').click();
  await button(page, 'German (Germany)').click();

  await openReadingAloud(page);
  await row(page, 'Voice Female voice 1').click();
  // The voices are listed before the download, but there is nothing to play them with yet.
  await expect(button(page, 'Play Female voice 1')).toBeDisabled();
  await button(page, 'Back').click();
  await button(page, 'Download').click();
  await expect(row(page, 'Play a sample')).toBeEnabled();
  await row(page, 'Voice Female voice 1').click();
  await expect(button(page, 'Play Male voice 5')).toBeEnabled();
  await button(page, 'Play Male voice 2').click();
  await button(page, 'Play Female voice 3').click();
  // Starting the second voice stops the first, whose button offers 'Play' again.
  await expect(button(page, 'Play Male voice 2'), 'only one speaks').toBeVisible();
  await expect(button(page, 'Stop Female voice 3')).toBeVisible();
  await app.look('voice-choice');
  // Nobody pressed stop: the button changes back by itself when the sample is over.
  await expect(button(page, 'Play Female voice 3'), 'it has ended').toBeVisible();
  await row(page, 'Female voice 3').click();
  await button(page, 'Back').click();
  await expect(row(page, 'Voice Female voice 3')).toBeVisible();

  await page.reload();
  await expect(button(page, 'Language, German (Germany)')).toBeVisible();
  await openReadingAloud(page);
  await expect(row(page, 'Offline voices Female voice 3')).toBeVisible();
  await row(page, 'Play a sample').click();
  await expect(row(page, 'Stop the sample')).toBeVisible();
  // Pressed while the sample is still playing, so removing the voices has to cope with one that is
  // in use.
  await button(page, 'Remove').click();
  await answer(page, 'Remove');
  await expect(row(page, 'Play a sample'), 'nothing is left to play').toBeDisabled();
});

test('a key of the cloud service is kept once it works, and goes while its voice speaks', async ({
  page,
  app,
}) => {
  await openVoiceSettings(page, app);
  await row(page, 'ElevenLabs Needs a key').click();
  const key = page.getByRole('textbox', { name: 'ElevenLabs key' });
  const save = button(page, 'Save');
  // Blank space does not count as a key, so there is nothing to save.
  await key.fill('  ');
  await expect(save).toBeHidden();
  // Three keys refused for different reasons. Each message has to name its own cause, and the
  // field stays open for the next try.
  for (const [typed, text] of [
    ['wrong', 'ElevenLabs does not accept the key'],
    ['speech-key-without-voices-read', 'Allow “Voices”'],
    ['speech-key-without-text-to-speech', 'Allow “Text to Speech”'],
  ] as const) {
    await key.fill(typed);
    await save.click();
    await expect(page.getByText(text)).toBeVisible();
  }
  await app.look('voice-key');
  const service = '**/v2/voices*';
  // Resolves with the first request to the service and does not answer it, so the test of the key
  // hangs until `abort` below. The route has to be set before Enter sends anything.
  const request = new Promise<Route>((asked) => page.route(service, asked));
  await key.press('Enter');
  const question = await request;
  // Going back must not leave the page while the key is being tested.
  await button(page, 'Back').click();
  await expect(page.getByText('Testing the key…'), 'what it finds has to be seen').toBeVisible();
  await app.look('voice-key-test');
  await question.abort();
  await expect(page.getByText('ElevenLabs can’t be reached.')).toBeVisible();
  // Without this the next key would be caught by the same route and never get an answer.
  await page.unroute(service);
  // An account without voices is good enough for dictation, so this key is accepted here; the lack
  // shows further down, when a voice is needed.
  await key.fill('speech-key-of-no-voices');
  await key.press('Enter');
  await expect(row(page, 'ElevenLabs With your own account')).toHaveAttribute(
    'aria-pressed',
    'true',
  );

  await openReadingAloud(page);
  await expect(row(page, 'Offline voices'), 'the key was for dictation').toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await row(page, 'ElevenLabs voices Choose a voice').click();
  // No voice has been chosen, so there is nothing to play.
  await expect(row(page, 'Play a sample')).toBeDisabled();
  await row(page, 'Voice Choose a voice').click();
  await expect(page.getByText('Your ElevenLabs account has no voices')).toBeVisible();
  await button(page, 'Back').click();

  await row(page, 'ElevenLabs key').click();
  await key.fill('speech-key-without-credits');
  await save.click();
  // This key passes when it is saved; that the credits are used up comes out when something is to
  // be spoken.
  await row(page, 'Play a sample').click();
  await expect(page.getByText('Your ElevenLabs account has no credits left.')).toBeVisible();

  await row(page, 'ElevenLabs key').click();
  // A copied key often brings blanks and a line break along, and has to be accepted all the same.
  await key.fill(' speech-key-good\n');
  await save.click();
  await row(page, 'Voice Ada').click();
  await button(page, 'Play Emil').click();
  await expect(button(page, 'Stop Emil')).toBeVisible();
  await row(page, 'Emil').click();
  await button(page, 'Back').click();
  await expect(row(page, 'ElevenLabs voices Emil')).toBeVisible();
  await row(page, 'Play a sample').click();
  await expect(row(page, 'Stop the sample')).toBeVisible();
  // The sample is still speaking when the key is taken away.
  await row(page, 'Remove key').click();
  await answer(page, 'Remove key');
  await expect(row(page, 'ElevenLabs voices Needs a key')).toBeVisible();
  // Both uses of the key fall back to what works without it: reading aloud to the offline voices,
  // dictation to the built-in recognition.
  await expect(row(page, 'Offline voices')).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('tab', { name: 'Dictation' }).click();
  await expect(row(page, 'Built-in recognition')).toHaveAttribute('aria-pressed', 'true');
  await expect(title(page, 'Voice')).toBeVisible();
});

test.describe('a phone without speech', () => {
  // An init script runs before the page's own scripts, so the app finds the entry at its first
  // start. That is why it has to be called before `openVoiceSettings`. Several lacks go into one
  // string, as in 'speech recognizer'.
  const lack = (page: Page, parts: string) =>
    page.addInitScript((lacks) => localStorage.setItem('phone:lacks', lacks), parts);

  test('has nothing to set, and no microphone for notes', async ({ page, app }) => {
    await lack(page, 'speech recognizer');
    await openVoiceSettings(page, app);
    await expect(page.getByText('Dovik can’t listen or speak here.')).toBeVisible();
    await page.goto(`${app.url}/quick-capture`);
    await expect(button(page, 'Take a photo')).toBeVisible();
    await expect(button(page, 'Dictate')).toBeHidden();
  });

  test('listens in the language of its user', async ({ page, app }) => {
    // Names 'speech' alone, so the phone can still listen: the language can be set and the notice
    // stays away.
    await lack(page, 'speech');
    await openVoiceSettings(page, app);
    await row(page, 'Language').click();
    await button(page, 'German (Germany)').click();
    await expect(button(page, 'Language, German (Germany)')).toBeVisible();
    await expect(page.getByText('Dovik can’t listen or speak here.')).toBeHidden();
  });

  test('reads aloud where it can’t listen', async ({ page, app }) => {
    await lack(page, 'recognizer');
    await openVoiceSettings(page, app);
    await expect(row(page, 'Offline voices')).toBeVisible();
    // With reading aloud as the one thing left, there is nothing to switch between and the tabs
    // are gone.
    await expect(page.getByRole('tab')).toHaveCount(0);
    await expect(page.getByText('Dictate with')).toBeHidden();
  });
});
