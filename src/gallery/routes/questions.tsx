/*
 * Shows plain questions, alone or three together, as open, offline, answered and expired.
 * plainQuestions makes a row from a name, the questions and an optional state, and SampleQuestion
 * draws it, with flags for a lost first answer or a missing connection.
 */
import { PIN, THREE_QUESTIONS } from '../../../dev/host/sample/scenes/questions';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts } from '../sample-files';
import { plainQuestions, SampleQuestion } from '../sample-questions';

/**
 * Taken by position, so the order of THREE_QUESTIONS matters: the first is the one asked alone,
 * the second the one that is skipped.
 */
const [SEATS, CATERING] = THREE_QUESTIONS;
/**
 * Stays an empty list if there is no first question, where [SEATS] would hold undefined.
 */
const ONE = SEATS ? [SEATS] : [];

/**
 * Responses are keyed by question id. 'seats' carries its answer, the second question is skipped,
 * and 'pin' is marked as answered without saying what the answer was.
 */
const ANSWERED = plainQuestions('answered', THREE_QUESTIONS, {
  status: 'answered',
  responses: {
    seats: { status: 'answered', answers: ['Twelve'] },
    [CATERING?.id ?? '']: { status: 'skipped' },
    pin: { status: 'answered' },
  },
});

export default function QuestionsPage() {
  return (
    <GalleryPage title="Questions">
      <SampleHosts>
        <Specimen name="One">
          <SampleQuestion row={plainQuestions('one', ONE)} />
        </Specimen>
        <Specimen name="Three, one of them private">
          <SampleQuestion row={plainQuestions('three', THREE_QUESTIONS)} />
        </Specimen>
        <Specimen name="Three, and the first answer gets lost">
          <SampleQuestion failsOnce row={plainQuestions('three-lost', THREE_QUESTIONS)} />
        </Specimen>
        <Specimen name="A private one whose first answer gets lost">
          <SampleQuestion failsOnce row={plainQuestions('private', [PIN])} />
        </Specimen>
        <Specimen name="Offline">
          <SampleQuestion isOffline row={plainQuestions('offline', ONE)} />
        </Specimen>
        <Specimen name="Closed">
          <SampleQuestion row={ANSWERED} />
        </Specimen>
        <Specimen name="Expired">
          <SampleQuestion row={plainQuestions('expired', ONE, { status: 'expired' })} />
        </Specimen>
      </SampleHosts>
    </GalleryPage>
  );
}
