import { utf8Size } from '#/contracts/values/json-size';

/** The longest name that phones store, in bytes. */
const NAME_BYTES = 255;

/** A name too long for the phone, or longer than `maxLength`, loses its end, not its extension. */
export function shortFileName(name: string, maxLength = Number.POSITIVE_INFINITY): string {
  const [extension = ''] = /\.[A-Za-z0-9]{1,16}$/.exec(name) ?? [];
  const characters = [...name.slice(0, name.length - extension.length)];
  let length = name.length;
  let bytes = utf8Size(name);
  while (characters.length > 0 && (length > maxLength || bytes > NAME_BYTES)) {
    const last = characters.pop() ?? '';
    length -= last.length;
    bytes -= utf8Size(last);
  }
  return characters.join('') + extension;
}
