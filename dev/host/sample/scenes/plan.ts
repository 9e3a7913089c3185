/*
 * Plays a plan that moves on step by step within a single message. The state of the plan is worked
 * out anew from the number of finished steps, so nothing has to be kept between two changes.
 */
import type { Scene } from '../../conversation/state/turn';
import { planned } from '../script';

const STEPS = [
  { text: 'Count the seats on each ferry', activeText: 'Counting seats' },
  { text: 'Ask the crews what they need', activeText: 'Waiting for the crews' },
  { text: 'Write the timetable for Sunday', activeText: 'Writing the timetable' },
  { text: 'Send it to the printer', activeText: 'Sending it to the printer' },
];

/** The plan when so many steps are done, and the next one is under way. */
const planAfter = (done: number) => ({
  status: done < STEPS.length ? ('streaming' as const) : ('completed' as const),
  ...planned({
    explanation: 'The boat trip for the testers',
    steps: STEPS.map((step, index) => ({
      id: `${index + 1}`,
      ...step,
      status: index < done ? 'completed' : index === done ? 'inProgress' : 'pending',
    })),
  }),
});

export const followsPlan: Scene = async (turn) => {
  await turn.report('Making a plan');
  const plan = turn.show(planAfter(0));
  for (const [index, { activeText }] of STEPS.entries()) {
    await turn.report(activeText);
    await turn.pause(1200);
    // After the first round the count is 1: step 1 is completed, step 2 in progress, the others
    // pending. After the last it is 4, no step is in progress, and the whole plan becomes
    // completed.
    turn.change(plan, planAfter(index + 1));
  }
  await turn.say('All set for Sunday: 38 testers, two ferries, and one spare umbrella each.');
};
