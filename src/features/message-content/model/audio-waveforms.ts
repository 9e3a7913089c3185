import { useEffect, useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';

// How loud recordings are, as a hidden page finds out. The app remembers it: a waveform is there before
// its recording is.

export const WAVEFORM_BARS = 48;

const MOST_WAVEFORMS = 200;
const LONGEST_ID = 300;
const SAVE_AFTER_MS = 1000;

/** One level for each bar, from 0 to 1. */
export type WaveformPeaks = readonly number[];
export type Waveform = WaveformPeaks | 'failed';

export type WaveformJob = { readonly id: string };
/** Comes from the hidden page; without valid peaks it means that the recording can't be read. */
export type WaveformResult = { readonly id: string; readonly peaks?: unknown };

const cacheFile = fileAddress(files.cache, 'chat-audio-waveforms-v1.json');
const changes = createListenerSet<void>();

let results: Map<string, Waveform> | undefined;
const sources = new Map<string, string>();
let jobs: readonly WaveformJob[] = [];
let saving: ReturnType<typeof setTimeout> | undefined;

function isPeaks(value: unknown): value is WaveformPeaks {
  return (
    Array.isArray(value) &&
    value.length === WAVEFORM_BARS &&
    value.every((level) => typeof level === 'number' && level >= 0 && level <= 1)
  );
}

function isSavedWaveform(value: unknown): value is [id: string, peaks: WaveformPeaks] {
  if (!Array.isArray(value)) return false;
  const [id, peaks] = value;
  return typeof id === 'string' && id.length <= LONGEST_ID && isPeaks(peaks);
}

function readSaved(): Map<string, Waveform> {
  try {
    const saved: unknown = files.exists(cacheFile) ? JSON.parse(files.readText(cacheFile)) : [];
    return new Map(
      Array.isArray(saved) ? saved.slice(-MOST_WAVEFORMS).filter(isSavedWaveform) : [],
    );
  } catch {
    // The next save replaces a file that can't be read.
    return new Map();
  }
}

function known(): Map<string, Waveform> {
  results ??= readSaved();
  return results;
}

function save(): void {
  saving = undefined;
  const saved = [...known()].filter(([, waveform]) => waveform !== 'failed');
  try {
    files.writeText(cacheFile, JSON.stringify(saved.slice(-MOST_WAVEFORMS)));
  } catch {
    // Without the file, waveforms are computed again after the next start.
  }
}

export const waveform = (id: string): Waveform | undefined => known().get(id);

/** Has the waveform of a file on the phone computed, unless it is known or being computed. */
export function requestWaveform(id: string, source: string): void {
  if (known().has(id) || sources.has(id)) return;
  sources.set(id, source);
  jobs = [...jobs, { id }];
  changes.tell();
}

/** The recording in Base64; empty when it can't be read. */
export async function readWaveformSource(id: string): Promise<string> {
  const source = sources.get(id);
  return source ? files.readBase64Async(source).catch(() => '') : '';
}

export function receiveWaveformResult({ id, peaks }: WaveformResult): void {
  const isAwaited = sources.delete(id);
  if (isPeaks(peaks)) {
    known().delete(id);
    known().set(id, peaks);
    saving ??= setTimeout(save, SAVE_AFTER_MS);
  } else if (isAwaited) {
    known().set(id, 'failed');
  }
  jobs = jobs.filter((job) => job.id !== id);
  changes.tell();
}

export const waveformJobs = (): readonly WaveformJob[] => jobs;

export function useWaveformJobs(): readonly WaveformJob[] {
  return useSyncExternalStore(changes.add, waveformJobs, waveformJobs);
}

/** `source` is where the recording lies on the phone, once it does. Undefined until the waveform is known. */
export function useAudioWaveform(id: string, source: string | undefined): Waveform | undefined {
  const read = () => waveform(id);
  useEffect(() => {
    if (source) requestWaveform(id, source);
  }, [id, source]);
  return useSyncExternalStore(changes.add, read, read);
}

export function forgetWaveforms(): void {
  clearTimeout(saving);
  saving = undefined;
  results = new Map();
  sources.clear();
  jobs = [];
  files.delete(cacheFile);
  changes.tell();
}
