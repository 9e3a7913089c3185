/*
 * Checks how routine results are read: the answers that arrive wrapped in a record, the input that
 * sets or clears a destination, and the list of deliveries. The decoders are expected to throw a
 * fixed message on a bad value, whereas the guards merely return false.
 */
import { expect, test } from 'vitest';
import {
  decodeRoutineResultConnectionOptions,
  decodeRoutineResultDestinationAnswer,
  isRoutineResultDeliveries,
  isSetRoutineResultDestinationInput,
} from './routine-results';

const destination = {
  connectionId: 'connection-1',
  platform: 'telegram',
  connectionName: 'Team bot',
  placeId: '-100123',
  placeName: 'Releases',
};

const option = {
  connectionId: 'connection-1',
  platform: 'slack',
  connectionName: 'Team',
  places: [{ id: 'C01', name: 'releases' }],
  placesFailed: false,
};

test('the answer about a destination is one, or null', () => {
  const error = 'Invalid routine result destination.';
  // toBe asks for the very same object: the decoder checks the destination and hands it on without
  // copying it.
  expect(decodeRoutineResultDestinationAnswer({ destination })).toBe(destination);
  expect(decodeRoutineResultDestinationAnswer({ destination: null })).toBeNull();
  // A missing member is an error, unlike the null above, which is a valid answer meaning no
  // destination.
  expect(() => decodeRoutineResultDestinationAnswer({})).toThrow(error);
  const pigeon = { ...destination, platform: 'pigeon' };
  expect(() => decodeRoutineResultDestinationAnswer({ destination: pigeon })).toThrow(error);
});

test('connections come inside a record', () => {
  expect(decodeRoutineResultConnectionOptions({ connections: [option] })).toEqual([option]);
  expect(() => decodeRoutineResultConnectionOptions([option])).toThrow(
    'Invalid routine result connections.',
  );
});

test('a destination is set by its ids, or taken away by null', () => {
  const input = { agentId: 'agent-1', routineId: 'routine-1' };
  // The full destination also carries platform and connectionName, which this input does not ask
  // for; extra members do no harm.
  expect(isSetRoutineResultDestinationInput({ ...input, destination })).toBe(true);
  expect(isSetRoutineResultDestinationInput({ ...input, destination: null })).toBe(true);
  expect(isSetRoutineResultDestinationInput(input)).toBe(false);
});

test('a delivery may still be unsent', () => {
  const delivery = {
    runId: 'run-1',
    status: 'uncertain',
    reason: 'restart',
    attempts: 2,
    destination,
    updatedAt: '2026-03-02T08:00:00.000Z',
    sentAt: null,
  };
  expect(isRoutineResultDeliveries([delivery])).toBe(true);
  // The reason must be null or one of the listed ones, so an unknown word makes the whole list
  // fail.
  expect(isRoutineResultDeliveries([{ ...delivery, reason: 'lost' }])).toBe(false);
});
