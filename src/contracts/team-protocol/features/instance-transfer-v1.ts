export const INSTANCE_TRANSFER_CAPABILITY = 'instance-transfer-v1';

export const INSTANCE_TRANSFER_ROUTES = {
  summary: '/v1/instance-transfer/summary',
  export: '/v1/instance-transfer/export',
  stage: '/v1/instance-transfer/stage',
  apply: '/v1/instance-transfer/apply',
  discard: '/v1/instance-transfer/discard',
} as const;

/** The largest archive that the phone gets from a host or sends to one. */
export const INSTANCE_TRANSFER_REMOTE_BYTES = 100 * 1024 * 1024;
