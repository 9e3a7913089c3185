/*
 * Runs short texts through the language guess, from the script of the letters down to frequent
 * words and special letters. The fallback is "xx", which no language in the tables has, so that
 * result means nothing was recognised.
 */
import { expect, test } from 'vitest';
import { speechLanguageOf } from './speech-language';

// "la" gives Spanish, French and Romanian one point each, below the two needed. "la casa es" gives
// Spanish two. Digits are left out of the share, so "das ist es" counts as wholly Latin.
test.each([
  ['no letters', '12:30 – 14:00', 'xx'],
  ['one word is not enough', 'the', 'xx'],
  ['a word of three languages', 'la', 'xx'],
  ['two words', 'la casa es', 'es'],
  ['German', 'das ist gut', 'de'],
  ['a few letters among digits', '1200 × 34 = 40800, das ist es', 'de'],
  ['one letter in ten is Hiragana', '漢字漢字漢字漢字漢の', 'ja'],
  ['Chinese has no voice', '我修改了文件。', null],
  ['nor has Thai', 'สวัสดี', null],
  ['Korean', '파일을 변경했습니다.', 'ko'],
  ['Arabic', 'لقد غيرت الملف', 'ar'],
  ['Greek', 'Άλλαξα το αρχείο', 'el'],
  ['Hindi', 'मैंने फ़ाइल बदल दी है', 'hi'],
  ['Russian', 'Все тесты прошли, ошибок нет, файлы на месте', 'ru'],
  ['Bulgarian', 'Промених съдържанието', 'bg'],
  ['Ukrainian', 'Я змінив файл', 'uk'],
  // Their letters are German and French ones, too.
  ['Finnish', 'Muutin tiedostoa ja kaikki testit menevät läpi.', 'fi'],
  ['Swedish', 'Jag har ändrat filen och alla tester går igenom.', 'sv'],
  ['Turkish', 'Dosyayı değiştirdim ve bütün testler geçiyor.', 'tr'],
  ['Italian', 'È più veloce, e non è un errore.', 'it'],
  ['Vietnamese', 'Tôi đã sửa tệp và các bài kiểm tra đều đạt.', 'vi'],
])('%s', (_, text, language) => {
  expect(speechLanguageOf(text, 'xx')).toBe(language);
});
