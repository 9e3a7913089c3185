import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const FOLDER = 'src/routes/(app)';
export const TABS = '(tabs)';
/** What the development hosts have under these names. */
const SAMPLES: Record<string, string> = {
  agentId: 'mira',
  channelId: 'launch',
  taskId: 'task-press-list',
  previewId: 'none',
};

/**
 * They lead on at once: to other pages, or back where the preview is gone, no photo waits to be cropped, or the
 * user has agents and needs no first steps.
 */
const LEADING_ON = [
  'agent-info/[agentId]/crop-photo',
  'agent-usage/[agentId]',
  'code-preview/[previewId]',
  'onboarding',
  'server-routines/agent-routine',
  'server-routines/channel-routine',
  'server-settings/crop-logo',
  'settings/crop-photo',
  'settings/index',
];

/** A screen of a signed-in user. */
export type AppRoute = {
  /** The router's name for it: that of its file. */
  name: string;
  address: string;
  /** What "back" leads to, also when the screen was opened by its address: another one, or the tabs. */
  back: string;
  leadsOn: boolean;
};

const addressOf = (name: string) =>
  `/${name}`
    .replace(`/${TABS}`, '')
    .replace(/\/index$/, '')
    .replace(/\[(\w+)\]/g, (_, parameter) => SAMPLES[parameter] ?? parameter);

/** The first page of a folder lies beneath its others, unless the folder's layout leaves it out. */
function backFrom(name: string): string {
  const firstPage = join(dirname(name), 'index');
  const layout = join(FOLDER, dirname(name), '_layout.tsx');
  const isBeneath = existsSync(layout) && readFileSync(layout, 'utf8').includes("anchor: 'index'");
  return isBeneath && name !== firstPage ? firstPage : TABS;
}

/** Every screen of a signed-in user, as the folder of routes has it. */
export function appRoutes(): AppRoute[] {
  return readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!^index|_layout)\.tsx$/.test(file))
    .map((file) => file.replace('.tsx', ''))
    .toSorted()
    .map((name) => ({
      name,
      address: addressOf(name),
      back: backFrom(name),
      leadsOn: LEADING_ON.includes(name),
    }));
}
