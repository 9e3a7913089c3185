/**
 * Stands in the bundle that the browser flows use where the account service's origin belongs: each
 * flow has its own development platform, and the server that hands out the bundle fills in its origin.
 */
export const FLOW_ACCOUNT_ORIGIN = 'https://account.flow.invalid';
