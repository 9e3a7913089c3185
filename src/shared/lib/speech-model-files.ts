import { VOSEL_BRAND } from '#/contracts/values/brand';

export type ModelFile = {
  name: string;
  bytes: number;
  /** Empty, like the digest, until it is known: the model is not offered then. */
  url: string;
  /** In lower-case hexadecimal digits. */
  sha256: string;
};

type ModelSource = {
  /** The folder that holds the files, at one revision for ever. */
  address: string;
  files: readonly [name: string, bytes: number, sha256: string][];
};

/** To be filled before a release: the addresses, and the digest of each file. */
const RELEASED = {
  parakeet: {
    address: '',
    files: [
      ['encoder.int8.onnx', 652_184_281, ''],
      ['decoder.int8.onnx', 11_845_275, ''],
      ['joiner.int8.onnx', 6_355_277, ''],
      ['tokens.txt', 93_939, ''],
    ],
  },
  supertonic: {
    address: '',
    files: [
      ['duration_predictor.int8.onnx', 3_700_147, ''],
      ['text_encoder.int8.onnx', 36_416_150, ''],
      ['vector_estimator.int8.onnx', 78_400_833, ''],
      ['vocoder.int8.onnx', 25_991_073, ''],
      ['unicode_indexer.bin', 262_144, ''],
      ['voice.bin', 517_168, ''],
      ['tts.json', 8_253, ''],
      ['LICENSE', 1_070, ''],
    ],
  },
} satisfies Record<string, ModelSource>;

/** What the development platform has in their place. */
export const PLAYED_SPEECH_MODELS = {
  parakeet: [
    [
      'encoder.int8.onnx',
      1_600_000,
      '847be550709e3e764ca496ffae5d3c3a00dc1ed71befe895fdedb45e72f4d823',
    ],
    [
      'decoder.int8.onnx',
      240_000,
      '244e5403ee0223bbbf6847e7547f489b4e1672de642c17fb7d7d25921ae1a8c3',
    ],
    [
      'joiner.int8.onnx',
      120_000,
      'fafce93e865b0b3fb69d4adfdb32b717e3140b8b7d448f911e34655e189f39af',
    ],
    ['tokens.txt', 9_000, '669ad9201130877549e8149d733d7016c238304c5bea9b559d75ec6202f9f2f1'],
  ],
  supertonic: [
    [
      'duration_predictor.int8.onnx',
      37_000,
      '8347f84825c0f15701424ea01040bf01dcb22b49e6b14f472cf6ae50b27ac3fa',
    ],
    [
      'text_encoder.int8.onnx',
      360_000,
      '38c1f864b035ce557b297d417be45915ea2be47186139759a7888e155547fcaa',
    ],
    [
      'vector_estimator.int8.onnx',
      780_000,
      'c02e2cfdbde8441f7f334f33ee1a14472e667db89dc110f6dc0ef3f3b08bd1ca',
    ],
    [
      'vocoder.int8.onnx',
      260_000,
      '738e9d69fe381ef3d02901a57864e36e99d6bd603394f2d54a6ae96c1082dd1a',
    ],
    [
      'unicode_indexer.bin',
      26_000,
      '103da46a0e27a4f9f2392e1dea9366825841d386360f4def6211bffcf13e3d5f',
    ],
    ['voice.bin', 52_000, '366ce8166f31b10f8371e6d2b68d63c2ca57cf3c416c49f266a822d1f8d6c269'],
    ['tts.json', 800, 'a149314241e104d6dc33c11c144a86d9aaccfd4a0d43362f54d1fa6d4c98fe2f'],
    ['LICENSE', 100, 'd2597b50b09bdfdde3d682f4e7f6ca27f357416abd37610bf5dc06073e55bfb0'],
  ],
} satisfies Record<keyof typeof RELEASED, ModelSource['files']>;

/** The files of a model, in the order in which they are fetched. */
export function speechModelFiles(model: keyof typeof RELEASED): readonly ModelFile[] {
  const { address, files } = VOSEL_BRAND.isDevelopment
    ? {
        address: [VOSEL_BRAND.accountOrigin, 'speech-models'].join('/'),
        files: PLAYED_SPEECH_MODELS[model],
      }
    : RELEASED[model];
  return files.map(([name, bytes, sha256]) => ({
    name,
    bytes,
    url: address && [address, name].join('/'),
    sha256,
  }));
}
