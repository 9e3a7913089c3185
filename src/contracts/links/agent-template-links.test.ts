/*
 * Checks that links to agent templates can be made and read back, and that near misses are
 * refused. The links exist in three forms: a web address to share, an app link and a path in the
 * web app. Bad links are built from a valid one by small changes, so that each row tests one part
 * of the address.
 */
import { expect, test } from 'vitest';
import {
  agentTemplateIdFromWebAppSearch,
  agentTemplateShareOrigin,
  createAgentTemplateShareUrl,
  createVoselBotAgentTemplateUrl,
  createWebAppAgentTemplatePath,
  isAgentTemplateShareOrigin,
  VOSEL_BOT_AGENT_TEMPLATE_ORIGIN as ORIGIN,
  parseAgentTemplateUrl,
} from './agent-template-links';

const ERROR = 'The Dovik agent link is invalid.';
/**
 * Holds 22 characters, three times six and then four, and covers all kinds that an id may contain.
 */
const id = 'aZ09_-aZ09_-aZ09_-aZ09';

test('each form of a link leads back to its template', () => {
  expect(createAgentTemplateShareUrl(id)).toBe(`${ORIGIN}/agents/${id}`);
  expect(parseAgentTemplateUrl(`${ORIGIN}/agents/${id}`)).toBe(id);
  // A bare # leaves the fragment empty and is accepted; the table below shows that "#x" is not.
  expect(parseAgentTemplateUrl(`${ORIGIN}/agents/${id}#`)).toBe(id);
  expect(createVoselBotAgentTemplateUrl(id)).toBe(`vosel-bot://agents/${id}`);
  expect(parseAgentTemplateUrl(`vosel-bot://agents/${id}`)).toBe(id);
  expect(createWebAppAgentTemplatePath(id)).toBe(`/app?agent=${id}`);
  // When the parameter occurs twice the first one counts, so the bad second value does no harm.
  expect(agentTemplateIdFromWebAppSearch(`?x=1&agent=${id}&agent=2`)).toBe(id);
  expect(agentTemplateIdFromWebAppSearch('?agent=2')).toBeNull();
});

test.each([
  `${ORIGIN}.evil.test/agents/${id}`,
  `${ORIGIN}@evil.test/agents/${id}`,
  `${ORIGIN.replace('//', '//me:secret@')}/agents/${id}`,
  `${ORIGIN}:8443/agents/${id}`,
  `${ORIGIN.replace('https', 'http')}/agents/${id}`,
  `http://localhost:3000/agents/${id}`,
  `${ORIGIN}/agents/../join/${id}`,
  `${ORIGIN}/agents/${id}/`,
  `${ORIGIN}/agents/${id}?x=1`,
  `${ORIGIN}/agents/${id}#x`,
  `${ORIGIN}/agents/${id}0`,
  `${ORIGIN}/agents/${id.slice(1)}`,
  `${ORIGIN}/agents/`,
  'vosel-bot://agents',
  `vosel-bot://agents.evil/${id}`,
  `vosel-bot://agents:1/${id}`,
  `vosel-bot://me@agents/${id}`,
  `vosel-bot://plugins/${id}`,
  `vosel-bot:agents/${id}`,
  id,
])('%s is no template link', (text) => {
  expect(() => parseAgentTemplateUrl(text)).toThrow(ERROR);
});

test.each([
  [ORIGIN, true],
  [`${ORIGIN}/`, false],
  ['http://127.0.0.1:3000', true],
  ['http://localhost', true],
  ['http://localhost/', false],
  ['http://LOCALHOST:3000', false],
  ['https://localhost:3000', false],
  ['http://localhost.evil.test', false],
  ['null', false],
])('links may be shared on %s: %s', (origin, accepted) => {
  expect(isAgentTemplateShareOrigin(origin)).toBe(accepted);
  expect(agentTemplateShareOrigin(origin)).toBe(accepted ? origin : ORIGIN);
});

test('no link is made for a bad id or origin', () => {
  // Both arguments are bad here, and the error shows that the id is checked before the origin.
  expect(() => createAgentTemplateShareUrl('../join', 'https://evil.test')).toThrow(ERROR);
  expect(() => createVoselBotAgentTemplateUrl('../join')).toThrow(ERROR);
  // Without the check this id would add a second parameter to the path.
  expect(() => createWebAppAgentTemplatePath(`${id}&x=1`)).toThrow(ERROR);
  expect(() => createAgentTemplateShareUrl(id, 'https://evil.test')).toThrow(
    'The Dovik agent link origin is invalid.',
  );
});
