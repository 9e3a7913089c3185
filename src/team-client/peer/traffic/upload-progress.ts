import { ClockTimer } from '../../clock';
import type { PeerConnectionRecord } from '../remote-peer-types';

const POLL_MS = 100;

export type UploadProgress = {
  /** The file's bytes up to here were handed to the channel. */
  queued(sentThrough: number, size: number): void;
  /** The host has answered: it has the whole file. */
  complete(): void;
  stop(): void;
};

/** Reports what has really left the phone: what was queued, less what still waits in the channel. */
export function trackUploadDelivery(
  peer: Pick<PeerConnectionRecord, 'channels'>,
  report: (sent: number, total: number) => void,
): UploadProgress {
  const poll = new ClockTimer();
  let queued = 0;
  let total = 0;
  let lastPercent = -1;

  function reportSent(sent: number): void {
    const percent = total === 0 ? 100 : Math.floor((sent / total) * 100);
    // A chunk adds its header to what waits, which would seem to take back a part of the file.
    if (percent <= lastPercent) return;
    lastPercent = percent;
    report(sent, total);
  }

  function update(): void {
    const waiting = peer.channels.get('files')?.bufferedAmount ?? 0;
    reportSent(Math.max(0, Math.min(total, queued - waiting)));
    if (waiting > 0 || queued < total) poll.start(POLL_MS, update);
    else poll.stop();
  }

  return {
    queued(sentThrough, size) {
      queued = sentThrough;
      total = size;
      update();
    },
    complete() {
      poll.stop();
      if (total > 0) reportSent(total);
    },
    stop: () => poll.stop(),
  };
}
