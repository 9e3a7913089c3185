/*
 * Exercises the route test and the two decoders for setting up screen sharing and for trying it
 * out. The constants hold a valid body or answer for each call. The refused answers change a
 * single member of them, so each points to one rule.
 */
import { expect, test } from 'vitest';
import {
  decodeRemoteDesktopSetupRequest,
  decodeRemoteDesktopSetupResponse,
  isRemoteDesktopSetupRoute,
} from './remote-desktop-setup';

/**
 * The query must not matter: this is still the setup call.
 */
const SETUP = '/v1/remote-screen/setup?again=1';
const TEST = '/v1/remote-screen/test';
const command = { sessionId: 's-1', action: 'status' };
/**
 * The code is text, since a number would lose the leading zero. One digit fewer, `041`, is refused
 * below.
 */
const testStatus = { active: true, mouse: false, keyboard: true, code: '0412' };
/**
 * `checkedAt` may be null, as here, but a word such as `soon` is refused.
 */
const setupStatus = {
  platform: 'linux',
  hostName: 'studio',
  username: 'ada',
  checkedAt: null,
  screenRecording: 'allowed',
  accessibility: 'not-checked',
  service: 'checking',
  displays: 'blocked',
  guiSession: 'failed',
  restartRequired: false,
  activeSessions: 0,
  message: null,
};

test('both calls are recognised by method and path', () => {
  expect(isRemoteDesktopSetupRoute('POST', SETUP)).toBe(true);
  expect(isRemoteDesktopSetupRoute('POST', TEST)).toBe(true);
  expect(isRemoteDesktopSetupRoute('GET', SETUP)).toBe(false);
  // The route must end after `test`, so a longer path beneath it isn't taken.
  expect(isRemoteDesktopSetupRoute('POST', `${TEST}/s-1`)).toBe(false);
});

test('the path decides what a body holds', () => {
  expect(decodeRemoteDesktopSetupRequest(SETUP, {})).toEqual({});
  expect(decodeRemoteDesktopSetupRequest(TEST, command)).toEqual(command);
  // Answers lose a member that isn't known, whereas a request that holds one is refused.
  expect(decodeRemoteDesktopSetupResponse(SETUP, { ...setupStatus, more: 1 })).toEqual(setupStatus);
  expect(decodeRemoteDesktopSetupResponse(TEST, { ...testStatus, more: 1 })).toEqual(testStatus);
});

// The first three bodies fail before the test command is decoded, so null on the test path gets
// the setup message.
test.each([
  [SETUP, [], 'Invalid remote desktop setup request.'],
  [SETUP, command, 'Invalid remote desktop setup request.'],
  [TEST, null, 'Invalid remote desktop setup request.'],
  [TEST, { ...command, more: 1 }, 'Invalid remote desktop test request.'],
  [TEST, { ...command, sessionId: 's_1' }, 'Invalid remote desktop test request.'],
])('%s refuses the request %j', (path, body, failure) => {
  expect(() => decodeRemoteDesktopSetupRequest(path, body)).toThrow(failure);
});

test.each([
  [TEST, { ...testStatus, code: '041' }, 'Invalid remote desktop test response.'],
  [SETUP, { ...setupStatus, checkedAt: 'soon' }, 'Invalid remote desktop setup response.'],
  [SETUP, { ...setupStatus, activeSessions: 1.5 }, 'Invalid remote desktop setup response.'],
])('%s refuses the answer %j', (path, body, failure) => {
  expect(() => decodeRemoteDesktopSetupResponse(path, body)).toThrow(failure);
});
