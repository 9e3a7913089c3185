/*
 * Checks showHiddenSigns from both sides: signs that can't be seen come out as code points, and
 * the same kinds of sign stay where their neighbours give them an effect.
 */
import { expect, test } from 'vitest';
import { showHiddenSigns } from './hidden-signs';

test.each([
  ['turns what follows', 'echo \u202Egnp.x', 'echo U+202Egnp.x'],
  ['holds a direction', 'rm \u2066a\u2069', 'rm U+2066aU+2069'],
  ['has no width', 'exam\u200Bple.com/\u2060\uFEFF', 'examU+200Bple.com/U+2060U+FEFF'],
  ['joins nothing', 'exam\u200Cple.com\u200D', 'examU+200Cple.comU+200D'],
  ['writes over the line', 'rm -r /\rls \u001B[8m', 'rm -r /U+000Dls U+001B[8m'],
  ['breaks a line that is none', 'ls\u2028rm', 'lsU+2028rm'],
  ['is blank in a font', 'a\u3164b', 'aU+3164b'],
  ['carries letters behind a flag', '🏴\u{E0072}\u{E007F}', '🏴U+E0072U+E007F'],
  ['carries hidden letters', 'ls 👍\u{E0072}\uFE0F', 'ls 👍U+E0072U+FE0F'],
])('a sign that %s is written out', (_, text, shown) => {
  expect(showHiddenSigns(text)).toBe(shown);
});

// Some of these hold joiners, selectors or tag letters too. They stay because of what stands
// beside them: a Han sign before the selector, Persian letters around the joiner, a whole known
// flag around the tag letters.
test.each([
  ['lines and tabs', 'a \\\n\tb'],
  ['emoji', '❤️ 1️⃣ 👩🏽‍💻 👨‍👩‍👧 ☁️'],
  ['the flag of Wales', '🏴\u{E0067}\u{E0062}\u{E0077}\u{E006C}\u{E0073}\u{E007F}'],
  ['Persian', 'فایل‌های من'],
  ['Hindi', 'क्‍ष'],
  ['a rare Han sign', '葛\u{E0100}城'],
  ['Hebrew and Arabic', 'קבצים ملفات'],
])('%s stay as they are written', (_, text) => {
  expect(showHiddenSigns(text)).toBe(text);
});
