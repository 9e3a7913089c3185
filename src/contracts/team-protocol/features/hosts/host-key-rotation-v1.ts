/*
 * Describes the admin call that rotates a host's key: the request is empty, and the answer carries
 * a public key.
 */
import { copyDecoder } from '../../../values/decoder-helpers';
import { nonEmptyTextUpTo, recordGuard } from '../../../values/record-guard';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

export const HOST_KEY_ROTATION_CAPABILITY = 'host-key-rotation-v1';

export const HOST_KEY_ROTATION_ROUTES = { rotate: '/v1/admin/host/key/rotate' } as const;

/** In PEM form. */
export type RotatedHostKey = { publicKey: string };

/**
 * A key that is empty or longer than 10,000 characters is refused with this same message.
 */
export const decodeRotatedHostKey = copyDecoder(
  recordGuard<RotatedHostKey>({ publicKey: nonEmptyTextUpTo(10_000) }),
  'Invalid server key.',
);

export const HOST_KEY_ROTATION_CODECS: RouteCodecs = new Map([
  [HOST_KEY_ROTATION_ROUTES.rotate, adminRoute(empty, decodeRotatedHostKey)],
]);
