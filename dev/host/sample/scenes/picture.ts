/*
 * Shows a picture as being drawn, and finishes the same message after a pause.
 */
import type { Scene } from '../../conversation/state/turn';
import { files } from '../script';

export const makesPicture: Scene = async (turn) => {
  await turn.report('Drawing');
  const picture = turn.show({
    status: 'streaming',
    imageGeneration: {
      prompt: 'A ferry in the evening light, flat illustration',
      resolution: '1536x1024',
      aspectRatio: 'landscape',
    },
  });
  await turn.pause(2500);
  // Changes the message shown before, so no second one appears beside it.
  turn.change(picture, { status: 'completed', ...files('harbour-calm.png') });
  await turn.say('I left some room at the top for a headline.');
};
