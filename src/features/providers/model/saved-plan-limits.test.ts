/*
 * Checks that plan limits outlive a restart of the app by way of a file in the cache folder. Each
 * start loads the module afresh, so whatever it still knows must come from the file.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { PlanLimits } from '#/features/workspace/model/plan-limits';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';

const file = fileAddress(files.cache, 'plan-limits-v1.json');

/** The app as it starts anew. */
async function start() {
  // Drops the loaded modules, and with them what they hold in memory.
  vi.resetModules();
  // The fresh module has to get this test's files object; otherwise neither the spy nor the
  // written file need reach it.
  vi.doMock('#/platform/files', () => ({ files }));
  return import('./saved-plan-limits');
}

const limits = (email: string | null): PlanLimits => ({
  usage: {
    limits: [
      {
        id: 'claude',
        primary: { usedPercent: 40, windowDurationMins: 300, resetsAt: null },
        secondary: null,
      },
    ],
  },
  accounts: [
    {
      provider: 'claude',
      accounts: [{ id: 'default', label: 'Team', email, state: 'connected', message: null }],
    },
  ],
});

// The file outlives a single test, so each begins without it.
beforeEach(() => files.delete(file));

test('a reading is there in the next run, for its account alone and without addresses', async () => {
  const first = await start();
  first.savePlanLimits('https://a:1', 'studio', limits('ada@example.com'));
  // The spy is set after the first save, so it sees just the second: an equal reading isn't
  // written again.
  const write = vi.spyOn(files, 'writeText');
  first.savePlanLimits('https://a:1', 'studio', limits('ada@example.com'));
  expect(write).not.toHaveBeenCalled();

  const next = await start();
  // The email was given on saving, but comes back as null.
  expect(next.savedPlanLimits('https://a:1', 'studio')).toEqual(limits(null));
  expect(next.savedPlanLimits('https://a:2', 'studio')).toBeUndefined();
  next.deletePlanLimits();
  expect(next.savedPlanLimits('https://a:1', 'studio')).toBeUndefined();
});

test('what can’t be read of the file takes nothing else with it', async () => {
  const { usage } = limits(null);
  const key = JSON.stringify(['https://a:1', 'studio']);
  // Of three entries, one lacks its accounts and one is null; the entry between them must still be
  // read.
  const saved = [['other', { usage }], [key, { usage, accounts: null }], null];
  files.createFolder(files.cache);
  files.writeText(file, JSON.stringify(saved));
  expect((await start()).savedPlanLimits('https://a:1', 'studio')).toEqual({
    usage,
    accounts: null,
  });

  // JSON that breaks off gives no limits, and doesn't keep the next save from working.
  files.writeText(file, '{"half');
  const app = await start();
  expect(app.savedPlanLimits('https://a:1', 'studio')).toBeUndefined();
  app.savePlanLimits('https://a:1', 'studio', limits(null));
  expect((await start()).savedPlanLimits('https://a:1', 'studio')).toEqual(limits(null));
});
