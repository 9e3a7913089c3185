import type { Scene } from '../state/turn';

/** What an agent says it is doing before it answers. */
const answer =
  (reply: string): Scene =>
  async (turn) => {
    await turn.report('Reading the conversation');
    await turn.report('Looking through the workspace');
    await turn.say(reply);
  };

/** By the first word of a message. */
const SCENES = new Map<string, Scene>();

export const sceneFor = (message: string, reply: string): Scene =>
  SCENES.get(message.split(/\s/, 1)[0]?.toLowerCase() ?? '') ?? answer(reply);
