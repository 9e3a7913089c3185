/*
 * Measures how the phone's connection to a host carries small requests and files, beside a bare
 * data channel, and how much memory files take. `connect` forks the host's process and opens both
 * connections to it, which the measures then share. For speed, the two carry the same amount in
 * turns; for memory, this process is watched while files of 10 and 90 MB pass through the phone's
 * connection.
 */
import { fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { DownloadSink, FileSource } from '#/team-client/peer/remote-peer-types';
import {
  installRemoteSyncProfileSink,
  type RemoteRequestProfile,
} from '#/team-client/peer/sync-profile';
import { AppPhone } from '../dev/host/app-phone';
import { HOSTS } from '../dev/sample/hosts';
import { type BareChannel, openBareChannel } from './bare-channel';
import { inTurns, type Measure } from './measure';

const MB = 1024 * 1024;
const FILE_BYTES = 50 * MB;
const FILE_ROUNDS = 3;
const REQUEST_ROUNDS = 60;
const REQUESTS_PER_ROUND = 100;
const SMALL_FILE_BYTES = 10 * MB;
const LARGE_FILE_BYTES = 90 * MB;
const MEMORY_ROUNDS = 2;
/** Each look takes long itself, as it clears all garbage. */
const LOOK_MS = 250;

// The flag acts on contexts that are made after it, so `gc` is taken from a new one. That way the
// process needs no flag when it is started.
setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

const { hostId } = HOSTS.studio;
const mimeType = 'video/quicktime';

type Ends = { phone: AppPhone; bare: BareChannel };

async function connect(): Promise<Ends> {
  const host = fork(new URL('transport-host.ts', import.meta.url));
  // The host sends its account origin as its first message, once it is online.
  const [accountOrigin] = await once(host, 'message');
  const phone = await AppPhone.signIn(accountOrigin, hostId);
  await phone.connect();
  const bare = await openBareChannel(async (offer) => {
    host.send(offer);
    // Messages carry no id: the next one from the host counts as the answer to this offer, so only
    // one offer may be open at a time.
    const [answer] = await once(host, 'message');
    return answer;
  });
  return { phone, bare };
}

let ends: Promise<Ends> | undefined;
const connected = () => {
  // Keeps the promise and not its result, so a caller that comes while the connection is still
  // being made waits for the same one.
  ends ??= connect();
  return ends;
};

const zeros = new Uint8Array(MB);

/** Ready at once: what is measured is the way of a file, not its disk. */
const sourceOf = (size: number): FileSource => ({
  name: 'recording.mov',
  mimeType,
  size,
  maxBytes: size,
  // A view of the shared megabyte, not a copy, so reading adds hardly any memory of its own. A
  // piece is at most 1 MB long, as `subarray` stops at the end of `zeros`.
  read: async (_, length) => zeros.subarray(0, length),
});

/**
 * Drops what arrives, so that a download is measured without the cost of storing it.
 */
const sink: DownloadSink = {
  open: async () => {},
  write: async () => {},
  complete: async () => 'memory:',
  abort: async () => {},
};

const upload = (phone: AppPhone, source: FileSource) =>
  phone.call<AttachmentSummary>(
    'POST',
    `/v1/attachments?name=recording.mov&mime=${encodeURIComponent(mimeType)}`,
    { upload: source },
  );

const download = (phone: AppPhone, { id, size }: AttachmentSummary) =>
  phone.call('GET', `/v1/attachments/${id}`, {
    largeDownload: { maxBytes: size, mimeType },
    download: sink,
  });

async function repeat(times: number, call: () => Promise<unknown>): Promise<void> {
  // One call after the other: the next request leaves only when the last is answered.
  for (let index = 0; index < times; index++) await call();
}

/** How long the texts are in which a request and its answer travel. */
async function sizesOf(request: () => Promise<unknown>): Promise<RemoteRequestProfile> {
  const profiles: RemoteRequestProfile[] = [];
  installRemoteSyncProfileSink({ push: (profile) => void profiles.push(profile) });
  await request();
  // Taken out again before the timed rounds, so that they do not fill the list.
  installRemoteSyncProfileSink(null);
  const [profile] = profiles;
  if (!profile) throw new Error('The request was not seen.');
  return profile;
}

async function roundTrip(): Promise<string> {
  const { phone, bare } = await connected();
  const request = () => phone.call('GET', '/v1/agents/mira/queue');
  const { requestBytes, responseBytes } = await sizesOf(request);
  const { time, reference, ratio } = await inTurns(
    REQUEST_ROUNDS,
    () => repeat(REQUESTS_PER_ROUND, () => bare.ask(requestBytes, responseBytes)),
    () => repeat(REQUESTS_PER_ROUND, request),
  );
  // A turn is 100 requests: 250 ms for all of them are 2.50 ms for each.
  const each = (total: number) => (total / REQUESTS_PER_ROUND).toFixed(2);
  return `${ratio.toFixed(2)} × bare data channel (${each(time)} ms, ${each(reference)} ms)`;
}

async function throughput(
  overBare: (bare: BareChannel) => Promise<unknown>,
  overApp: (phone: AppPhone) => Promise<unknown>,
): Promise<string> {
  const { phone, bare } = await connected();
  const { time, reference, ratio } = await inTurns(
    FILE_ROUNDS,
    () => overBare(bare),
    () => overApp(phone),
  );
  // A turn of 2000 ms for 50 MB gives 25 MB/s.
  const rate = (total: number) => `${Math.round(FILE_BYTES / MB / (total / 1000))} MB/s`;
  // The ratio compares times, and speed is its inverse: twice the time is 0.50 × the speed.
  return `${(1 / ratio).toFixed(2)} × bare data channel (${rate(time)}, ${rate(reference)})`;
}

/** What the phone's process takes at most, garbage aside, while the call is made a few times. */
async function peakMb(call: () => Promise<unknown>): Promise<number> {
  let peak = 0;
  const look = () => {
    collectGarbage();
    peak = Math.max(peak, process.memoryUsage.rss());
  };
  const watch = setInterval(look, LOOK_MS);
  await repeat(MEMORY_ROUNDS, call);
  clearInterval(watch);
  // A last look, as calls that end within 250 ms would otherwise not be seen at all.
  look();
  return peak / MB;
}

/** The small file comes first: a process hardly gives back what it once took. */
async function memory(
  transferOf: (phone: AppPhone, size: number) => Promise<() => Promise<unknown>>,
): Promise<string> {
  const { phone } = await connected();
  // `transferOf` is awaited first and prepares what is not to be watched, such as the upload of a
  // file that is then downloaded. Only the function that it returns runs under `peakMb`.
  const small = await peakMb(await transferOf(phone, SMALL_FILE_BYTES));
  const large = await peakMb(await transferOf(phone, LARGE_FILE_BYTES));
  // The difference leaves out what the process takes anyway: peaks of 150 and 180 MB give 30 MB
  // more, 180 MB in all.
  return `${Math.round(large - small)} MB more than for 10 MB (${Math.round(large)} MB in all)`;
}

/** Before the others: they would take the memory first. */
const memoryMeasures: Measure[] = [
  {
    name: 'File of 90 MB: memory for the upload',
    run: () => memory(async (phone, size) => () => upload(phone, sourceOf(size))),
  },
  {
    name: 'File of 90 MB: memory for the download',
    run: () =>
      memory(async (phone, size) => {
        const file = await upload(phone, sourceOf(size));
        return () => download(phone, file);
      }),
  },
];

const uploadThroughput = (source: FileSource) =>
  throughput(
    (bare) => bare.upload(FILE_BYTES),
    (phone) => upload(phone, source),
  );

export const transportMeasures: Measure[] = [
  { name: 'Small request: round trip', run: roundTrip },
  ...memoryMeasures,
  {
    name: 'File of 50 MB: download',
    async run() {
      // Uploaded once, outside the timing; each round then downloads this same file.
      const file = await upload((await connected()).phone, sourceOf(FILE_BYTES));
      return throughput(
        (bare) => bare.download(FILE_BYTES),
        (phone) => download(phone, file),
      );
    },
  },
  {
    // As the app sends an attachment: it reads the file when it is attached.
    name: 'File of 50 MB: upload',
    async run() {
      // The digest is ready before the first round, so its cost is not in the result. It fits the
      // file because `sourceOf` yields nothing but zeros too.
      const hash = createHash('sha256').update(new Uint8Array(FILE_BYTES));
      return uploadThroughput({ ...sourceOf(FILE_BYTES), sha256: hash.digest('hex') });
    },
  },
  {
    // Node computes it natively, as a phone does.
    name: 'File of 50 MB: upload that begins with its digest',
    run: () => uploadThroughput(sourceOf(FILE_BYTES)),
  },
];
