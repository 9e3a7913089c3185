/*
 * Supplies the French patterns for lists and file sizes: with "a, b" as items and "c" as last,
 * format.list.last reads "a, b et c".
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'format.list.pair': '{first} et {second}',
  'format.list.last': '{items} et {last}',
  'format.list.separator': ', ',
  'format.fileSize.bytes': '{size} o',
  'format.fileSize.kilobytes': '{size} Ko',
  'format.fileSize.megabytes': '{size} Mo',
  'format.fileSize.gigabytes': '{size} Go',
  'format.fileSize.terabytes': '{size} To',
};
