import { AGENT_CONTENT_EXAMPLES } from './agent-content-examples';
import { AGENT_EXAMPLES } from './agent-examples';
import { AUTOMATION_EXAMPLES } from './automation-examples';
import { BROWSER_EXAMPLES } from './browser-examples';
import { CHANNEL_EXAMPLES } from './channel-examples';
import { CONNECTOR_EXAMPLES } from './connector-examples';
import { HOST_EXAMPLES } from './host-examples';
import { HOST_SETTINGS_EXAMPLES } from './host-settings-examples';
import { PROVIDER_EXAMPLES } from './provider-examples';
import type { RouteExample } from './route-example';
import { THREAD_EXAMPLES } from './thread-examples';

/** An example for each route that has a codec of its own, the same for phones and hosts. */
export const ROUTE_EXAMPLES: readonly RouteExample[] = [
  ...AGENT_EXAMPLES,
  ...AGENT_CONTENT_EXAMPLES,
  ...THREAD_EXAMPLES,
  ...CHANNEL_EXAMPLES,
  ...AUTOMATION_EXAMPLES,
  ...BROWSER_EXAMPLES,
  ...PROVIDER_EXAMPLES,
  ...HOST_EXAMPLES,
  ...HOST_SETTINGS_EXAMPLES,
  ...CONNECTOR_EXAMPLES,
];
