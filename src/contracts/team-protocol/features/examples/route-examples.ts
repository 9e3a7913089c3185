import { AGENT_EXAMPLES } from './agent-examples';
import { CONNECTOR_EXAMPLES } from './connector-examples';
import { HOST_EXAMPLES } from './host-examples';
import { PROVIDER_EXAMPLES } from './provider-examples';
import type { RouteExample } from './route-example';

/** An example for each route of the optional features; the tests of phone and host share them. */
export const ROUTE_EXAMPLES: readonly RouteExample[] = [
  ...AGENT_EXAMPLES,
  ...PROVIDER_EXAMPLES,
  ...HOST_EXAMPLES,
  ...CONNECTOR_EXAMPLES,
];
