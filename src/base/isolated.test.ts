import { expect, test } from 'vitest';
import { isolated } from './isolated';

const [LEFT, AUTO, END, TURN] = ['\u2066', '\u2068', '\u2069', '\u202e'];

test.each([
  ['a name in Hebrew stays by itself', 'נועה', `${AUTO}נועה${END}`],
  ['what is isolated already stays as it is', `${AUTO}נועה${END} · Mira`, null],
  ['nothing ends the isolation early', `Mira${END}${TURN}`, `${AUTO}Mira${TURN}${END}`],
  ['nothing goes on behind it', `${TURN}${LEFT}Mira`, `${AUTO}${TURN}${LEFT}Mira${END}${END}`],
  ['other names need none', 'Mira', 'Mira'],
])('%s', (_, name, shown) => {
  expect(isolated(name)).toBe(shown ?? `${AUTO}${name}${END}`);
});
