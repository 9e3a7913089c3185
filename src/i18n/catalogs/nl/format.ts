/*
 * Dutch patterns for joining the items of a list and for writing a file size with its unit.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Names in braces are slots for values, so they stay untranslated. The separator carries its own
 * trailing space: "a", "b" and "c" join as "a, b en c", with no comma before "en".
 */
export const messages: Catalog = {
  'format.list.pair': '{first} en {second}',
  'format.list.last': '{items} en {last}',
  'format.list.separator': ', ',
  'format.fileSize.bytes': '{size} B',
  'format.fileSize.kilobytes': '{size} KB',
  'format.fileSize.megabytes': '{size} MB',
  'format.fileSize.gigabytes': '{size} GB',
  'format.fileSize.terabytes': '{size} TB',
};
