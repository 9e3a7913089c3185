import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';

vi.mock('#/native/speech', () => ({ speechNative: { modelRoot: 'file:///documents/models/' } }));

let platform: DevelopmentPlatform;
let files: typeof import('#/platform/files').files;
let createModelDownload: typeof import('./model-download').createModelDownload;
let modelFiles: readonly import('#/shared/lib/speech-model-files').ModelFile[];
const fetched: string[] = [];
const unload = vi.fn(async () => {});
const FOLDER = 'file:///documents/models/parakeet/';

beforeAll(async () => {
  platform = await startPlatform({});
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', platform.accountOrigin);
  const realFetch = globalThis.fetch;
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => {
    fetched.push(url.replace(/.*\//, ''));
    return realFetch(url, options);
  });
  ({ files } = await import('#/platform/files'));
  ({ createModelDownload } = await import('./model-download'));
  modelFiles = (await import('#/shared/lib/speech-model-files')).speechModelFiles('parakeet');
});
afterAll(() => platform.close());
beforeEach(() => {
  files.delete(FOLDER);
  fetched.length = 0;
});

const create = () => createModelDownload({ directory: 'parakeet', files: modelFiles, unload });
const [first = '', second = '', third = '', fourth = ''] = [
  'encoder.int8.onnx',
  'decoder.int8.onnx',
  'joiner.int8.onnx',
  'tokens.txt',
];

test('fetches a model once, and then only what is missing or damaged', async () => {
  const model = create();
  await model.check();
  expect([model.useModel.getState().phase, model.uri()]).toEqual(['missing', null]);
  await Promise.all([model.download(), model.download()]);
  expect(fetched).toEqual([first, second, third, fourth]);
  expect(model.useModel.getState()).toEqual({ phase: 'ready', progress: 1, failure: null });
  expect(model.uri()).toBe(FOLDER);

  fetched.length = 0;
  files.delete(`${FOLDER}.verified`);
  files.writeText(`${FOLDER}${second}`, 'x'.repeat(modelFiles[1]?.bytes ?? 0));
  files.delete(`${FOLDER}${fourth}`);
  const restarted = create();
  await restarted.check();
  expect(restarted.useModel.getState().phase).toBe('missing');
  await restarted.download();
  expect(fetched).toEqual([second, fourth]);
  expect(restarted.useModel.getState().phase).toBe('ready');
});

test.each([
  ['damaged', 'verify'],
  ['broken off', 'download'],
] as const)('a %s file fails, and is fetched anew', async (fault, failure) => {
  const model = create();
  platform.switches.spoilNextDownload({ fault });
  await model.download();
  expect(model.useModel.getState()).toMatchObject({ phase: 'error', failure });
  expect([model.uri(), files.list(FOLDER)]).toEqual([null, []]);
  await model.download();
  expect(model.useModel.getState()).toEqual({ phase: 'ready', progress: 1, failure: null });
});

test('what a download has left that ended with the app goes at the next look', async () => {
  const model = create();
  platform.switches.spoilNextDownload({ fault: 'slow' });
  const download = model.download();
  const names = () => files.list(FOLDER).map(({ name }) => name);
  await vi.waitFor(() => expect(model.useModel.getState().progress).toBeGreaterThan(0));
  await model.check();
  expect(names(), 'while it runs').toEqual([`${first}.download`]);
  model.cancel();
  await download;
  files.writeText(`${FOLDER}${first}.download`, 'half');
  await create().check();
  expect(names()).toEqual([]);
});

test('can be cancelled, and goes on with the file that was missing', async () => {
  const model = create();
  const stop = model.useModel.subscribe(({ progress }) => {
    // The first two are there, and the third has begun.
    if (progress > 0.94) model.cancel();
  });
  await model.download();
  stop();
  expect(model.useModel.getState()).toEqual({ phase: 'missing', progress: 0, failure: null });
  expect(files.list(FOLDER).map(({ name }) => name)).toEqual([first, second]);
  fetched.length = 0;
  await model.download();
  expect(fetched).toEqual([third, fourth]);
});

test('can be cancelled while it looks at what is there', async () => {
  const model = create();
  await model.download();
  const download = model.download();
  model.cancel();
  await download;
  expect(model.useModel.getState()).toEqual({ phase: 'missing', progress: 0, failure: null });
  expect([model.uri(), files.exists(`${FOLDER}.verified`)]).toEqual([null, false]);
});

test('removes a model while it is fetched', async () => {
  const model = create();
  platform.switches.spoilNextDownload({ fault: 'slow' });
  const download = model.download();
  await vi.waitFor(() => expect(model.useModel.getState().progress).toBeGreaterThan(0));
  await model.remove();
  await download;
  expect([model.useModel.getState().phase, files.exists(FOLDER)]).toEqual(['missing', false]);
  expect(unload).toHaveBeenCalled();
});

test('a model that stays loaded keeps its files', async () => {
  const model = create();
  await model.download();
  unload.mockRejectedValueOnce(new Error('It speaks.'));
  await expect(model.remove()).rejects.toThrow('It speaks.');
  expect(model.uri()).toBe(FOLDER);
});

test('is not offered until its addresses are known', async () => {
  const unknown = modelFiles.map((file) => ({ ...file, url: '' }));
  const model = createModelDownload({ directory: 'parakeet', files: unknown, unload });
  await model.download();
  expect([model.canDownload, model.useModel.getState().phase]).toEqual([false, 'unknown']);
});
