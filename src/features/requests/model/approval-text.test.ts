import { expect, test } from 'vitest';
import { commandScript, shortPath } from './approval-text';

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

test.each([
  ['/Users/me/site', '~/site'],
  ['/home/me', '~'],
  ['/homework/me', '/homework/me'],
  ['/srv/home/me', '/srv/home/me'],
  ['/home/', '/home/'],
])('%s', (path, shown) => {
  expect(shortPath(path)).toBe(shown);
});
