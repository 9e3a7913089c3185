import { expect, test } from 'vitest';
import { clockDate, clockText } from './clock-date';

test.each([
  ['09:03', '09:03'],
  ['00:00', '00:00'],
  ['22:30', '22:30'],
  ['7', '07:00'],
])('%s is a time of day', (text, full) => expect(clockText(clockDate(text))).toBe(full));
