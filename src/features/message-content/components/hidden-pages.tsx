import { useEffect, useRef, useState } from 'react';
import { HiddenPage, type HiddenPageHandle } from '#/platform/hidden-page';
import { useLatestCallback } from '#/platform/use-latest-callback';
import MermaidRendererDom from '../../../../assets/pages/diagrams.html';
import WaveformPeaksDom from '../../../../assets/pages/waveforms.html';
import {
  readWaveformSource,
  receiveWaveformResult,
  useWaveformJobs,
  WAVEFORM_BARS,
} from '../model/audio-waveforms';
import { receiveMermaidResult, useMermaidJobs } from '../model/mermaid-diagrams';

const JOB_SECONDS = 30;

type PageJob = { readonly id: string };
type PageMessage = { ready?: true; id?: string };

type PageWorkerProps<Job extends PageJob> = {
  page: number;
  jobs: readonly Job[];
  /** All that the page needs for a job. */
  prepare(job: Job): Promise<object>;
  /** Gets the id alone when the page has failed. It takes the job off the list. */
  onResult(result: PageJob): void;
};

/**
 * Has a hidden page do the jobs, one after another. The page starts with the first job and stays for later
 * ones. When it dies or takes too long, that job fails, and the next begins with a new page.
 */
function PageWorker<Job extends PageJob>({ page, jobs, prepare, onResult }: PageWorkerProps<Job>) {
  const [run, setRun] = useState({ pages: 0, isReady: false });
  const [takenId, setTakenId] = useState<string>();
  const handle = useRef<HiddenPageHandle>(null);
  // What was asked for last is what the user looks at.
  const job = jobs.find(({ id }) => id === takenId) ?? jobs.at(-1);

  const giveUp = () => {
    setRun(({ pages }) => ({ pages: pages + 1, isReady: false }));
    if (job) onResult({ id: job.id });
  };
  const runOut = useLatestCallback(giveUp);
  const hand = useLatestCallback(async (next: Job, isWanted: () => boolean) => {
    const message = await prepare(next);
    if (isWanted()) handle.current?.post(message);
  });

  const id = job?.id;
  useEffect(() => {
    if (id === undefined) return undefined;
    // Counted second by second: while the phone lets the app rest, the page does nothing either.
    let seconds = 0;
    const timer = setInterval(() => {
      seconds += 1;
      if (seconds === JOB_SECONDS) runOut();
    }, 1000);
    return () => clearInterval(timer);
  }, [id]);

  const { pages, isReady } = run;
  useEffect(() => {
    if (!job || !isReady) return undefined;
    let isWanted = true;
    setTakenId(job.id);
    void hand(job, () => isWanted);
    return () => {
      isWanted = false;
    };
  }, [job, isReady]);

  if (!job && !isReady) return null;
  return (
    <HiddenPage
      key={pages}
      ref={handle}
      page={page}
      onMessage={(message) => {
        const told = message as PageMessage;
        if (told.ready) setRun({ pages, isReady: true });
        else if (job && told.id === job.id) onResult({ ...told, id: job.id });
      }}
      onGone={giveUp}
    />
  );
}

/** Finds out how loud recordings are. One is enough for the whole app. */
export function AudioWaveformHost() {
  return (
    <PageWorker
      page={WaveformPeaksDom}
      jobs={useWaveformJobs()}
      prepare={async ({ id }) => ({
        id,
        bars: WAVEFORM_BARS,
        audio: await readWaveformSource(id),
      })}
      onResult={receiveWaveformResult}
    />
  );
}

/** Draws diagrams. */
export function MermaidRendererHost() {
  return (
    <PageWorker
      page={MermaidRendererDom}
      jobs={useMermaidJobs()}
      prepare={async (job) => job}
      onResult={receiveMermaidResult}
    />
  );
}
