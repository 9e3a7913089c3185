/*
 * Follows the current text bundle through changes of the chosen language, the phone's language and
 * the loaded texts. The store is reset before each test, but the module's own state, such as the
 * phone tag it has read, its bundles and the loaded languages, lives on from test to test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import { phoneLocale } from '#/platform/phone-locale';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadAppLanguage, saveAppLanguage, useAppLanguage } from './app-language';
import { loadLanguage } from './load-language';
import { currentLocale, currentText, textFor } from './text-bundle';

let complete = true;
// The mock reads `complete` at each call, so a test can switch it midway.
vi.mock('./complete-languages', () => ({ isComplete: () => complete }));

/**
 * Asks repeatedly, because the first request for a text only starts the import.
 */
const inLanguage = (word: string) =>
  vi.waitFor(() => expect(currentText().t('common.cancel')).toBe(word));

let phoneLanguage = 'en-GB';

beforeEach(() => {
  complete = true;
  vi.spyOn(phoneLocale, 'languages').mockImplementation(() => [phoneLanguage]);
  useAppLanguage.setState({ value: 'system', ready: true, saving: false });
});

test('a chosen language takes the place of the old one as soon as its texts are there', async () => {
  await saveAppLanguage('nl');
  expect(currentLocale()).toBe('nl');
  // The wanted language is already Dutch, but its texts are not loaded, so the bundle shown so far
  // stays.
  expect(currentText().t('common.cancel')).toBe('Cancel');
  await inLanguage('Annuleren');
  // `useSyncExternalStore` compares snapshots by identity; a new object on each call would make
  // screens draw without end.
  expect(currentText()).toBe(currentText());
  useAppLanguage.setState({ saving: true });
  expect(currentText()).toBe(currentText());
});

test("the phone's language is followed when the user comes back to the app", async () => {
  expect(currentText().locale).toBe('en');
  phoneLanguage = 'sv-SE';
  // The tag is read once and kept, so the new language goes unnoticed until the app becomes active
  // again.
  expect(currentText().format.number(1.5)).toBe('1.5');
  setAppState('background');
  setAppState('active');
  expect(currentText().locale).toBe('en');
  expect(currentText().format.number(1.5)).toBe('1,5');
  phoneLanguage = 'it';
  setAppState('background');
  setAppState('active');
  await inLanguage('Annulla');
});

test('a language that lacks texts gives way to English as a whole', async () => {
  complete = false;
  // German is loaded first, so that English can only come from `isComplete` and not from missing
  // texts.
  await loadLanguage('de');
  useAppLanguage.setState({ value: 'de' });
  expect(currentLocale()).toBe('en');
  expect(currentText().locale).toBe('en');
  expect(currentText().t('common.cancel')).toBe('Cancel');
});

test('the stored choice is read once, and only if it is one', async () => {
  useAppLanguage.setState({ ready: false });
  // Before the stored choice has been read, saving leaves the value alone.
  await saveAppLanguage('de');
  expect(useAppLanguage.getState().value).toBe('system');
  // `pt-BR` is a valid tag but not among the choices, which have only `pt`.
  await secureStore.setItemAsync(STORAGE_KEYS.appLanguage, 'pt-BR');
  await loadAppLanguage();
  expect(useAppLanguage.getState()).toMatchObject({ value: 'system', ready: true });
});

test('a choice that cannot be stored still holds, and the next one can be made', async () => {
  vi.spyOn(secureStore, 'setItemAsync').mockRejectedValue(new Error('locked'));
  // Not awaited, so that the second call arrives while this one is still saving. The state
  // therefore ends with `de`, not `fr`.
  const first = saveAppLanguage('de');
  await saveAppLanguage('fr');
  await expect(first).rejects.toThrow('locked');
  expect(useAppLanguage.getState()).toMatchObject({ value: 'de', saving: false });
});

test('a name written from right to left turns nothing around on a screen', () => {
  const { t } = textFor('en');
  // The invisible marks U+2068 and U+2069 isolate the direction of the name; a name written from
  // left to right gets none.
  expect(t('mobile.chat.approval.from', { name: 'سناء' })).toBe('Asked by \u2068سناء\u2069');
  expect(t('mobile.chat.approval.from', { name: 'Zoë' })).toBe('Asked by Zoë');
  const provider = 'ساعد';
  const refusal = t('error.provider.customEndpointKeyMissing', { provider });
  expect(refusal, 'known by its whole text').not.toContain('\u2068');
});
