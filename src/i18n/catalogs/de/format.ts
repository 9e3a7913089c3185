/*
 * Holds the German patterns for joining list items and for writing file sizes, with braces marking
 * where values go.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'format.list.pair': '{first} und {second}',
  'format.list.last': '{items} und {last}',
  'format.list.separator': ', ',
  'format.fileSize.bytes': '{size} B',
  'format.fileSize.kilobytes': '{size} KB',
  'format.fileSize.megabytes': '{size} MB',
  'format.fileSize.gigabytes': '{size} GB',
  'format.fileSize.terabytes': '{size} TB',
};
