/*
 * Drives the registration through a posting function that notes the last part of each route with
 * its server and can fail once on demand, so that the tests compare plain lists of what was sent,
 * in order.
 */
import { expect, test } from 'vitest';
import {
  createActivityRegistration,
  type LiveActivityRegistration,
} from './live-activity-registration';

const body = (serverId: string, away = false): LiveActivityRegistration => ({
  serverId,
  token: 'ab',
  environment: 'production',
  secret: 's',
  locale: 'en',
  away,
  photos: [],
});

function scripted() {
  const sent: string[] = [];
  let failures = 0;
  const registration = createActivityRegistration(async (route, _, serverId) => {
    sent.push(`${route.split('/').at(-1)} ${serverId}`);
    // Counts down on each post: failNext sets 1, the next post makes it 0 and throws, the one
    // after makes it -1 and passes.
    failures -= 1;
    if (failures >= 0) throw new Error('Lost.');
  });
  const tell = (each: LiveActivityRegistration, isCurrent = true) => {
    registration.keepTo(each.serverId, true);
    return registration.tell(each, () => isCurrent);
  };
  const failNext = () => {
    failures = 1;
  };
  return { sent, registration, tell, failNext };
}

test('one server at a time hears each thing once', async () => {
  const { sent, registration, tell, failNext } = scripted();
  await tell(body('a'));
  await tell(body('a'));
  await tell(body('a', true), false);
  expect(sent).toEqual(['registration a']);
  registration.keepTo('a', false);
  await tell(body('a'));
  failNext();
  await tell(body('a', true));
  await tell(body('a', true));
  // Four: the first, one after the server was away, the one that failed, and its repeat, since a
  // failure leaves the key empty.
  expect(sent.splice(0)).toEqual(Array(4).fill('registration a'));
  await tell(body('b'));
  expect(sent).toEqual(['remove a', 'registration b']);
});

test('whoever leaves takes back what was told, and drops what still waits', async () => {
  const { sent, registration, tell } = scripted();
  await tell(body('a'));
  // Not awaited, so that leave sets its flag before this queued step looks at it.
  void tell(body('a', true));
  await registration.leave();
  expect(sent.splice(0)).toEqual(['registration a', 'remove a']);
  registration.stay();
  await tell(body('a'));
  expect(sent).toEqual(['registration a']);
});
