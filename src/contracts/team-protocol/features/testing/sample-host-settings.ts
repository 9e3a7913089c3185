/*
 * Pairs the host's settings routes, from time zone and spending to push registration, storage and
 * the vault, with example inputs and answers. Settings that are sent and returned are kept as one
 * fragment, and the answer adds the computed fields to it. The two vault versions have the same
 * five operations, so a helper builds their rows, and its result is spread into the exported
 * table.
 */
import { HOST_TIMEZONE_ROUTES } from '../hosts/host-timezone-v1';
import { HOSTED_SITES_ROUTES } from '../hosts/hosted-sites-v1';
import { LIVE_ACTIVITY_PUSH_ROUTES } from '../hosts/live-activity-push-v1';
import { MACHINE_RESOURCES_ROUTES } from '../hosts/machine-resources-v1';
import { ANDROID_PUSH_NOTIFICATIONS_ROUTES } from '../hosts/push-notifications-android-v1';
import { PUSH_NOTIFICATIONS_ROUTES } from '../hosts/push-notifications-v1';
import { QUIET_HOURS_ROUTES } from '../hosts/quiet-hours-v1';
import { SPEND_CAP_ROUTES } from '../hosts/spend-cap-v1';
import { STORAGE_ROUTES } from '../hosts/storage-routes';
import { VAULT_IMPORT_ROUTES } from '../hosts/vault-import-v1';
import { VAULT_ROUTES } from '../hosts/vault-v1';
import { VAULT_V2_ROUTES } from '../hosts/vault-v2';
import type { RouteExample } from './sample-route';

const at = '2026-03-01T08:00:00.000Z';

/**
 * A null timezone goes with a filled systemTimezone, and the update row sends null as well, so the
 * unset choice is shown both ways.
 */
const timezone = { timezone: null, systemTimezone: 'Europe/Zurich' };
const site = {
  id: 'site-1',
  hostname: 'tour.vosel-sites.example',
  url: 'https://tour.vosel-sites.example',
  title: 'Tour',
  description: '',
  framework: 'astro',
  status: 'active',
  fileCount: 12,
  size: 48_213,
  expiresAt: null,
  updatedAt: at,
  serverId: 'host-1',
};

const alerts = { diskPercent: 90, memoryPercent: 90, cpuPercent: 95, responsibleMemberId: null };
const spendCap = { capCents: 5000, warnAtPercent: 80, hardStop: true };
/**
 * The numbers agree: 80 percent of the 5000 cent cap is 4000, and 1250 spent is below that, so
 * state is 'normal'. The single agent accounts for the full 1250.
 */
const spending = {
  ...spendCap,
  spentCents: 1250,
  monthStart: '2026-03-01',
  state: 'normal',
  agents: [{ agentId: 'mira', name: 'Mira', spentCents: 1250 }],
  notCounted: ['Codex'],
};
/**
 * The start is later than the end, so the window runs over midnight, from 22:00 to 07:00 the next
 * morning. Code that expects start before end would mishandle this example.
 */
const quietHours = { enabled: true, start: '22:00', end: '07:00', days: [0, 6] };
const quiet = { ...quietHours, active: false, timezone: 'Europe/Zurich' };

const away = { locale: 'en', away: true };
const secret = { secret: 'k'.repeat(43) };
const device = { serverId: 'host-1', token: '0f'.repeat(32), environment: 'production' };
/**
 * Shared by both push registrations. The Live Activity row takes just secret and away from the
 * parts, without level, preview or sound.
 */
const notifications = {
  ...secret,
  ...away,
  level: 'needs-me',
  mutedUntil: null,
  preview: true,
  sound: 'warm',
};

const storage = {
  scope: 'agent',
  agentId: 'mira',
  conversationId: null,
  scannedAt: at,
  freeBytes: null,
  breakdown: [{ category: 'runtimes', bytes: 2048, removable: false }],
  agents: [{ agentId: 'mira', bytes: 1024, fileCount: 2, conversationCount: 1 }],
  conversations: [],
  files: [],
  truncated: false,
};

/**
 * Has no password field. The listed item adds hasPassword instead, so a list tells that a password
 * exists, and its value appears just in the answer to reveal.
 */
const login = { kind: 'login', website: 'https://shop.example', username: 'kim', notes: '' };
const card = {
  kind: 'card',
  label: 'Travel',
  nameOnCard: 'Kim Doe',
  expMonth: 12,
  expYear: 2030,
  billingContactId: null,
  fillSites: ['shop.example'],
};
const apiKey = { kind: 'apiKey', name: 'SEARCH_KEY', notes: '' };
const logins = {
  status: 'ready',
  items: [{ id: 'item-1', ...login, hasPassword: true, addedBy: 'Kim' }],
};
const keys = { status: 'ready', items: [{ id: 'item-2', ...apiKey, hasKey: true }] };

/**
 * Builds five rows for one vault version. List, save and delete share the state passed in, so a
 * change answers with the whole vault list; reset answers with an empty one. The routes type
 * demands each key of VAULT_ROUTES, so a second version that lacks one fails to compile. The item
 * id in delete and reveal is fixed, so it does not follow the state or input given.
 */
const vaultExamples = (
  routes: Readonly<Record<keyof typeof VAULT_ROUTES, string>>,
  input: unknown,
  field: string,
  state: unknown,
): RouteExample[] => [
  [routes.list, {}, state],
  [routes.save, input, state],
  [routes.delete, { id: 'item-1' }, state],
  [routes.reveal, { id: 'item-1', field }, { value: 'hunter2' }],
  [routes.reset, {}, { status: 'ready', items: [] }],
];

/**
 * The two vault calls show both forms of a save: id null for the card, and the existing 'item-2'
 * for the key. The repeat calls give tokens of a fixed length, 64 characters for the device and 32
 * for Android.
 */
export const HOST_SETTINGS_EXAMPLES: readonly RouteExample[] = [
  [HOST_TIMEZONE_ROUTES.settings, {}, timezone],
  [HOST_TIMEZONE_ROUTES.update, { timezone: null }, timezone],
  [HOSTED_SITES_ROUTES.list, {}, { sites: [site], limit: 5, used: 1 }],
  [HOSTED_SITES_ROUTES.remove, { siteId: 'site-1' }, {}],
  [
    MACHINE_RESOURCES_ROUTES.metrics,
    {},
    {
      diskUsedBytes: 2048,
      diskFreeBytes: null,
      diskTotalBytes: 4096,
      memoryAvailableBytes: 1024,
      memoryTotalBytes: 2048,
      cpuPercent: 12,
      cpuMillicores: 4000,
      checkedAt: at,
    },
  ],
  [MACHINE_RESOURCES_ROUTES.alerts, {}, alerts],
  [MACHINE_RESOURCES_ROUTES.updateAlerts, alerts, alerts],
  [SPEND_CAP_ROUTES.settings, {}, spending],
  [SPEND_CAP_ROUTES.update, spendCap, spending],
  [QUIET_HOURS_ROUTES.settings, {}, quiet],
  [QUIET_HOURS_ROUTES.update, quietHours, quiet],

  [
    PUSH_NOTIFICATIONS_ROUTES.register,
    { ...device, ...notifications, liveActivityStartedAt: null },
    {},
  ],
  [PUSH_NOTIFICATIONS_ROUTES.remove, {}, {}],
  [
    ANDROID_PUSH_NOTIFICATIONS_ROUTES.register,
    { serverId: 'host-1', token: 'fcm:'.repeat(8), ...notifications },
    {},
  ],
  [ANDROID_PUSH_NOTIFICATIONS_ROUTES.remove, {}, {}],
  [
    LIVE_ACTIVITY_PUSH_ROUTES.register,
    { ...device, ...secret, ...away, photos: [{ agentId: 'mira', file: 'avatar-mira.png' }] },
    {},
  ],
  [LIVE_ACTIVITY_PUSH_ROUTES.remove, {}, {}],

  [STORAGE_ROUTES.usage, { scope: 'agent', agentId: 'mira', force: true }, storage],
  [STORAGE_ROUTES.deleteFile, { fileId: 'file-1' }, {}],
  [STORAGE_ROUTES.clear, { category: 'caches' }, {}],

  ...vaultExamples(
    VAULT_ROUTES,
    { ...card, id: null, number: '4111111111111111', securityCode: null },
    'password',
    logins,
  ),
  ...vaultExamples(VAULT_V2_ROUTES, { ...apiKey, id: 'item-2', key: 'sk-example' }, 'key', keys),
  [VAULT_IMPORT_ROUTES.import, { csv: 'url,username,password' }, { imported: 3, skipped: 1 }],
];
