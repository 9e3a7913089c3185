/**
 * Names the capability and the path for applying a transfer's chats.
 */
export const INSTANCE_TRANSFER_CHATS_CAPABILITY = 'instance-transfer-chats-v1';

export const INSTANCE_TRANSFER_CHATS_ROUTES = {
  apply: '/v1/instance-transfer/apply-chats',
} as const;
