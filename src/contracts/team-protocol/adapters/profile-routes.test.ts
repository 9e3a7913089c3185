/*
 * Checks how profile bodies are refused and converted, first by the decoders of versions 1 and 4
 * on their own, then through `currentProfileRoutes` built on the version 4 checks. The table of
 * refusals runs each body through both versions and expects the same wording apart from the
 * version number. The later tests share one `routes` object and work by path, from which the
 * routes tell generating from saving.
 */
import { expect, test } from 'vitest';
import * as v1 from '../v1/testing/sample-records';
import {
  currentProfileRoutes,
  decodeProfileV1Draft,
  decodeProfileV1Request,
} from './profile-routes';
import {
  decodeProfileV4Draft,
  decodeProfileV4Request,
  decodeProfileV4Response,
} from './profile-v4';

const operationId = '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44';
const draft = {
  name: 'Mira',
  title: '',
  description: 'Releases.',
  avatarSeed: 'seed:1-a',
  avatarHue: null,
  sectionId: null,
};
/**
 * Takes the key out altogether. That differs from the null in `draft`: null is accepted as no
 * section, a missing key is refused.
 */
const { sectionId: _, ...draftOfNoSection } = draft;
/**
 * A lone space passes the length rule but counts as no name, so this draft can be refined but not
 * saved.
 */
const unnamed = { ...draft, name: ' ' };

// The last column names the step that refuses. The record and the agent id are checked before
// anything else, so an empty id ends in `request` although its draft is good.
test.each<[fault: string, isGeneration: boolean, body: unknown, what: string]>([
  ['no record', true, [], 'request'],
  ['an empty agent id', false, { operationId, agentId: '', draft }, 'request'],
  ['a blank prompt', true, { prompt: ' ' }, 'prompt'],
  ['a prompt that is too long', true, { prompt: 'a'.repeat(100_001) }, 'prompt'],
  [
    'a hue that is none of the ten',
    true,
    { prompt: 'a', draft: { ...draft, avatarHue: 45 } },
    'draft',
  ],
  ['a draft without a section', true, { prompt: 'a', draft: draftOfNoSection }, 'draft'],
  ['an unnamed agent', false, { operationId, agentId: 'mira', draft: unnamed }, 'draft'],
  ['a new agent without a message', false, { operationId, draft, initialMessage: '   ' }, 'save'],
])('%s is refused by every version in its own words', (_, isGeneration, body, what) => {
  expect(() => decodeProfileV1Request(isGeneration, body)).toThrow(`Invalid profile v1 ${what}.`);
  expect(() => decodeProfileV4Request(isGeneration, body)).toThrow(`Invalid profile v4 ${what}.`);
});

test('a draft may lack a name while it is refined, and loses what is not known', () => {
  expect(decodeProfileV1Draft({ ...unnamed, more: 1 }, false)).toEqual(unnamed);
  expect(() => decodeProfileV4Draft(unnamed, true)).toThrow('Invalid profile v4 draft.');
});

const routes = currentProfileRoutes({
  decodeRequest: decodeProfileV4Request,
  decodeResponse: decodeProfileV4Response,
});

test('texts are trimmed where a person wrote them', () => {
  // `toStrictEqual` tells an undefined member from an absent one, so `draft` has to vanish and not
  // merely stay undefined.
  const written = { prompt: ' A release engineer ', draft: undefined };
  expect(routes.encodeRequest('/v1/agents/profile/generate?x=1', written)).toStrictEqual({
    prompt: 'A release engineer',
  });
});

test('a saved agent changes its words and the layout keeps them', () => {
  const path = '/v1/agents/profile/save';
  const layout = { ...v1.sidebarLayout, order: ['people', 'section-1', 'unassigned'] };
  const wire = { agent: v1.bot, layout };
  const current = routes.decodeResponse(path, wire);
  expect(current).toMatchObject({
    agent: { id: 'bot-1', marketplaceSource: { listingId: 'listing-1' } },
    layout,
  });
  expect(routes.encodeResponse(path, current)).toEqual(wire);
  expect(() => routes.decodeResponse(path, null)).toThrow('Invalid profile v4 response.');
});
