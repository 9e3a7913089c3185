/*
 * Reads and changes a server's spend cap and quiet hours through a request function that the
 * caller supplies. An update is validated first and then copied field by field into a fresh body.
 * Reads and updates of one setting share a decoder, so both give the same kind of snapshot or fail
 * with the same text.
 */
import {
  decodeQuietHoursSnapshot,
  QUIET_HOURS_ROUTES,
  type QuietHoursSettings,
  type QuietHoursSnapshot,
  validQuietHoursSettings,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import {
  decodeSpendCapSnapshot,
  SPEND_CAP_ROUTES,
  type SpendCapSettings,
  type SpendCapSnapshot,
  validSpendCapSettings,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { textError } from '#/i18n/text-error';
import type { OneHostRequest } from '../model/servers/use-host-request';

// What the agents of a server may spend, and when they have to be quiet.

function readable<Snapshot>(decode: (answer: unknown) => Snapshot | null): Decoder<Snapshot> {
  // The contract decoders report a bad answer as null. Throwing here turns { capCents: 'much' }
  // into a rejected request, so callers never have to handle a null snapshot.
  return (answer) => {
    const snapshot = decode(answer);
    if (snapshot === null) throw textError('mobile.appPage.malformedAnswer');
    return snapshot;
  };
}

const spendCap = readable(decodeSpendCapSnapshot);
const quietHours = readable(decodeQuietHoursSnapshot);

export const readSpendCap = (request: OneHostRequest): Promise<SpendCapSnapshot> =>
  request('POST', SPEND_CAP_ROUTES.settings, spendCap, {});

export async function updateSpendCap(
  request: OneHostRequest,
  settings: SpendCapSettings,
): Promise<SpendCapSnapshot> {
  if (!validSpendCapSettings(settings)) throw textError('mobile.appPage.spendCap.invalid');
  // Picked by name because the types let a wider object through: a settings object that also
  // carries spentCents would otherwise send it along.
  const { capCents, warnAtPercent, hardStop } = settings;
  const body = { capCents, warnAtPercent, hardStop };
  return request('POST', SPEND_CAP_ROUTES.update, spendCap, body);
}

export const readQuietHours = (request: OneHostRequest): Promise<QuietHoursSnapshot> =>
  request('POST', QUIET_HOURS_ROUTES.settings, quietHours, {});

export async function updateQuietHours(
  request: OneHostRequest,
  settings: QuietHoursSettings,
): Promise<QuietHoursSnapshot> {
  if (!validQuietHoursSettings(settings)) throw textError('mobile.appPage.quietHours.invalid');
  const { enabled, start, end, days } = settings;
  // The days are copied, so the body shares no array with the caller's settings.
  const body = { enabled, start, end, days: [...days] };
  return request('POST', QUIET_HOURS_ROUTES.update, quietHours, body);
}
