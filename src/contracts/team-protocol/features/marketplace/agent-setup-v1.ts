/*
 * Checks the questions that an agent asks at its setup and the answers that go back. A helper
 * builds the codec for each kind of question from shared members and the kind's own, and variant
 * picks among them. The state may be null instead of a setup; submitting and skipping return no
 * content.
 */
import { AGENT_SETUP_ATTACHMENT_KINDS, AGENT_SETUP_LIMITS } from '../../../marketplace/agent-setup';
import {
  adminRoute,
  boolean,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
  type ValueCodec,
  variant,
} from '../route-codecs';

export const AGENT_SETUP_CAPABILITY = 'agent-setup-v1';

export const AGENT_SETUP_ROUTES = {
  state: '/v1/admin/agents/setup/state',
  submit: '/v1/admin/agents/setup/submit',
  skip: '/v1/admin/agents/setup/skip',
} as const;

type Members = Readonly<Record<string, ValueCodec<unknown>>>;

const questionId = string(40);
const title = string(AGENT_SETUP_LIMITS.title);
const options = list(string(AGENT_SETUP_LIMITS.option), AGENT_SETUP_LIMITS.options);
const answerText = string(AGENT_SETUP_LIMITS.answer);
/** The memory that the agent keeps of an answer. */
const MEMORY = { memory: string(2000) };

/**
 * The kind given here must equal the key under which the codec stands in variant, as oneOf accepts
 * that one word only. The kind's own members are spread last, so one called id or title would
 * replace the shared codec.
 */
function question(kind: string, required: Members, optional: Members = {}): ValueCodec<unknown> {
  return fields(
    { kind: oneOf(kind), id: questionId, title, ...required },
    { description: string(AGENT_SETUP_LIMITS.description), optional: boolean, ...optional },
  );
}

const setup = fields({
  agentId: identifier,
  agentName: string(256),
  intro: string(AGENT_SETUP_LIMITS.intro),
  questions: list(
    variant({
      text: question('text', MEMORY, { placeholder: title }),
      textarea: question('textarea', MEMORY, { placeholder: title }),
      choice: question('choice', { options, ...MEMORY }, { multiple: boolean }),
      password: question('password', { key: string(64) }, { docsUrl: string(2048) }),
      attachment: question('attachment', {
        accept: list(oneOf(...AGENT_SETUP_ATTACHMENT_KINDS), AGENT_SETUP_ATTACHMENT_KINDS.length),
        max: count,
      }),
      folder: question(
        'folder',
        { subfolder: string(40), ...MEMORY },
        { suggestion: string(AGENT_SETUP_LIMITS.path) },
      ),
    }),
    AGENT_SETUP_LIMITS.questions,
  ),
});

/** The picked options of a choice, or the text of any other answer. */
function answerValue(value: unknown): string | string[] {
  // An answer does not carry the kind of its question, so the form of the value decides. A list
  // gets the limits of options, and everything else goes to answerText, which refuses numbers and
  // null.
  return Array.isArray(value) ? options(value) : answerText(value);
}

/**
 * Has the same limit as the questions of a setup, so a full setup can be answered in one request.
 */
const answers = list(fields({ id: questionId, value: answerValue }), AGENT_SETUP_LIMITS.questions);
const agent = fields({ agentId: identifier });

export const AGENT_SETUP_CODECS: RouteCodecs = new Map([
  [AGENT_SETUP_ROUTES.state, adminRoute(agent, nullable(setup))],
  [AGENT_SETUP_ROUTES.submit, adminRoute(fields({ agentId: identifier, answers }), empty)],
  [AGENT_SETUP_ROUTES.skip, adminRoute(agent, empty)],
]);
