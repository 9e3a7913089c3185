import { type DynamicRecord, isBoundedString } from '#/contracts/values/value-guards';
import type { Device } from './logins';
import { textIn, valueIn } from './request-body';

const isDeviceName = (value: unknown): value is string => !!value && isBoundedString(value, 80);

/** The phone as it names itself when it signs in. */
export function deviceOf(body: DynamicRecord): Device {
  return {
    id: textIn(body, 'deviceId'),
    name: valueIn(body, 'deviceName', isDeviceName),
    kind: 'mobile',
  };
}
