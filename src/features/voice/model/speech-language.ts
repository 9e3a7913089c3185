const LETTERS = /\p{L}/gu;
const WORDS = /\p{L}+/gu;
const LATIN = /\p{Script=Latin}/gu;
const CYRILLIC = /\p{Script=Cyrillic}/gu;
/** The few letters of Latin languages that English lacks, and the marks that open a Spanish sentence. */
const SPECIAL_LETTERS = /[¿¡\u00df-\u024f\u1ea0-\u1eff]/g;

/** Scripts of one spoken language each, by the part of the letters that tells it. Chinese has no voice. */
const SCRIPTS: readonly [script: RegExp, least: number, language: string | null][] = [
  [/[\u3040-\u30ff]/g, 0.05, 'ja'],
  [/[\uac00-\ud7af\u1100-\u11ff\u3130-\u318f]/g, 0.2, 'ko'],
  [/\p{Script=Han}/gu, 0.2, null],
  [/\p{Script=Arabic}/gu, 0.2, 'ar'],
  [/\p{Script=Greek}/gu, 0.2, 'el'],
  [/\p{Script=Devanagari}/gu, 0.2, 'hi'],
];

/**
 * Frequent words, and the special letters that each language writes every day. Where two languages
 * score the same, the first one counts.
 */
const LATIN_LANGUAGES: readonly [language: string, words: string, letters: string][] = [
  ['en', 'the and is are you to of it that this with for not have was', ''],
  ['de', 'der die das und ist nicht ich sie mit ein eine auf für auch wir', 'ßäöü'],
  ['es', 'el la los las que y es en por para con una del pero está', 'ñ¿¡ü'],
  ['fr', 'le la les et est une des que pour pas avec dans vous je sur', 'çèêàùœâîô'],
  ['it', 'il che è di per una sono non con gli della anche questo come ma', 'èàù'],
  ['pt', 'o os que não é uma com para do da em você mas isso está', 'ãõçàâêô'],
  ['nl', 'de het een en is niet van dat ik je met voor zijn op ook', 'èöü'],
  ['pl', 'i w nie to się na jest że z do co jak ale tak czy', 'łąęśźżćń'],
  ['cs', 'a je se na že to v není jsem jak ale pro jsou také nebo', 'řůě'],
  ['sk', 'a je sa na že to v nie som ako ale pre sú aj alebo', 'ľĺŕôä'],
  ['sv', 'och är det att en som inte jag på med för har den till av', 'åäö'],
  ['da', 'og er det at en som ikke jeg på med for har den til af', 'æøå'],
  ['fi', 'ja on ei se että hän mutta kun tämä ovat myös voi olla mitä niin', 'äö'],
  ['et', 'ja on ei see et aga kui ka või mis oma nii siis olla seda', 'õäöü'],
  ['hu', 'a az és hogy nem egy is van meg de ez csak már mint ha', 'őűöü'],
  ['ro', 'și este nu în la cu pe care un o să pentru mai sunt din', 'șțăâî'],
  ['tr', 've bir bu da de için ile çok ama ne değil var gibi daha olan', 'ğışçöü'],
  ['id', 'dan yang di ini itu dengan untuk tidak ada dari saya akan juga anda bisa', ''],
  ['hr', 'i je u da se na su za ne od što ali kao biti ili', 'đć'],
  ['sl', 'in je da se na v za ne so pa kot tudi ali bi lahko', ''],
  ['lt', 'ir yra kad ne su į iš bet kaip tai jis ji buvo dar arba', 'ėįųūąę'],
  ['lv', 'un ir ka ne ar uz par bet kā tas no vai arī jūs es', 'āēīūļņķģ'],
  [
    'vi',
    'và là của có không được cho này với một các những trong bạn đã',
    'ơưăđạảấầẩẫậắằẳẵặẹẻẽếềểễệỉịọỏốồổỗộớờởỡợụủứừửữựỳỵỷỹâêôàèùãõ',
  ],
];

const LETTER_SCORE = 2;
const LEAST_SCORE = 2;

/** The languages that each word or letter speaks for. */
function languagesBy(signs: (words: string, letters: string) => string[]) {
  const languages = new Map<string, string[]>();
  for (const [language, words, letters] of LATIN_LANGUAGES) {
    for (const sign of signs(words, letters)) {
      languages.set(sign, [...(languages.get(sign) ?? []), language]);
    }
  }
  return languages;
}

const LANGUAGES_BY_WORD = languagesBy((words) => words.split(' '));
const LANGUAGES_BY_LETTER = languagesBy((_, letters) => [...letters]);

const countOf = (text: string, sign: RegExp) => text.match(sign)?.length ?? 0;

function cyrillicLanguage(text: string): string {
  if (/[іїєґ]/.test(text)) return 'uk';
  return /[ыэё]/.test(text) || !text.includes('ъ') ? 'ru' : 'bg';
}

function latinLanguage(text: string): string | null {
  const scores = new Map(LATIN_LANGUAGES.map(([language]) => [language, 0]));
  const add = (languages: readonly string[] = [], score: number) => {
    for (const language of languages) scores.set(language, (scores.get(language) ?? 0) + score);
  };
  for (const word of text.match(WORDS) ?? []) add(LANGUAGES_BY_WORD.get(word), 1);
  for (const letter of text.match(SPECIAL_LETTERS) ?? []) {
    add(LANGUAGES_BY_LETTER.get(letter), LETTER_SCORE);
  }
  const highest = Math.max(...scores.values());
  if (highest < LEAST_SCORE) return null;
  return LATIN_LANGUAGES.find(([language]) => scores.get(language) === highest)?.[0] ?? null;
}

/**
 * The language in which the phone's own voice has to read the text: the fallback where nothing tells
 * it, null for a script that the voice can't read.
 */
export function speechLanguageOf(text: string, fallback: string): string | null {
  const letters = countOf(text, LETTERS);
  if (letters === 0) return fallback;
  const shareOf = (sign: RegExp) => countOf(text, sign) / letters;
  for (const [script, least, language] of SCRIPTS) {
    if (shareOf(script) > least) return language;
  }
  const lowerCased = text.toLowerCase();
  if (shareOf(CYRILLIC) > 0.2) return cyrillicLanguage(lowerCased);
  return shareOf(LATIN) < 0.5 ? null : (latinLanguage(lowerCased) ?? fallback);
}
