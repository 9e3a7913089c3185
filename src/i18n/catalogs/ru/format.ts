/*
 * Supplies the Russian patterns for joining lists and for showing file sizes.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pair pattern brings its own "и", so two items read "A и B" without the separator; with
 * {items} set to "A, B" and {last} to "C", the longer form gives "A, B и C". The size patterns add
 * the unit themselves, so {size} has to be a bare number: 5 gives "5 МБ".
 */
export const messages: Catalog = {
  'format.list.pair': '{first} и {second}',
  'format.list.last': '{items} и {last}',
  'format.list.separator': ', ',
  'format.fileSize.bytes': '{size} Б',
  'format.fileSize.kilobytes': '{size} КБ',
  'format.fileSize.megabytes': '{size} МБ',
  'format.fileSize.gigabytes': '{size} ГБ',
  'format.fileSize.terabytes': '{size} ТБ',
};
