/*
 * Sample requests for approval, one for each kind and a second, very long command. Each starts
 * from the same set of nulls and fills in what its kind needs. The scenes hand them to the turn,
 * so they carry no ids of their own.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';

export type Asked = Omit<AgentApproval, 'requestId' | 'agentId' | 'threadId' | 'turnId'>;

/**
 * Has to be spread first: placed after the other members, it would set them back to null.
 */
const NOTHING = { command: null, cwd: null, reason: null, grantRoot: null, permissions: null };
const HOME = '/home/studio';

export const COMMAND: Asked = {
  ...NOTHING,
  kind: 'command',
  command: 'rsync -av --delete ~/Site/ deploy@ahoy.example:/var/www/ahoy/',
  cwd: `${HOME}/Site`,
  reason: 'Puts the new timetable online, and removes the one of last winter.',
};

export const FILE_CHANGE: Asked = {
  ...NOTHING,
  kind: 'file-change',
  grantRoot: `${HOME}/Books/2027/Fähren und Fahrgäste`,
  reason: 'Ich trage die Fahrgäste vom Wochenende in die Bücher ein.',
};

export const PERMISSIONS: Asked = {
  ...NOTHING,
  kind: 'permissions',
  reason: 'To compare our prices with those of the other harbours.',
  permissions: {
    fileSystem: { read: [`${HOME}/Prices`, '/media/usb/2019'], write: [`${HOME}/Prices/2027`] },
    network: true,
  },
};

/**
 * The long command gets one download for each name, in this order, joined by `&&` over seven
 * lines. The count in its reason follows the list.
 */
const HARBOURS = ['hamburg', 'kiel', 'rostock', 'bremerhaven', 'flensburg', 'stralsund', 'emden'];

/** Longer than what a phone is told of it at first. */
export const LONG_COMMAND: Asked = {
  ...NOTHING,
  kind: 'command',
  command: HARBOURS.map(
    (harbour) =>
      `curl --fail --silent https://tides.example/${harbour}/2027.csv | sort --unique > tides/${harbour}.csv`,
  ).join(' \\\n  && '),
  cwd: `${HOME}/agents/tides`,
  reason: `Fetches the tides of ${HARBOURS.length} harbours. It takes a minute, and replaces last year’s files.`,
};
