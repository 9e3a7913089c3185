/**
 * Names the capability and the one route for sending webhook tests.
 */
export const WEBHOOK_TESTS_CAPABILITY = 'webhook-tests-v1';

export const WEBHOOK_TESTS_ROUTES = { send: '/v1/admin/webhook-tests/send' } as const;
