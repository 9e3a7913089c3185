import type { Catalog } from '#/source-texts/catalog';
import { loadedCatalogs } from '#/source-texts/loaded-catalogs';
import { createTranslators } from '#/source-texts/translate';
import { messages as englishFormat } from './catalogs/en/format';
import { isTranslatedLocale } from './languages';

export type Format = {
  /** The language of the texts. */
  readonly locale: string;
  number(value: number, options?: Intl.NumberFormatOptions): string;
  /** A large number in short, such as 1.2K. */
  compact(value: number): string;
  /** A fraction: 0.25 becomes 25%. */
  percent(value: number, options?: Intl.NumberFormatOptions): string;
  currencyUsd(value: number, options?: Intl.NumberFormatOptions): string;
  /** Empty for an instant that is no date. */
  date(instant: Date | number, options?: Intl.DateTimeFormatOptions): string;
  /** The name of a day of the week; Sunday is 0. */
  weekday(day: number, length?: 'long' | 'short' | 'narrow'): string;
  list(items: readonly string[]): string;
  /** One behind the other; Chinese and Japanese have no blank between them. */
  sentences(...texts: readonly string[]): string;
  fileSize(bytes: number): string;
};

const KILOBYTE = 1024;
const MEGABYTE = KILOBYTE ** 2;
const GIGABYTE = KILOBYTE ** 3;
const TERABYTE = KILOBYTE ** 4;

// The engine takes far longer to make a formatter than to use one, and screens format on each draw.
const formats = new Map<string, Format>();
const numberFormatters = new Map<string, Intl.NumberFormat>();
const dateFormatters = new Map<string, Intl.DateTimeFormat>();

export function formatTranslation(locale: string): Catalog | undefined {
  return locale === 'en' ? englishFormat : loadedCatalogs(locale)?.format;
}

const translatorFor = createTranslators({
  source: englishFormat,
  translation: formatTranslation,
});

/** `formatLocale` gives numbers and dates the form of the user's region. */
export function createFormat(locale: string, formatLocale = locale): Format {
  const cacheKey = `${locale}\0${formatLocale}`;
  const known = formats.get(cacheKey);
  if (known !== undefined) return known;

  const translate = translatorFor(locale);
  const oneDecimal = (value: number) =>
    numberFormatter(formatLocale, {
      minimumFractionDigits: 1,
      maximumFractionDigits: 1,
      useGrouping: false,
    }).format(value);

  const format: Format = {
    locale,
    number: (value, options) => numberFormatter(formatLocale, options).format(value),
    compact: (value) => compactFormatter(locale).format(value),
    percent: (value, options) =>
      numberFormatter(formatLocale, { style: 'percent', ...options }).format(value),
    currencyUsd: (value, options) =>
      numberFormatter(formatLocale, { style: 'currency', currency: 'USD', ...options }).format(
        value,
      ),
    date(instant, options) {
      if (Number.isNaN(new Date(instant).getTime())) return '';
      const text = dateFormatter(formatLocale, options).format(instant);
      return locale === 'fr' ? withOrdinalFirst(text) : text;
    },
    weekday: (day, length = 'short') =>
      // 1 January 2023 was a Sunday.
      dateFormatter(formatLocale, { weekday: length, timeZone: 'UTC' }).format(
        Date.UTC(2023, 0, 1 + day),
      ),
    list(items) {
      if (typeof Intl !== 'undefined' && Intl.ListFormat !== undefined) {
        return new Intl.ListFormat(locale, { style: 'long', type: 'conjunction' }).format(items);
      }
      const [first = '', second = ''] = items;
      if (items.length < 2) return first;
      if (items.length === 2) return translate('format.list.pair', { first, second });
      return translate('format.list.last', {
        items: items.slice(0, -1).join(translate('format.list.separator')),
        last: items.at(-1),
      });
    },
    sentences: (...texts) => texts.join(locale === 'ja' || locale === 'zh' ? '' : ' '),
    fileSize(bytes) {
      if (bytes < KILOBYTE) return translate('format.fileSize.bytes', { size: bytes });
      if (bytes < MEGABYTE) {
        return translate('format.fileSize.kilobytes', { size: Math.round(bytes / KILOBYTE) });
      }
      if (bytes < GIGABYTE) {
        return translate('format.fileSize.megabytes', { size: oneDecimal(bytes / MEGABYTE) });
      }
      if (bytes < TERABYTE) {
        return translate('format.fileSize.gigabytes', { size: oneDecimal(bytes / GIGABYTE) });
      }
      return translate('format.fileSize.terabytes', { size: oneDecimal(bytes / TERABYTE) });
    },
  };
  if (isTranslatedLocale(locale)) formats.set(cacheKey, format);
  return format;
}

function numberFormatter(
  locale: string,
  options: Intl.NumberFormatOptions = {},
): Intl.NumberFormat {
  const cacheKey = `${locale}\0${JSON.stringify(options)}`;
  let formatter = numberFormatters.get(cacheKey);
  if (formatter === undefined) {
    formatter = new Intl.NumberFormat(locale, options);
    numberFormatters.set(cacheKey, formatter);
  }
  return formatter;
}

function compactFormatter(locale: string): Intl.NumberFormat {
  try {
    return numberFormatter(locale, { notation: 'compact', maximumFractionDigits: 1 });
  } catch {
    // Some engines have no short forms: a whole number is the next best.
    return numberFormatter(locale, { maximumFractionDigits: 0 });
  }
}

function dateFormatter(
  locale: string,
  options: Intl.DateTimeFormatOptions = {},
): Intl.DateTimeFormat {
  // A formatter keeps the time zone of the phone that it was made in.
  const offset = new Date().getTimezoneOffset();
  const cacheKey = `${locale}\0${offset}\0${JSON.stringify(options)}`;
  let formatter = dateFormatters.get(cacheKey);
  if (formatter === undefined) {
    formatter = createDateFormatter(locale, withUsualHour(locale, options));
    dateFormatters.set(cacheKey, formatter);
  }
  return formatter;
}

/** The first of a month in French, which engines write as "1 mai". No unit has as many letters as a month. */
const withOrdinalFirst = (text: string): string => text.replace(/\b1(?=\s\p{L}{3})/u, '1er');

/** A browser takes "numeric" at its word and writes 6:05 also where people, and phones, write 06:05. */
function withUsualHour(
  locale: string,
  options: Intl.DateTimeFormatOptions,
): Intl.DateTimeFormatOptions {
  if (options.hour !== 'numeric') return options;
  const earlyMorning = new Date(2001, 0, 1, 6, 5);
  const usual = new Intl.DateTimeFormat(locale, { timeStyle: 'short' }).format(earlyMorning);
  return usual.includes('06') ? { ...options, hour: '2-digit' } : options;
}

function createDateFormatter(
  locale: string,
  options: Intl.DateTimeFormatOptions,
): Intl.DateTimeFormat {
  try {
    return new Intl.DateTimeFormat(locale, options);
  } catch {
    // A server may name a time zone that this phone does not know.
    return new Intl.DateTimeFormat(locale, { ...options, timeZone: undefined });
  }
}
