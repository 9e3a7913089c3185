/*
 * Sample messages with pictures, sound, film and documents, attached by file name. Generated
 * pictures appear in several states: with a file, failed, interrupted, completed without a file,
 * and still streaming.
 */
import { files, type Members, says, you } from '../script';

/**
 * Without an error the spread adds nothing, so the `error` key is absent rather than undefined.
 * `members` brings the status or the finished file, and the text stays empty. The voice message,
 * by contrast, names its file twice, as the recording and as an attachment.
 */
const drawn = (members: Members, error?: string) =>
  says('', {
    imageGeneration: {
      prompt: 'A lighthouse that is afraid of the dark',
      resolution: '1024x1536',
      aspectRatio: 'portrait',
      ...(error && { error }),
    },
    ...members,
  });

/** Pictures, sound, film and other files. */
export const MEDIA = [
  says('', files('harbour-dusk.jpg')),
  says('Two:', files('harbour-calm.png', 'seagull.png')),
  says('Three:', files('harbour-calm.png', 'ferry-poster.png', 'portrait.jpg')),
  says(
    'Five:',
    files(
      'ferry-poster.png',
      'harbour-calm.png',
      'harbour-dusk.jpg',
      'seagull.png',
      'portrait.jpg',
    ),
  ),
  you('And one of mine, larger than it looks.', files('panorama.jpg')),
  drawn(files('harbour-calm.png')),
  drawn({ status: 'failed' }, 'The picture service is out of colours.'),
  drawn({ status: 'interrupted' }),
  // Finished, and then lost.
  drawn({ status: 'completed' }),
  says('The *Altona* comes in.', files('ferry.mp4')),
  says('The captain’s speech, in one piece.', files('speech.mp3')),
  you('', { voiceRecording: files('voice-note.mp3').attachments?.[0], ...files('voice-note.mp3') }),
  says(
    'And everything that one can only open.',
    files('launch-plan.pdf', 'budget.xlsx', 'ticket-sales.csv', 'fixes.zip', 'release-notes.md'),
  ),
  drawn({ status: 'streaming' }),
];
