/*
 * Pins how an address is shortened for display: scheme, query, fragment and closing slash go, port
 * and path stay, other text is kept.
 */
import { expect, test } from 'vitest';
import { shownAddress } from './use-browser-tab-commands';

test.each([
  ['https://trains.example/', 'trains.example'],
  ['https://trains.example:8080/hamburg/', 'trains.example:8080/hamburg'],
  ['https://trains.example/sign-in?token=secret#top', 'trains.example/sign-in'],
  ['about:blank', 'blank'],
  ['not an address', 'not an address'],
])('%s is shown as %s', (url, shown) => {
  expect(shownAddress({ url })).toBe(shown);
});
