import { answerJobs } from './jobs';

type WaveformJob = { id: string; bars: number; audio: string };

/** Few samples are enough to see how loud it is, and a long recording then fits into a phone's memory. */
const SAMPLE_RATE = 8000;

function decodeBase64(text: string): ArrayBuffer {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0)).buffer;
}

/** How loud the recording is in each of so many parts; the loudest part is 1. */
function levelsOf(recording: AudioBuffer, bars: number): number[] {
  const channels = Array.from({ length: recording.numberOfChannels }, (_, index) =>
    recording.getChannelData(index),
  );
  const levels = Array.from({ length: bars }, (_, bar) => {
    const start = Math.floor((bar * recording.length) / bars);
    const end = Math.floor(((bar + 1) * recording.length) / bars);
    let energy = 0;
    for (const samples of channels) {
      for (const sample of samples.subarray(start, end)) energy += sample * sample;
    }
    return Math.sqrt(energy / Math.max(1, end - start));
  });
  const loudest = Math.max(...levels);
  return levels.map((level) => (loudest > 0 ? level / loudest : 0));
}

answerJobs(async ({ bars, audio }: WaveformJob) => {
  const decoder = new OfflineAudioContext(1, 1, SAMPLE_RATE);
  const recording = await decoder.decodeAudioData(decodeBase64(audio));
  return { peaks: levelsOf(recording, bars) };
});
