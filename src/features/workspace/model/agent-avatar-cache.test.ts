/*
 * Tests the photo cache on files: what is found by version, what is refused, how ids become
 * folders and which photos are deleted first. The cache is deleted after each test, so that no
 * photo reaches the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bytesToBase64 } from '#/contracts/values/base64';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import {
  agentAvatarDataUrl,
  deleteAgentAvatars,
  deleteServerAvatars,
  saveAgentAvatar,
  savedAgentAvatar,
} from './agent-avatar-cache';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});

afterEach(() => {
  vi.useRealTimers();
  deleteAgentAvatars();
});

const MB = 1024 * 1024;
const PNG = 'data:image/png;base64,AQID';
const WEBP = 'data:image/webp;base64,BAUG';
const photo = (version: string) => `https://host.example/v1/agents/a1/avatar?v=${version}`;

const folderOf = (serverId: string, agentId: string) =>
  folderAddress(files.cache, 'agent-avatars-v1', serverId, agentId);

test('a photo is kept until its version changes', async () => {
  saveAgentAvatar('s1', 'a1', photo('2'), WEBP);
  const address = saveAgentAvatar('s1', 'a1', photo('3'), PNG);
  expect(address).toBe(fileAddress(folderOf('s1', 'a1'), '3.png'));
  // Version 2 had another extension, and went all the same: a save deletes every other file in the
  // agent's folder.
  expect(files.list(folderOf('s1', 'a1'))).toHaveLength(1);
  expect(savedAgentAvatar('s1', 'a1', photo('3'))).toBe(address);
  expect(savedAgentAvatar('s1', 'a1', photo('2'))).toBeNull();
  expect(await agentAvatarDataUrl(address)).toBe(PNG);

  deleteServerAvatars('s1');
  expect(savedAgentAvatar('s1', 'a1', photo('3'))).toBeNull();
});

// The data address itself comes back, so there is still something to draw. The first two are
// turned away before a folder is made; the third fails while it is being saved.
test.each([
  ['another type', photo('1'), 'data:image/gif;base64,AQID'],
  ['no version', photo(''), PNG],
  ['no base64', photo('1'), 'data:image/png;base64,%'],
])('a photo with %s is shown and not kept', (_, avatarUrl, dataUrl) => {
  expect(saveAgentAvatar('s1', 'a1', avatarUrl, dataUrl)).toBe(dataUrl);
  expect(savedAgentAvatar('s1', 'a1', avatarUrl)).toBeNull();
});

test('agents never share a photo, whatever their ids hold', () => {
  // `a b` and `a/b` both read as `a_b`, and the long ids share their first 64 letters, so only the
  // fingerprint tells them apart.
  const ids = ['a b', 'a_b', 'a/b', '..', '../a_b', 'x'.repeat(300), `${'x'.repeat(300)}y`];
  const saved = ids.map((id) => saveAgentAvatar('s1', id, photo('1'), PNG));
  expect(new Set(saved).size).toBe(ids.length);
  expect(saved[1]).toBe(fileAddress(folderOf('s1', 'a_b'), '1.png'));
  expect(files.list(folderAddress(files.cache, 'agent-avatars-v1', 's1'))).toHaveLength(ids.length);
});

test('the oldest photos give way once 20 MB are full', () => {
  // Four photos of 6 MB make 24 MB; without the oldest, 18 MB are left, which is below the limit.
  const large = `data:image/png;base64,${bytesToBase64(new Uint8Array(6 * MB))}`;
  const ids = ['a1', 'a2', 'a3', 'a4'];
  for (const id of ids) {
    // A second apart, so that `a1` is the oldest by modification time.
    vi.advanceTimersByTime(1000);
    saveAgentAvatar('s1', id, photo('1'), large);
  }
  const kept = ids.filter((id) => savedAgentAvatar('s1', id, photo('1')) !== null);
  expect(kept).toEqual(['a2', 'a3', 'a4']);
});
