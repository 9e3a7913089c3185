/*
 * Pins down how commands, paths and permissions are worded for an approval, above all the cases
 * where shortening must not happen because it would hide something.
 */
import { expect, test } from 'vitest';
import { currentText } from '#/i18n/text-bundle';
import { commandScript, permissionLines, shortPath } from './approval-text';

// Null means that the command comes back whole. An empty script is a real result and stays empty,
// since ?? replaces no empty string.
test.each([
  ["bash -lc 'git status'", 'git status'],
  ["/bin/sh -c 'cd app\nnpm test'", 'cd app\nnpm test'],
  ['/usr/bin/zsh -c "ls -la"', 'ls -la'],
  ["sh -c ''", ''],
  ['bash -c "rm $FILES"', null],
  ["bash -c 'ls' && rm -r app", null],
  ["bash -c 'ls'\n", null],
  ["fish -c 'ls'", null],
  ["bash  -c 'ls'", null],
])('%j', (command, script) => {
  expect(commandScript(command)).toBe(script ?? command);
});

// "." and ".." are no home folders, but a name that merely starts with a dot is one.
test.each([
  ['/Users/me/site', '~/site'],
  ['/home/me', '~'],
  ['/homework/me', '/homework/me'],
  ['/srv/home/me', '/srv/home/me'],
  ['/home/', '/home/'],
  ['/home/../etc/cron.d', '/home/../etc/cron.d'],
  ['/home/./ada', '/home/./ada'],
  ['/home/.config/x', '~/x'],
])('%s', (path, shown) => {
  expect(shortPath(path)).toBe(shown);
});

test('a path shows the signs that it hides, and none of the sentence around it', () => {
  const read = ['/srv/\u202etxt.sh', '/srv/\u0646'];
  const permissions = { network: false, fileSystem: { read, write: [] } };
  const lines = permissionLines({ kind: 'permissions', permissions }, currentText().t);
  expect(lines.map((line) => line.match(/\S*srv\S*/)?.[0])).toEqual([
    '/srv/U+202Etxt.sh',
    '\u2068/srv/\u0646\u2069',
  ]);
});
