/*
 * Pins down how strictly a profile draft is checked at each stage: a generated draft must be
 * complete, one being refined may have gaps, and one being saved must be complete again and come
 * with a message or a known agent. The side question parser is tested here as well. A shared draft
 * with blanks around its name shows where texts are trimmed and where they are left alone.
 */
import { expect, test } from 'vitest';
import {
  decodeAgentProfileDraft,
  parseGenerateAgentProfile,
  parseSaveAgentProfile,
} from './agent-profile-draft';
import { parseAskSideQuestion } from './side-question';

const draft = {
  name: ' Mira ',
  title: '',
  description: 'Prepares releases.',
  avatarSeed: 'mira',
  avatarHue: null,
  sectionId: null,
};
const tidy = { ...draft, name: 'Mira' };
const operationId = '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44';

test('a generated draft needs a name and a description, not a title', () => {
  // The undeclared `notes` is dropped, and the empty title is accepted.
  expect(decodeAgentProfileDraft({ ...draft, notes: [] })).toEqual(tidy);
  // Null is a valid hue, but undefined is not: the member has to be there.
  for (const change of [{ name: ' ' }, { description: '' }, { avatarHue: undefined }]) {
    expect(() => decodeAgentProfileDraft({ ...draft, ...change })).toThrow(
      'The generated profile is invalid. Try revising your prompt.',
    );
  }
});

test('a draft is refined as it stands', () => {
  // An empty name would fail `decodeAgentProfileDraft`; here it passes and comes back unchanged,
  // while the prompt is trimmed.
  const unfinished = { ...draft, name: '' };
  expect(parseGenerateAgentProfile({ prompt: ' Shorter ', draft: unfinished })).toEqual({
    prompt: 'Shorter',
    draft: unfinished,
  });
  expect(() => parseGenerateAgentProfile({ prompt: ' ' })).toThrow(
    'Provide a valid profile prompt and draft.',
  );
});

test('a new agent needs a first message, a known one does not', () => {
  // The blanks come back as given: the message must have content, but it isn't trimmed like the
  // draft's texts.
  const initialMessage = ' Hello ';
  expect(parseSaveAgentProfile({ operationId, draft, initialMessage })).toEqual({
    operationId,
    draft: tidy,
    initialMessage,
  });
  expect(parseSaveAgentProfile({ operationId, draft, agentId: 'a1' })).toEqual({
    operationId,
    draft: tidy,
    agentId: 'a1',
  });
  // In turn: neither agent nor message, a message of blanks, and a UUID whose version digit is 1
  // instead of 4.
  for (const body of [
    { operationId, draft },
    { operationId, draft, initialMessage: ' ' },
    { operationId: operationId.replace('-4b', '-1b'), draft, initialMessage },
  ]) {
    expect(() => parseSaveAgentProfile(body)).toThrow(
      'Provide a valid reviewed profile and initial message.',
    );
  }
});

test('a side question brings what was said before', () => {
  // An earlier turn keeps its blanks and may have an empty answer, but loses the undeclared `id`;
  // the new question is trimmed.
  const turn = { question: ' Why? ', answer: '' };
  expect(
    parseAskSideQuestion({ agentId: 'a1', question: ' And now? ', earlier: [{ ...turn, id: 1 }] }),
  ).toEqual({ agentId: 'a1', question: 'And now?', earlier: [turn] });
  // `earlier` is required even when nothing was said before.
  expect(() => parseAskSideQuestion({ agentId: 'a1', question: 'And now?' })).toThrow(
    'Provide a valid side question.',
  );
});
