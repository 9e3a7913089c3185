/*
 * Checks, in German, the text and buttons of a failure alert whose error carries a reference, read
 * back from the web alerts' list of open ones.
 */
import { expect, test } from 'vitest';
import { useAppLanguage } from '#/i18n/app-language';
import { loadLanguage } from '#/i18n/load-language';
import { openAlerts } from '#/platform/system-alert.web';
import { showFailureAlert } from './failure-alert';

// Copy is added only while there are fewer than three buttons: none becomes Close and copy, two
// become three, three stay.
test.each([
  ['no buttons', undefined, ['Schließen', 'Fehlercode kopieren']],
  ['two buttons', [{ text: 'a' }, { text: 'b' }], ['a', 'b', 'Fehlercode kopieren']],
  ['three buttons', [{ text: 'a' }, { text: 'b' }, { text: 'c' }], ['a', 'b', 'c']],
])('a failure alert with %s shows the reference', async (_, buttons, labels) => {
  useAppLanguage.setState({ value: 'de' });
  await loadLanguage('de');
  showFailureAlert({ reference: 'http/503' }, 'other', 'Titel', 'Satz.', buttons);
  // No case closes its alert, so the last one is the one just shown.
  const alert = openAlerts.current().at(-1);
  expect(alert?.message).toBe('Satz.\n\nCode: http/503');
  expect(alert?.buttons.map(({ text }) => text)).toEqual(labels);
});
