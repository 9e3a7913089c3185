import { AGENT_CONTENT_EXAMPLES } from './sample-agent-content';
import { AGENT_EXAMPLES } from './sample-agents';
import { AUTOMATION_EXAMPLES } from './sample-automation';
import { BROWSER_EXAMPLES } from './sample-browser';
import { CHANNEL_EXAMPLES } from './sample-channels';
import { CONNECTOR_EXAMPLES } from './sample-connectors';
import { HOST_SETTINGS_EXAMPLES } from './sample-host-settings';
import { HOST_EXAMPLES } from './sample-hosts';
import { PROVIDER_EXAMPLES } from './sample-providers';
import type { RouteExample } from './sample-route';
import { THREAD_EXAMPLES } from './sample-threads';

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
