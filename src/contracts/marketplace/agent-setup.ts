/*
 * Describes the setup an agent can ask for before it starts: questions, optional routines and
 * modules, and the texts made from the answers. Small guards are composed into larger ones, and
 * `isAgentSetup` adds the rules that span members, which a guard for one record cannot see.
 * `decodeAgentSetupState` and `decodeSetupFolderChoice` check incoming values and throw on bad
 * ones. Once there are answers, `agentSetupMemory` and `agentSetupRoutineInstruction` put them
 * into templates by question id. Both leave out passwords and attachments and cut the finished
 * text to a limit.
 */
import {
  isReleasedRoutineSchedule,
  type ReleasedRoutineSchedule,
} from '../automation/routine-schedule';
import { isPluginSlug } from '../links/plugin-links';
import { UI_MENU_ICONS, type UiMenuIcon } from '../question-blocks/ui-block-spec';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  areDistinct,
  copyMembers,
  distinctListOf,
  filledTextUpTo,
  integerFrom,
  listOf,
  recordGuard,
  textMatching,
} from '../values/record-guard';
import type { Guard } from '../values/value-guards';
import { isBoolean, isString } from '../values/value-guards';

/**
 * Texts are limited in length and lists in number of entries, so similar names differ: `options`
 * is how many options a choice may have (12), `option` how long one of them may be (80).
 */
export const AGENT_SETUP_LIMITS = {
  questions: 12,
  options: 12,
  title: 160,
  description: 400,
  option: 80,
  intro: 400,
  start: 1000,
  answer: 2000,
  memories: 12,
  integrations: 8,
  attachments: 5,
  draftId: 128,
  path: 1024,
  routines: 3,
  routineInstruction: 2000,
  modules: 12,
  moduleLabel: 60,
  moduleDescription: 60,
  modulePrompt: 400,
} as const;

/** The teams by which the marketplace groups its agents. */
export const AGENT_TEAMS = [
  'engineering',
  'sales',
  'marketing',
  'design',
  'product',
  'people',
  'operations',
  'finance',
  'personal',
] as const;
/**
 * `isBundledAgentId` tells bundled agents by this prefix alone, so a change makes it stop
 * recognising ids built with the old one.
 */
export const BUNDLED_AGENT_PREFIX = 'bundled-agent-';
export const AGENT_SETUP_ATTACHMENT_KINDS = ['document', 'image'] as const;
export const AGENT_FILES_FOLDER = 'Dovik';
/**
 * One capital letter and up to 63 more characters, so 64 at most: "API_KEY" passes, "_KEY" and
 * "Api" do not.
 */
export const AGENT_SETUP_KEY_NAME = /^[A-Z][A-Z0-9_]{0,63}$/;

/**
 * Must accept the same ids as the group in ANSWER_PLACEHOLDER. An id that the placeholder cannot
 * match would leave its braces standing in the routine's instruction.
 */
const QUESTION_ID = /^[a-z0-9][a-z0-9-]{0,39}$/;
/**
 * Neither dots nor slashes are allowed, so the name is a single folder level: "My files" passes,
 * ".." and "a/b" do not.
 */
const SUBFOLDER = /^[A-Za-z0-9][A-Za-z0-9 _-]{0,39}$/;
/**
 * The `g` flag makes `replace` fill every placeholder. It also gives the expression a `lastIndex`,
 * which `replace` resets but `test` or `exec` would carry from call to call.
 */
const ANSWER_PLACEHOLDER = /\{answers\.([a-z0-9][a-z0-9-]{0,39})\}/g;
/**
 * A plain string, so `replace` fills the first occurrence in a memory and leaves later ones as
 * they are.
 */
const MEMORY_PLACEHOLDER = '{value}';
/**
 * Stands in an instruction for an answer that is absent, blank or hidden.
 */
const MISSING_ANSWER = 'not given';

export type AgentTeam = (typeof AGENT_TEAMS)[number];

/** The answer becomes a memory of the agent: `memory` holds "{value}" in its place. */
type TextForm = { kind: 'text' | 'textarea'; memory: string; placeholder?: string };
/**
 * A choice needs 2 to 12 distinct options. Without `multiple` a single one is meant to be the
 * answer.
 */
type ChoiceForm = { kind: 'choice'; memory: string; options: string[]; multiple?: boolean };
type FolderForm = { kind: 'folder'; memory: string; subfolder: string; suggestion?: string };
/** The answer is kept as a secret under the name `key`. */
type PasswordForm = { kind: 'password'; key: string; docsUrl?: string };
/**
 * `accept` names at least one kind without repeats, and `max` runs from 1 to 5.
 */
type AttachmentForm = {
  kind: 'attachment';
  accept: (typeof AGENT_SETUP_ATTACHMENT_KINDS)[number][];
  max: number;
};

type QuestionHead = { id: string; title: string; description?: string; optional?: boolean };

/**
 * `kind` tells the forms apart. Checking it first is what lets code read members such as `memory`
 * or `options`.
 */
export type AgentSetupQuestion = QuestionHead &
  (TextForm | ChoiceForm | FolderForm | PasswordForm | AttachmentForm);

/** A list for a choice question that allows several options. */
export type AgentSetupAnswer = string | readonly string[];
/** By question id. */
export type AgentSetupAnswers = Readonly<Record<string, AgentSetupAnswer>>;

/** A routine that comes with certain options of a choice question. */
export type AgentSetupRoutine = {
  /**
   * The id of a choice question. That it exists and offers these `options` is checked by
   * `belongsToChoice`, not by the guard of the routine.
   */
  question: string;
  options: string[];
  name: string;
  /** "{answers.<question id>}" stands for an answer. */
  instruction: string;
  schedule: ReleasedRoutineSchedule;
};

export type AgentSetupModule = {
  label: string;
  description?: string;
  icon?: UiMenuIcon;
  prompt: string;
};

export type AgentSetup = {
  intro: string;
  start: string;
  questions: AgentSetupQuestion[];
  routines?: AgentSetupRoutine[];
  modules?: AgentSetupModule[];
};

/** What a host reports for an agent that waits for its setup. */
export type AgentSetupState = {
  agentId: string;
  agentName: string;
  intro: string;
  questions: AgentSetupQuestion[];
};

export type MarketplaceAgentIntegration = { slug: string; name: string };

const isMemoryText = filledTextUpTo(INPUT_LIMITS.storedMemoryText);

/**
 * The placeholder is required because a memory without it would be the same whatever the answer
 * is.
 */
function isMemoryTemplate(value: unknown): value is string {
  return isMemoryText(value) && value.includes(MEMORY_PLACEHOLDER);
}

/**
 * Head and form are checked one after the other on the same whole question, so each guard has to
 * let members pass that only the other one lists.
 */
const isQuestionHead = recordGuard<QuestionHead>(
  { id: textMatching(QUESTION_ID), title: filledTextUpTo(AGENT_SETUP_LIMITS.title) },
  { description: filledTextUpTo(AGENT_SETUP_LIMITS.description), optional: isBoolean },
);

/**
 * Each form demands its own `kind`, so no question fits two of them. A new form needs an entry
 * here as well as in the union type, or its questions are refused.
 */
const QUESTION_FORMS: readonly Guard<unknown>[] = [
  recordGuard<TextForm>(
    { kind: anyOf(['text', 'textarea']), memory: isMemoryTemplate },
    { placeholder: filledTextUpTo(AGENT_SETUP_LIMITS.title) },
  ),
  recordGuard<ChoiceForm>(
    {
      kind: anyOf(['choice']),
      memory: isMemoryTemplate,
      options: distinctListOf(
        filledTextUpTo(AGENT_SETUP_LIMITS.option),
        AGENT_SETUP_LIMITS.options,
        2,
      ),
    },
    { multiple: isBoolean },
  ),
  recordGuard<FolderForm>(
    { kind: anyOf(['folder']), memory: isMemoryTemplate, subfolder: textMatching(SUBFOLDER) },
    { suggestion: filledTextUpTo(AGENT_SETUP_LIMITS.path) },
  ),
  recordGuard<PasswordForm>(
    { kind: anyOf(['password']), key: textMatching(AGENT_SETUP_KEY_NAME) },
    { docsUrl: textMatching(/^https:\/\//) },
  ),
  recordGuard<AttachmentForm>({
    kind: anyOf(['attachment']),
    accept: distinctListOf(
      anyOf(AGENT_SETUP_ATTACHMENT_KINDS),
      AGENT_SETUP_ATTACHMENT_KINDS.length,
      1,
    ),
    max: integerFrom(1, AGENT_SETUP_LIMITS.attachments),
  }),
];

export function isAgentSetupQuestion(value: unknown): value is AgentSetupQuestion {
  return isQuestionHead(value) && QUESTION_FORMS.some((isForm) => isForm(value));
}

const isQuestionList = listOf(isAgentSetupQuestion, AGENT_SETUP_LIMITS.questions);

/**
 * Answers are stored by question id, so two questions with one id would share an answer.
 */
function isQuestions(value: unknown): value is AgentSetupQuestion[] {
  return isQuestionList(value) && areDistinct(value.map((question) => question.id));
}

/**
 * Checks the shape only, since the link to a question can be judged only with the question list at
 * hand. An empty `options` list passes here and is refused by `belongsToChoice`.
 */
const isSetupRoutine = recordGuard<AgentSetupRoutine>({
  question: isString,
  options: listOf(isString),
  name: filledTextUpTo(INPUT_LIMITS.routineName),
  instruction: filledTextUpTo(AGENT_SETUP_LIMITS.routineInstruction),
  schedule: isReleasedRoutineSchedule,
});

const isAgentSetupModule = recordGuard<AgentSetupModule>(
  {
    label: filledTextUpTo(AGENT_SETUP_LIMITS.moduleLabel),
    prompt: filledTextUpTo(AGENT_SETUP_LIMITS.modulePrompt),
  },
  {
    description: filledTextUpTo(AGENT_SETUP_LIMITS.moduleDescription),
    icon: anyOf(UI_MENU_ICONS),
  },
);

const isSetupRecord = recordGuard<AgentSetup>(
  {
    intro: filledTextUpTo(AGENT_SETUP_LIMITS.intro),
    start: filledTextUpTo(AGENT_SETUP_LIMITS.start),
    questions: isQuestions,
  },
  {
    routines: listOf(isSetupRoutine, AGENT_SETUP_LIMITS.routines),
    modules: listOf(isAgentSetupModule, AGENT_SETUP_LIMITS.modules),
  },
);

/** A routine comes with at least one option of a choice question. */
function belongsToChoice(
  routine: AgentSetupRoutine,
  questions: readonly AgentSetupQuestion[],
): boolean {
  // An unknown id gives undefined and fails the `kind` test below. The length test is needed
  // because `every` is true for an empty list. With the options "Daily" and "Weekly", a routine
  // for "Daily" passes and one for "Daily" and "Monthly" fails.
  const question = questions.find((candidate) => candidate.id === routine.question);
  return (
    question?.kind === 'choice' &&
    routine.options.length > 0 &&
    routine.options.every((option) => question.options.includes(option))
  );
}

/**
 * The shape must be checked first, as the rules after it read the lists. Routine names and module
 * labels must each be distinct.
 */
export function isAgentSetup(value: unknown): value is AgentSetup {
  if (!isSetupRecord(value)) return false;
  // Missing routines become an empty list, which passes the checks below. `modules` keeps its
  // undefined, because a list that is present must not be empty.
  const { questions, routines = [], modules } = value;
  return (
    routines.every((routine) => belongsToChoice(routine, questions)) &&
    areDistinct(routines.map((routine) => routine.name)) &&
    (modules === undefined ||
      (modules.length > 0 && areDistinct(modules.map((module) => module.label))))
  );
}

export const isMarketplaceAgentIntegration = recordGuard<MarketplaceAgentIntegration>({
  slug: isPluginSlug,
  name: filledTextUpTo(INPUT_LIMITS.agentName),
});

export const isAgentTeam = anyOf(AGENT_TEAMS);

/**
 * Looks at the start of the id only, so the bare prefix passes too.
 */
export function isBundledAgentId(id: string): boolean {
  return id.startsWith(BUNDLED_AGENT_PREFIX);
}

const isSetupState = recordGuard<AgentSetupState>({
  agentId: isString,
  agentName: isString,
  intro: filledTextUpTo(AGENT_SETUP_LIMITS.intro),
  questions: isQuestions,
});

/** Null when no agent waits for its setup. */
export function decodeAgentSetupState(value: unknown): AgentSetupState | null {
  if (value === null) return null;
  if (!isSetupState(value)) throw new Error('Invalid agent setup.');
  // The keys come from the guard itself, so a member added to the guard is copied without a second
  // list to maintain.
  return copyMembers(value, isSetupState.keys);
}

const isFolderPath = filledTextUpTo(AGENT_SETUP_LIMITS.path);

/** Null when the person chose no folder. */
export function decodeSetupFolderChoice(value: unknown): string | null {
  // Null is a valid choice, while undefined, blank text and a path over 1024 long throw.
  if (value !== null && !isFolderPath(value)) throw new Error('Invalid setup folder.');
  return value;
}

/**
 * Several options become one text, so "Mon" and "Fri" give "Mon, Fri". An empty list gives empty
 * text, which both callers treat as no answer.
 */
function answerText(answer: AgentSetupAnswer): string {
  return (typeof answer === 'string' ? answer : answer.join(', ')).trim();
}

/** The routine's instruction with the answers filled in. */
export function agentSetupRoutineInstruction(
  routine: Pick<AgentSetupRoutine, 'instruction'>,
  answers: AgentSetupAnswers,
  questions: readonly AgentSetupQuestion[],
): string {
  // Passwords and attachments are for the host alone, never for a text that the agent reads.
  const hidden = new Set(
    questions
      .filter(({ kind }) => kind === 'password' || kind === 'attachment')
      .map(({ id }) => id),
  );
  // The cut comes after filling in because answers can make the text longer than the template was.
  // A function supplies each replacement, so a "$&" in an answer stays as typed.
  return routine.instruction
    .replace(ANSWER_PLACEHOLDER, (_, id: string) => {
      // `Object.hasOwn` matters because an id such as "constructor" fits the pattern and would
      // otherwise read a member that every plain object inherits.
      const answer = hidden.has(id) || !Object.hasOwn(answers, id) ? undefined : answers[id];
      // `||` rather than `??`, so that an answer of mere spaces, empty after trimming, also
      // becomes "not given".
      return answerText(answer ?? '') || MISSING_ANSWER;
    })
    .slice(0, AGENT_SETUP_LIMITS.routineInstruction);
}

/** What the agent remembers of an answer; null when there is nothing to remember. */
export function agentSetupMemory(
  question: AgentSetupQuestion,
  answer: AgentSetupAnswer,
): string | null {
  // These two forms have no `memory` template, so the test also narrows the type for the lines
  // below.
  if (question.kind === 'password' || question.kind === 'attachment') return null;
  const text = answerText(answer);
  if (text === '') return null;
  // "Works in {value}." with the answer " Oslo " gives "Works in Oslo.". The replacement is a
  // function to keep "$" signs in the answer literal, and the cut comes last because the answer
  // adds length.
  return question.memory
    .replace(MEMORY_PLACEHOLDER, () => text)
    .slice(0, INPUT_LIMITS.agentMemoryText);
}
