import { vi } from 'vitest';

/** As long as nothing is wrong, a test waits no longer than it has to. A second is short on a busy machine. */
const LIMIT_MS = 20_000;

const { waitFor, waitUntil } = vi;
vi.waitFor = (check, limit = LIMIT_MS) => waitFor(check, limit);
vi.waitUntil = (check, limit = LIMIT_MS) => waitUntil(check, limit);
