/*
 * Downloads speech models, keeps a key for a cloud voice and dictates notes, with faults set for
 * the downloads and the network. `phone.memory.speech` tells which engine listens, takes the words
 * that are spoken and records what was said aloud, so the flows can check the engine as well as
 * the text. The engine depends on the choice in the settings and on what is ready when a dictation
 * begins.
 */
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import type { Phone } from '../phone';
import { flow } from './flow';
import { startSignedIn } from './steps';

async function openVoiceSettings(phone: Phone): Promise<void> {
  await phone.press('Me');
  await phone.press('Voice');
}

flow('both models are downloaded piece by piece, and speak after a restart', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await openVoiceSettings(phone);
  await phone.press(/^Offline recognition/);
  // Slowed down so that the page can be left and the network cut while the download is still
  // running.
  switches.spoilNextDownload({ fault: 'slow' });
  await phone.press('Download');
  // The first digit must not be 0, so a part has arrived before the connection goes.
  await phone.see(/^Downloading: [1-9]/);
  await phone.press('Back');
  phone.offline();
  // Whoever has left the page would take it for done.
  await phone.see('Offline recognition');
  await phone.press('OK');
  phone.online();
  await phone.press('Voice');
  await phone.see(/^Could not download it/);
  switches.spoilNextDownload({ fault: 'damaged' });
  await phone.press('Download');
  await phone.see(/^The download arrived damaged/);
  await phone.press('Download');
  await phone.see(/^Offline recognition.*Works without the internet/);

  await phone.press('Reading aloud');
  await phone.press('Download');
  // `Remove` is offered once the model is there, and `Cancel` keeps it for the restart that
  // follows.
  await phone.press('Remove');
  await phone.press('Cancel');
  await phone.restart();
  await openVoiceSettings(phone);
  await phone.press('Reading aloud');
  await phone.press('Play a sample');
  await phone.see('Stop the sample');
  // The button's return to its first name means that the sample has ended, so what was said is
  // complete when it is read below.
  await phone.see('Play a sample');
  expect(phone.memory.speech.said.join(' ')).toBe(
    'Hello! This is how I sound when I read something to you.',
  );
});

flow('a key of the cloud service is kept where only this phone reads it', async (given) => {
  const phone = await startSignedIn(given);
  await openVoiceSettings(phone);
  await phone.press('Reading aloud');
  await phone.press(/^ElevenLabs voices/);
  phone.offline();
  await phone.fill('ElevenLabs key', 'speech-key-good\n');
  await phone.press('Save');
  await phone.see(/^ElevenLabs can’t be reached/);
  phone.online();
  // The key isn't typed again: the form has kept it although the service couldn't be reached.
  await phone.press('Save');
  await phone.press('Play a sample');
  await phone.until('Nothing was heard', () => phone.memory.speech.said.length > 0);
  const secrets = [...phone.memory.secrets.values()];
  // The key was typed with a line break at its end. Just one secret may contain it, and that one
  // must be the bare key.
  expect(secrets.filter((secret) => secret.includes('speech-key-good'))).toEqual([
    'speech-key-good',
  ]);
  await phone.press('Remove key');
  await phone.press('Remove key');
  await phone.see(/^ElevenLabs voices.*Needs a key/);
  expect([...phone.memory.secrets.values()].join()).not.toContain('speech-key-good');
});

flow('a note is dictated with the engine of choice, or with one that can serve', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  const { speech } = phone.memory;
  // Begins and ends on the home tabs, so calls can follow one another. `written` differs from
  // `said` when the note should hold something other than the words the phone heard.
  const dictateWith = async (engine: typeof speech.heardBy, said: string, written = said) => {
    await phone.press('New');
    await phone.press('Dictate');
    await phone.until(`Not heard by ${engine}`, () => speech.heardBy === engine);
    speech.say(said);
    await phone.press('Stop dictating');
    // The note is read only after the dictation has ended, as its last words may come late.
    await phone.seeNo('Stop dictating');
    expect(phone.find('Note')[0]?.value).toBe(written);
    await phone.press('Back');
    await phone.press('Discard');
    await phone.see('Me');
  };
  await openVoiceSettings(phone);
  await phone.press(/^Offline recognition/);
  await phone.press('Back');
  // Offline recognition is already chosen, but its model isn't there, so the system's recogniser
  // steps in. After the download the same choice gives `transcribe`, and with the cloud service
  // chosen and a key saved it is `stream`.
  await dictateWith('recognizer', 'the model is still to come');
  await phone.press('Voice');
  await phone.press('Download');
  await phone.see('Remove');
  await phone.press('Back');
  await dictateWith('transcribe', 'nothing leaves this phone');

  await phone.press('Voice');
  await phone.press(/^ElevenLabs/);
  await phone.fill('ElevenLabs key', 'speech-key-good');
  await phone.press('Save');
  await phone.see(/^ElevenLabs.*With your own account/);
  await phone.press('Back');
  // The service is made to hear other words than the phone, so the note shows whose text was used.
  switches.hearNext({ text: 'The service has heard this' });
  await dictateWith('stream', 'as many words as that', 'The service has heard this');
});

flow('a model that arrives meanwhile cuts nobody off', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  const { speech, folder } = phone.memory;
  await openVoiceSettings(phone);
  await phone.press(/^Offline recognition/);
  await phone.press('Download');
  await phone.see('Remove');
  const model = join(folder, 'documents/speech-models/parakeet-tdt-0.6b-v3-int8');
  const marker = join(model, '.verified');
  // One missing part makes the model incomplete. After the restart the page must offer the
  // download again, and the marker must be gone until the new model is complete.
  rmSync(join(model, 'decoder.int8.onnx'));
  await phone.restart();

  await openVoiceSettings(phone);
  switches.spoilNextDownload({ fault: 'slow' });
  await phone.press('Download');
  await phone.press('Back');
  await phone.press('New');
  await phone.press('Dictate');
  await phone.until('The recogniser does not listen', () => speech.heardBy === 'recognizer');
  speech.say('half of it');
  // Guards the premise of the flow: had the model arrived before the first words, no engine could
  // have been changed in mid-dictation.
  expect(existsSync(marker), 'the download was too fast').toBe(false);
  await phone.until('The model does not arrive', () => existsSync(marker));
  // The app has to notice.
  await pause(200);
  // Spoken after the model's arrival, yet it must land in the same note behind the first half.
  speech.say('and the rest');
  await phone.press('Stop dictating');
  await phone.seeNo('Stop dictating');
  expect(phone.find('Note')[0]?.value).toBe('half of it and the rest');
  await phone.press('Dictate');
  // The new model takes over with the next dictation, not during the one that was running.
  await phone.until('The model does not listen', () => speech.heardBy === 'transcribe');
});
