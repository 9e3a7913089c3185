import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { uiBlockAnswersFromResponse } from '#/contracts/question-blocks/ui-block-answers';
import type { UiBlockResponse } from '#/contracts/question-blocks/ui-block-response';
import type { UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';

/** What stands in the fields of a form, or is chosen beside a confirmation, by id. */
export type BlockValues = ReadonlyMap<string, string>;

/** How the controls of a block answer. */
export type BlockAnswering = {
  /** No answer can go out now. */
  disabled: boolean;
  /** Nothing can be filled in or chosen either. */
  locked: boolean;
  /** Some actions are for a server's owners and admins. */
  mayAct(actionId: string): boolean;
  /** Resolves once the answer has arrived or failed; to false when there was nothing to send. */
  respond(response: UiBlockResponse | undefined): Promise<boolean>;
  /** The user changes something: what was wrong with the last attempt is no longer said. */
  revise(): void;
};

export function initialBlockValues(spec: UiBlockSpec): BlockValues {
  switch (spec.type) {
    case 'confirm':
      return new Map(
        (spec.fields ?? []).flatMap((field) =>
          'select' in field ? [[field.select, field.options[0] ?? '']] : [],
        ),
      );
    case 'form':
      return new Map(
        spec.fields.map((field) => [field.id, ('value' in field && field.value) || '']),
      );
    default:
      return new Map();
  }
}

/** What the server is sent for a valid response. */
export function blockAnswers(spec: UiBlockSpec, response: UiBlockResponse): PromptAnswers {
  const answers = uiBlockAnswersFromResponse(spec, response);
  if (spec.type !== 'form') return answers;
  // Empty fields are skipped: a form without any answer would be cancelled.
  const skipped = Object.keys(response.values ?? {}).map((id) => [id, []]);
  return { ...Object.fromEntries(skipped), ...answers };
}
