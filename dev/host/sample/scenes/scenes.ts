/*
 * Chooses what an agent does in reply to a message. The first word is looked up in a map of
 * scenes, and a word that is not in it leads to the given reply after two reports. The scenes get
 * all they need from the turn passed to them and hold no state here, so one scene can serve
 * several turns.
 */
import type { Scene } from '../../conversation/state/turn';
import { COMMAND, FILE_CHANGE, LONG_COMMAND, PERMISSIONS } from './approvals';
import { asksPrivately, asksThreeThings, asksToAllow, asksWith } from './asking';
import { CHOICE, CONFIRM, MENU, QUICK_REPLIES } from './blocks';
import { handsOver, handsOverTwice, needsCode, needsPassword, needsReload } from './browser';
import { saysEverything } from './everything';
import { LONG_FORM } from './long-form';
import { makesPicture } from './picture';
import { followsPlan } from './plan';
import { WEEK_REPORT } from './week-report';

/** What an agent says it is doing before it answers. */
const answer =
  (reply: string): Scene =>
  async (turn) => {
    await turn.report('Reading the conversation');
    await turn.report('Looking through the workspace');
    await turn.say(reply);
  };

/**
 * Reports and thoughts alternate three times before the one reply, so both kinds of progress can
 * be seen side by side.
 */
const thinks: Scene = async (turn) => {
  await turn.report('Reading the conversation');
  await turn.think('The question has two halves, and only the second one is hard.');
  await turn.report('Comparing the timetables of the last two years');
  await turn.think('In February the ferries were late on nine days. Eight of them had fog.');
  await turn.report('Asking the weather service');
  await turn.think('No fog until Thursday. Then the answer is short.');
  await turn.say('Yes, it will work. Just not on Thursday, when we expect fog until ten.');
};

const writesMuch: Scene = async (turn) => {
  await turn.report('Writing the report');
  await turn.say(WEEK_REPORT, { words: 8 });
};

/**
 * Ends in a failure and says nothing, unlike the other scenes here.
 */
const fails: Scene = async (turn) => {
  await turn.report('Opening the workspace');
  await turn.think('The folder is there, but the disk does not answer.');
  turn.fail('The workspace could not be read.');
};

/** By the first word of a message. */
const SCENES = new Map<string, Scene>([
  ['think', thinks],
  ['plan', followsPlan],
  ['long', writesMuch],
  ['everything', saysEverything],
  ['picture', makesPicture],
  ['fail', fails],
  ['questions', asksThreeThings],
  ['private', asksPrivately],
  ['replies', asksWith(QUICK_REPLIES)],
  ['choice', asksWith(CHOICE)],
  ['menu', asksWith(MENU)],
  ['confirm', asksWith(CONFIRM)],
  ['form', asksWith(LONG_FORM)],
  ['command', asksToAllow(COMMAND)],
  ['files', asksToAllow(FILE_CHANGE)],
  ['permissions', asksToAllow(PERMISSIONS)],
  ['cut', asksToAllow(LONG_COMMAND)],
  ['approvals', asksToAllow(COMMAND, FILE_CHANGE, PERMISSIONS, LONG_COMMAND)],
  ['takeover', handsOver],
  ['takeovers', handsOverTwice],
  ['password', needsPassword],
  ['code', needsCode],
  ['reload', needsReload],
]);

/**
 * Taken from the map, in its order, so a new scene shows up here without a second list to keep.
 */
export const SCENE_NAMES: readonly string[] = [...SCENES.keys()];

/**
 * 'Plan, please' gives 'plan', as the match ends at the comma and case is ignored. A message that
 * is empty or starts with a space or another sign gives an empty word, which is no key, so the
 * plain answer follows. The word must match in full: 'planning' does not find 'plan'.
 */
export const sceneFor = (message: string, reply: string): Scene =>
  SCENES.get(/^\w*/.exec(message)?.[0].toLowerCase() ?? '') ?? answer(reply);
