import { Session } from 'node:inspector/promises';

/** What a phone runs on a thread of its own, by the names that the compiler gives. */
const ANIMATION = /Tsx?\d+$|^mapperRun$/;
/** The profiler looks about once in a millisecond. */
const LONGEST_MS = 2;

const session = new Session();
session.connect();
await session.post('Profiler.enable');

type Work = { at: number; ms: number }[];

/** When the app itself has worked while something happened, and for how long. What plays the phone doesn't count. */
export async function workOf(happening: () => Promise<unknown>): Promise<Work> {
  await session.post('Profiler.start');
  await happening();
  const { profile } = await session.post('Profiler.stop');
  const isApp = new Map<number, boolean>();
  const byId = new Map(profile.nodes.map((node) => [node.id, node]));
  const visit = (id: number, isWithin: boolean): void => {
    const node = byId.get(id);
    const { url = '', functionName = '' } = node?.callFrame ?? {};
    // What an animation calls runs on its thread, too.
    if (ANIMATION.test(functionName)) return;
    // The engine's own functions have no address: they work for who calls them.
    const own = url ? url.includes('/_expo/') : isWithin;
    isApp.set(id, own);
    for (const child of node?.children ?? []) visit(child, own);
  };
  visit(profile.nodes[0]?.id ?? 0, false);
  let at = 0;
  return (profile.samples ?? []).flatMap((id, place) => {
    const passed = (profile.timeDeltas?.[place + 1] ?? 0) / 1000;
    at += passed;
    // Longer ones are those in which others had the processor.
    const ms = Math.min(LONGEST_MS, passed);
    return isApp.get(id) ? [{ at, ms }] : [];
  });
}

export const total = (work: Work) => work.reduce((sum, { ms }) => sum + ms, 0);
