/*
 * Checks the codecs for publishing an agent as a template and for the questions of its setup.
 * Complete bodies must come out of a codec unchanged, and the preview and the setup must also pass
 * the decoders that read them later. Copies with a single change must be refused, which fixes the
 * limits on both sides: the largest value that passes and the first that does not.
 */
import { expect, test } from 'vitest';
import { decodeAgentSetupState } from '../../../marketplace/agent-setup';
import { decodeHostAgentTemplatePreview } from '../../../marketplace/agent-template-publication';
import { AGENT_PUBLISH_CODECS, AGENT_PUBLISH_ROUTES } from './agent-publish-v1';
import { AGENT_SETUP_CODECS, AGENT_SETUP_ROUTES } from './agent-setup-v1';

/**
 * The id mixes upper and lower case, digits, an underscore and a hyphen, so the identifier codec
 * has to accept all of these.
 */
const publication = {
  templateId: 'aZ09_-aZ09_-aZ09_-aZ09',
  shareUrl: 'http://localhost:3000/agents/aZ09_-aZ09_-aZ09_-aZ09',
  publishedAt: '2026-03-02T08:00:00.000Z',
};
/**
 * Has each kind that the schedule codec knows, with advanced twice to cover different days and
 * times. Keep the order: a test below takes the entry at index 6 as its advanced schedule.
 */
const schedules = [
  { kind: 'hourly', minute: 5 },
  { kind: 'daily', time: '08:00' },
  { kind: 'weekdays', time: '08:00' },
  { kind: 'weekly', weekday: 0, time: '08:00' },
  { kind: 'monthly', day: 31, time: '08:00' },
  { kind: 'interval', amount: 2, unit: 'days', anchorAt: '2026-03-02T08:00:00.000Z' },
  {
    kind: 'advanced',
    months: [1, 7],
    days: { kind: 'days-of-week', days: [1, 3] },
    time: { kind: 'every', amount: 2, unit: 'hours' },
  },
  {
    kind: 'advanced',
    months: [1],
    days: { kind: 'days-of-month', days: [1] },
    time: { kind: 'at-time', time: '08:00' },
  },
  { kind: 'custom', expression: '0 8 * * 1' },
];
const embedded = { kind: 'embedded', slug: 'books', name: 'Books', markdown: '# Books' };
/**
 * The slug is as long as a marketplace skill allows, 256 characters; an embedded skill stops at
 * 64.
 */
const marketplace = {
  kind: 'marketplace',
  skillId: 'skill-1',
  versionId: 'version-3',
  slug: 's'.repeat(256),
  name: 'Invoices',
  version: 3,
};
/**
 * Makes one routine for each schedule, so a single pass through the codec tries them all.
 */
const preview = {
  agentId: 'agent-1',
  name: 'Ada',
  title: '',
  description: 'Keeps the books.',
  avatarSeed: 'ada',
  avatarHue: 215,
  avatarImage: { mimeType: 'image/png', data: 'iVBORw0KGgo=' },
  skills: [embedded, marketplace],
  routines: schedules.map((schedule, index) => ({
    name: `Report ${index}`,
    instruction: 'Write the report.',
    active: true,
    schedule,
  })),
  updatedAt: null,
  publication,
  skillsError: null,
};

test('the preview of a template arrives whole', () => {
  const codec = AGENT_PUBLISH_CODECS.get(AGENT_PUBLISH_ROUTES.preview);
  const received = codec?.response(200, preview);
  expect(received).toStrictEqual(preview);
  // Only skills and routines are compared after decoding, so the decoder is free to give the other
  // members another form.
  expect(decodeHostAgentTemplatePreview(received)).toMatchObject({
    skills: preview.skills,
    routines: preview.routines,
  });
  // Both members accept null, but they still have to be there.
  const bare = { ...preview, avatarImage: null, publication: null };
  expect(codec?.response(200, bare)).toStrictEqual(bare);
});

const advanced = schedules[6];

// The long lists repeat a valid value, such as month 1 thirteen times, so only their length can
// cause the refusal. A schedule of kind once is refused because the codec has no such kind.
test.each([
  ['a picture of another type', { avatarImage: { mimeType: 'image/gif', data: '' } }],
  ['65 skills', { skills: Array(65).fill(embedded) }],
  ['a long slug', { skills: [{ ...embedded, slug: 's'.repeat(65) }] }],
  ['a day of its maker', { schedule: { kind: 'once', date: '2026-03-02', time: '08:00' } }],
  ['13 months', { schedule: { ...advanced, months: Array(13).fill(1) } }],
  [
    '8 days of the week',
    { schedule: { ...advanced, days: { kind: 'days-of-week', days: Array(8).fill(1) } } },
  ],
  ['a time with seconds', { schedule: { kind: 'daily', time: '08:00:00' } }],
])('a preview with %s is refused', (_, { schedule, ...change }: Record<string, unknown>) => {
  // A schedule belongs inside a routine, so it is taken apart from the changes to the preview
  // itself. Rows without one get no routines at all, which leaves their own change as the only
  // cause of a refusal.
  const routines = schedule ? [{ ...preview.routines[0], schedule }] : [];
  const codec = AGENT_PUBLISH_CODECS.get(AGENT_PUBLISH_ROUTES.preview);
  expect(() => codec?.response(200, { ...preview, routines, ...change })).toThrow(/^Invalid/);
});

test('the card of a template fits an image of 512 KiB', () => {
  const codec = AGENT_PUBLISH_CODECS.get(AGENT_PUBLISH_ROUTES.publish);
  // 512 KiB are 524,288 bytes. Base64 turns each 3 bytes into 4 characters, and 524,288 / 3
  // rounded up is 174,763, which times 4 gives 699,052. One more character must fail.
  const body = { agentId: 'agent-1', card: 'A'.repeat(699_052) };
  expect(codec?.request(body)).toStrictEqual(body);
  expect(codec?.request({ ...body, card: null })).toStrictEqual({ ...body, card: null });
  expect(() => codec?.request({ ...body, card: `${body.card}A` })).toThrow('Invalid text.');
  expect(codec?.response(200, publication)).toStrictEqual(publication);
});

const memory = 'Prefers {value}.';
const password = { kind: 'password', id: 'key', title: 'Search key', key: 'SEARCH_KEY' };
const attachment = {
  kind: 'attachment',
  id: 'files',
  title: 'Examples',
  accept: ['document', 'image'],
  max: 5,
};
const choice = { kind: 'choice', id: 'tone', title: 'Tone?', options: ['Warm', 'Dry'], memory };
/**
 * Has each kind of question once. Between them they carry all the optional members: placeholder,
 * optional, description, multiple, docsUrl and suggestion.
 */
const questions = [
  { kind: 'text', id: 'name', title: 'Your name?', memory, placeholder: 'Kim', optional: true },
  { kind: 'textarea', id: 'work', title: 'Your work?', memory, description: 'In a few words.' },
  { ...choice, multiple: true },
  { ...password, docsUrl: 'https://search.example/keys' },
  attachment,
  { kind: 'folder', id: 'notes', title: 'Notes?', subfolder: 'Notes', memory, suggestion: '~' },
];
const setup = { agentId: 'agent-1', agentName: 'Ada', intro: 'Two questions.', questions };

test('the questions of an agent arrive whole, and answers keep within their limits', () => {
  const state = AGENT_SETUP_CODECS.get(AGENT_SETUP_ROUTES.state);
  const received = state?.response(200, setup);
  expect(received).toStrictEqual(setup);
  expect(decodeAgentSetupState(received)).toStrictEqual(setup);
  // The setup as a whole may be null, unlike an optional member inside a question.
  expect(state?.response(200, null)).toBeNull();

  const submit = AGENT_SETUP_CODECS.get(AGENT_SETUP_ROUTES.submit);
  // Both values sit exactly on their limits: 2000 characters of text, and 12 picked options.
  const answers = [
    { id: 'name', value: 'a'.repeat(2000) },
    { id: 'tone', value: Array(12).fill('Warm') },
  ];
  const body = { agentId: 'agent-1', answers };
  expect(submit?.request(body)).toStrictEqual(body);
  // 13 options are one too many and 2001 characters one too long. An option of 81 characters fails
  // inside a list, although the same text would pass as a plain answer. 3 and null are neither
  // text nor a list.
  for (const value of [Array(13).fill('Warm'), 'a'.repeat(2001), ['a'.repeat(81)], 3, null]) {
    expect(() => submit?.request({ ...body, answers: [{ id: 'tone', value }] })).toThrow(
      /^Invalid \w+\.$/,
    );
  }
});

// An optional member may be left out but not set to null, hence the refused description. A
// required one, such as the key of a password, may not be undefined.
test.each([
  ['a password without a name', { ...password, key: undefined }],
  ['a film', { ...attachment, accept: ['video'] }],
  ['13 options', { ...choice, options: Array(13).fill('Warm') }],
  ['null for a description', { ...choice, description: null }],
])('a setup that asks for %s is refused', (_, question) => {
  const state = AGENT_SETUP_CODECS.get(AGENT_SETUP_ROUTES.state);
  expect(() => state?.response(200, { ...setup, questions: [question] })).toThrow(/^Invalid/);
});
