/*
 * Shows question blocks that are open, timed, failing, idle or closed. questionBlock turns a spec
 * and optional overrides into a row, and SampleQuestion draws it. Some specs are used twice, so
 * the first argument differs in each call. The specs come from the sample host's scenes, except
 * for the confirmation below.
 */
import { useState } from 'react';
import type { UiConfirmSpec } from '#/contracts/question-blocks/ui-block-spec';
import { CHOICE, CONFIRM, MENU, QUICK_REPLIES } from '../../../dev/host/sample/scenes/blocks';
import { LONG_FORM } from '../../../dev/host/sample/scenes/long-form';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts } from '../sample-files';
import { questionBlock, SampleQuestion } from '../sample-questions';

/**
 * The action id 'send' is named again by autoAnswer in the countdown specimen. The two must match,
 * or the answer that comes by itself would point at no action.
 */
const SEND: UiConfirmSpec = {
  type: 'confirm',
  title: 'Send the newsletter now?',
  actions: [
    { id: 'send', label: 'Send it', style: 'primary' },
    { id: 'wait', label: 'Wait until tomorrow' },
  ],
};

export default function QuestionBlocksPage() {
  // The initialiser runs at mount and not on later renders, which keeps the deadline from moving
  // ahead each time. A page mounted at 12:00:00 UTC gets 12:00:20 as an ISO string. At module
  // level the time would count from loading and could be over before the page opens.
  const [countdown] = useState(() => new Date(Date.now() + 20_000).toISOString());
  return (
    <GalleryPage title="Question blocks">
      <SampleHosts>
        <Specimen name="Quick replies">
          <SampleQuestion row={questionBlock('replies', QUICK_REPLIES)} />
        </Specimen>
        <Specimen name="Choice">
          <SampleQuestion row={questionBlock('choice', CHOICE)} />
        </Specimen>
        <Specimen name="Menu">
          <SampleQuestion row={questionBlock('menu', MENU)} />
        </Specimen>
        <Specimen name="Confirmation">
          <SampleQuestion row={questionBlock('confirm', CONFIRM)} />
        </Specimen>
        <Specimen name="An answer that comes by itself">
          <SampleQuestion
            row={questionBlock('countdown', SEND, {
              status: 'pending',
              autoAnswer: { actionId: 'send', at: countdown },
            })}
          />
        </Specimen>
        <Specimen name="Form whose first answer gets lost">
          <SampleQuestion failsOnce row={questionBlock('form', LONG_FORM)} />
        </Specimen>
        <Specimen name="One of several in a channel">
          <SampleQuestion isIdle row={questionBlock('idle', QUICK_REPLIES)} />
        </Specimen>
        <Specimen name="Closed">
          <SampleQuestion
            row={questionBlock('closed', MENU, {
              status: 'answered',
              response: { actionId: 'photos' },
              outcome: 'Sort the photos',
            })}
          />
        </Specimen>
      </SampleHosts>
    </GalleryPage>
  );
}
