/*
 * Patterns for joining lists and writing file sizes. Two items give "A and B"; separator, then
 * last, give "A, B, and C".
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('format', {
  'format.list.pair': '{first} and {second}',
  'format.list.last': '{items}, and {last}',
  'format.list.separator': ', ',
  'format.fileSize.bytes': '{size} B',
  'format.fileSize.kilobytes': '{size} KB',
  'format.fileSize.megabytes': '{size} MB',
  'format.fileSize.gigabytes': '{size} GB',
  'format.fileSize.terabytes': '{size} TB',
});
