/*
 * Measures what typing a letter costs in a step of a workflow with 200 steps, beside one with 5.
 * `openStep` makes a workflow directly in the host's state and opens a step's prompt in the
 * editor. `measure` does this in two pages, one for each size, and then only types in them by
 * turns, so that making and opening the workflows is not timed.
 */
import type { Page } from '@playwright/test';
import { Workflows } from '../dev/host/automation/state/workflows';
import { flow, step } from '../dev/host/sample/workflows/flow';
import type { DevelopmentPlatform } from '../dev/platform';
import { HOSTS } from '../dev/sample/hosts';
import { typingWork } from './composer';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const ROUNDS = 15;
const FEW = 5;
const MANY = 200;

const { hostId } = HOSTS.studio;

/** Makes a workflow with so many steps, and opens the first one after the trigger. */
async function openStep(
  page: Page,
  url: string,
  { hosts }: DevelopmentPlatform,
  count: number,
): Promise<void> {
  // The trigger counts as a step: 5 gives `start` and `shelf-0` to `shelf-3`.
  const steps = Array.from({ length: count - 1 }, (_, index) =>
    step(`shelf-${index}`, 'llm', { prompt: `Count what stands on shelf ${index}.` }),
  );
  const graph = flow(step('start', 'trigger', { trigger: 'manual' }), ...steps);
  const made = hosts.get(hostId)?.state.of(Workflows).create(`${count} steps`, graph);
  await page.goto(`${url}/workflow-editor?serverId=${hostId}&workflowId=${made?.summary.id}`);
  await page
    .getByRole('button', { name: /^Model,/ })
    .first()
    .click();
  await page.getByRole('textbox', { name: 'Prompt' }).waitFor();
}

const measure = () =>
  inSignedInApp(
    () => {},
    async (page, url, platform) => {
      // A second page of the same context shares the sign-in, and both prompts stay open through
      // all rounds.
      const other = await page.context().newPage();
      await openStep(other, url, platform, FEW);
      await openStep(page, url, platform, MANY);
      const { time, ratio } = await comparedInTurns(
        ROUNDS,
        () => typingWork(other),
        () => typingWork(page),
      );
      return `${ratio.toFixed(2)} × one in a workflow of ${FEW} (${time.toFixed(1)} ms)`;
    },
  );

export const workflowStepMeasures: Measure[] = [
  { name: `A letter in a step of a workflow of ${MANY}`, run: measure },
];
