/*
 * Pairs the routes for host identity, updates, memory limit, secret requests and online uploads
 * with example inputs and answers. Host and member update routes share one status object, so both
 * show the same fields.
 */
import { AGENT_MEMORY_LIMIT_ROUTES } from '../agents/agent-memory-limit-v1';
import { BROWSER_SECRET_VAULT_ROUTES } from '../browser/browser-secret-vault-v1';
import { ONLINE_UPLOADS_ROUTES } from '../conversation/online-uploads-v1';
import { FOCUS_USE_ROUTES } from '../hosts/focus-use-v1';
import { HOST_ADMIN_ROUTES } from '../hosts/host-admin-v1';
import { HOST_KEY_ROTATION_ROUTES } from '../hosts/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_ROUTES } from '../hosts/host-member-update-v1';
import { HOST_RELEASE_ROUTES } from '../hosts/host-release-v1';
import { HOST_UPDATE_ROUTES } from '../hosts/host-update-v1';
import type { RouteExample } from './sample-route';

/**
 * The limit 256 is one of the listed choices; keep it so when editing either.
 */
const memoryLimit = { limit: 256, choices: [64, 128, 256, 512] };

/**
 * Shows a restart that waits for an agent turn. The check row spreads this and sets restart to
 * null, which makes a copy and leaves the shared object as it is.
 */
const update = {
  phase: 'ready',
  currentVersion: '2.4.0',
  availableVersion: '2.5.0',
  progress: null,
  errorCode: null,
  remoteUpdates: 'allowed',
  autoDownload: true,
  autoInstall: false,
  restart: { requestedBy: 'Mira', mode: 'when-idle', waitingFor: ['agent-turn'] },
};
const release = { phase: 'available', method: 'container', latestVersion: '2.5.0' };

/**
 * Used whole to abort an upload and spread into the finalize input, so both address the same file.
 */
const file = { fileId: '0123456789abcdef0123456789abcdef' };

/**
 * Begin and finalize state the same plain size, 20 * 1024 * 1024 = 20,971,520 bytes, while
 * ciphertextBytes is 80 larger, so the two sizes must not be mixed up. The double quotes inside
 * the etag string belong to the value, as in an HTTP ETag header.
 */
export const HOST_EXAMPLES: readonly RouteExample[] = [
  [
    HOST_ADMIN_ROUTES.identity,
    { serverName: 'Studio', logo: { mimeType: 'image/jpeg', data: '/9j/4AAQ' } },
    {},
  ],
  [HOST_KEY_ROTATION_ROUTES.rotate, {}, { publicKey: '-----BEGIN PUBLIC KEY-----' }],
  [AGENT_MEMORY_LIMIT_ROUTES.settings, {}, memoryLimit],
  [AGENT_MEMORY_LIMIT_ROUTES.update, { limit: 256 }, memoryLimit],

  [HOST_UPDATE_ROUTES.status, {}, update],
  [HOST_UPDATE_ROUTES.check, {}, { ...update, restart: null }],
  [HOST_UPDATE_ROUTES.start, { mode: 'now' }, update],
  [HOST_UPDATE_ROUTES.cancel, {}, update],
  [HOST_UPDATE_ROUTES.settings, { autoDownload: true, autoInstall: false }, update],
  [HOST_MEMBER_UPDATE_ROUTES.status, {}, update],
  [HOST_MEMBER_UPDATE_ROUTES.check, {}, update],
  [HOST_MEMBER_UPDATE_ROUTES.start, { mode: 'when-idle' }, update],
  [HOST_RELEASE_ROUTES.status, {}, release],
  [HOST_RELEASE_ROUTES.check, {}, release],

  [FOCUS_USE_ROUTES.ping, {}, {}],
  [
    BROWSER_SECRET_VAULT_ROUTES.respond,
    { requestId: 7, agentId: 'mira', decision: 'submit', secret: 'hunter2' },
    {},
  ],
  // The upload checks the answers of the first two itself.
  [ONLINE_UPLOADS_ROUTES.begin, { sizeBytes: 20_971_520 }, {}],
  [
    ONLINE_UPLOADS_ROUTES.finalize,
    {
      ...file,
      name: 'tour.mp4',
      mimeType: 'video/mp4',
      sizeBytes: 20_971_520,
      ciphertextBytes: 20_971_600,
      ciphertextSha256: '9f86d081884c7d659a2feaa0c55ad015',
      parts: [{ partNumber: 1, etag: '"5d41402a"' }],
    },
    {},
  ],
  [ONLINE_UPLOADS_ROUTES.abort, file, {}],
];
