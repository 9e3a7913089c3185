/*
 * Builds a workflow in the editor, is stopped from leaving it unsaved, then creates and runs it.
 * The phone does the work, while the run's end and the order of the steps are read from the host's
 * state. `addStep` counts the places that are on the screen at that moment, so the order of its
 * calls shapes the workflow.
 */
import { expect } from 'vitest';
import { Workflows } from '../../host/automation/state/workflows';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

/** The place in a workflow where "Add a step" stands, from the top. */
async function addStep(phone: Phone, place: number, kind: RegExp): Promise<void> {
  const add = await phone.until('There was no place for a step', () => {
    // Places count from 0; one that isn't there yet gives undefined, which keeps the wait going.
    return phone.find('Add a step')[place];
  });
  await phone.touch(add.node);
  await phone.press(kind);
  await phone.see('Create');
}

flow('a workflow is made from nothing, asks before it is lost, and runs', async (given) => {
  const state = given.platform.hosts.get(hostId)?.state.of(Workflows);
  const phone = await startSignedIn(given);
  await phone.link(`/server-workflows?serverId=${hostId}`);
  await phone.press('New workflow');
  await phone.fill('Name', 'Tide news');
  await phone.press(/^Manually/);
  await phone.press(/^On a schedule/);
  await phone.press(/^Time,/);
  await phone.press('4:15 PM');
  await phone.back();
  await phone.see('On a schedule, Every day at 16:15');

  await addStep(phone, 0, /^Agent/);
  await phone.press('Agent: Choose an agent.');
  await phone.press('Mira');
  await phone.fill('Task', 'Read the tide tables.');
  await phone.back();
  await addStep(phone, 0, /^Condition/);
  await addStep(phone, 1, /^Approval/);
  await addStep(phone, 2, /^Model/);
  await addStep(phone, 3, /^Result/);
  // One copy is made and one of the two deleted, so a single "output" is left in the final list.
  for (const action of ['Duplicate', 'Delete']) {
    await phone.press('More for Result');
    await phone.press(action);
    // Nothing in the menu changes before it is gone.
    if (given.system === 'ios') expect(await phone.seeSheetLeave()).toMatch(/^Result.*Duplicate/);
  }
  // On iOS, going back before the guard is up would drop the draft without a question.
  await phone.seeGuard();
  await phone.back();
  await phone.press('Keep editing');
  await phone.press('Create');

  await phone.press('Run');
  await phone.press('Approve');
  // The run goes on at the host after the approval, so its status is polled.
  await phone.until('The run never came to its end', () => {
    return state?.summaries[0]?.lastRun?.status === 'done';
  });
  const kinds = state?.workflow(state.summaries[0]?.id ?? '').graph.nodes.map(({ kind }) => kind);
  expect(kinds).toEqual(['trigger', 'agent', 'condition', 'approval', 'llm', 'output']);

  // The draft has gone with its editor.
  await phone.link('exp:///workflow-editor/add');
  await phone.see('This no longer exists.');
});
