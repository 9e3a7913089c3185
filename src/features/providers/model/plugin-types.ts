import type { SkillCategory } from '#/contracts/marketplace/skills';
import type { MobileKey } from '#/i18n/mobile-translate';

/** One value that the user types to connect an app, such as its API key. */
export type McpFlowField = {
  id: string;
  label: MobileKey;
  hint?: MobileKey;
  placeholder?: string;
  /** The value is an address of the user's own, and takes the place of the app's `url`. */
  url?: boolean;
  optional?: boolean;
  /** The environment variable that gets the value, where the server is a program. */
  env?: string;
  /** The HTTP header that gets the value, where the server is reached by address. */
  header?: string;
  /** Stands in front of the value, such as "Bearer ". */
  prefix?: string;
};

export type McpLinkFlow = {
  kind: 'link';
  /** Says under the app's name what the sign-in is about. May hold the name of the app. */
  label: MobileKey;
};

export type McpKeyFlow = {
  kind: 'key';
  fields: readonly McpFlowField[];
  /** Explains where the values come from. */
  docsUrl?: string;
  docsLabel?: MobileKey;
};

/** How an app is signed in. "local" and "google" need the computer that the server runs on. */
export type McpFlow = { kind: 'local' } | { kind: 'google' } | McpLinkFlow | McpKeyFlow;

type ServerBase = {
  /** Its MCP server is saved under this name, and the app is found again by it: it must never change. */
  name: string;
  /** The first one decides; without any, the app needs no sign-in. */
  auth?: readonly McpFlow[];
};

export type PluginProgram = ServerBase & {
  transport: 'stdio';
  command: string;
  args: readonly string[];
  /** Apps of the same `name` share one program, and each of them is a service of it. */
  group?: { service: string };
};

export type PluginServer = PluginProgram | (ServerBase & { transport: 'http'; url: string });

export type PluginApp = { id: string; name: string; server: PluginServer };

/** An app of the marketplace. Connecting it saves an MCP server on a server. */
export type MobilePlugin = {
  /** Stands in links and in the address of the icon. */
  slug: string;
  name: string;
  tagline: MobileKey;
  description: MobileKey;
  category: SkillCategory;
  creatorName: string;
  featured: boolean;
  /** The phone connects the first one. */
  apps: readonly PluginApp[];
  websiteUrl?: string;
  privacyPolicyUrl?: string;
  termsUrl?: string;
  /** What an agent could be asked to do with the app. */
  prompts: readonly { id: string; text: MobileKey }[];
};
