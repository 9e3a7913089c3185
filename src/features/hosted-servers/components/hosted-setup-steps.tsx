/*
 * Draws the steps of a server's setup as a list, each with a mark for its state. `SetupSteps`
 * compares the place of each step with the one that the setup has reached and derives `pending`,
 * `active`, `done` or `failed` from it. `StepRow` then shows changing details below the active
 * step. These run on a timer in the row and don't reflect progress on the server.
 */
import { useEffect, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { List, Row } from '#/ui/blocks/list';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { SIZES } from '#/ui/tokens';
import type { HostedSetupStatus } from '../model/hosted-setup-status';
import { SETUP_STEPS } from '../model/use-hosted-setup';

const DETAIL_MS = 2000;

type StepTexts = { title: MobileKey; details: readonly MobileKey[] };

/**
 * Keyed by `SETUP_STEPS`, so a step added there needs its texts here before the types check. The
 * order on the page comes from that array, not from this object.
 */
const STEP_TEXTS: Record<(typeof SETUP_STEPS)[number], StepTexts> = {
  payment: {
    title: 'mobile.server.hosted.step.payment',
    details: ['mobile.server.hosted.detail.payment'],
  },
  creating: {
    title: 'mobile.server.hosted.step.create',
    details: [
      'mobile.server.hosted.detail.reserve',
      'mobile.server.hosted.detail.copy',
      'mobile.server.hosted.detail.key',
    ],
  },
  starting: {
    title: 'mobile.server.hosted.step.start',
    details: [
      'mobile.server.hosted.detail.boot',
      'mobile.server.hosted.detail.app',
      'mobile.server.hosted.detail.wait',
    ],
  },
  connecting: {
    title: 'mobile.server.hosted.step.connect',
    details: [
      'mobile.server.hosted.detail.signIn',
      'mobile.server.hosted.detail.publish',
      'mobile.server.hosted.detail.check',
    ],
  },
};

type StepState = 'active' | 'done' | 'failed' | 'pending';

/**
 * A mark alone says nothing to a screen reader, so the state is put in words for the row's label.
 */
const SPOKEN_STATES = {
  active: 'mobile.server.hosted.stepActive',
  done: 'mobile.server.hosted.stepDone',
  failed: 'mobile.server.hosted.stepFailed',
  pending: 'mobile.server.hosted.stepPending',
} as const satisfies Record<StepState, MobileKey>;

type SetupStepsProps = {
  /** Null until it is known. */
  status: HostedSetupStatus | null;
  /** The place of the step that the setup is at. */
  step: number;
};

export function SetupSteps({ status, step }: SetupStepsProps) {
  const { t } = useText();
  // With `step` 2 and the status `starting`, places 0 and 1 are done, 2 is active and 3 is
  // pending; with `error` instead, 2 is failed. A ready server comes with `step` 4, past the last
  // place, so all four are done.
  const stateOf = (place: number): StepState => {
    // An unknown status has to be caught first: `step` is a number even then, and its row would
    // otherwise show as active.
    if (status === null || place > step) return 'pending';
    if (place < step) return 'done';
    return status === 'error' ? 'failed' : 'active';
  };
  return (
    <List>
      {SETUP_STEPS.map((each, place) => {
        const { title, details } = STEP_TEXTS[each];
        const state = stateOf(place);
        // The state is part of the key, so a step that becomes active gets a new row, whose
        // details begin with the first.
        return (
          <StepRow key={`${each} ${state}`} title={t(title)} details={details} state={state} />
        );
      })}
    </List>
  );
}

type StepRowProps = { title: string; details: readonly MobileKey[]; state: StepState };

/** Tells in turn what the step does, and stays with the last. */
function StepRow({ title, details, state }: StepRowProps) {
  const { t } = useText();
  const [place, setPlace] = useState(0);
  const isActive = state === 'active';
  // False at the last detail, which ends the timers. With three details the row moves on at places
  // 0 and 1 and stays at 2, which shows after about 4 seconds.
  const hasMore = isActive && place < details.length - 1;
  useEffect(() => {
    if (!hasMore) return;
    const timer = setTimeout(() => setPlace(place + 1), DETAIL_MS);
    // Stops the pending timer when the row goes, for example because its step is done.
    return () => clearTimeout(timer);
  }, [hasMore, place]);
  const detail = isActive && details[place];
  return (
    <Row
      leading={<StepMark state={state} />}
      title={title}
      subtitle={detail ? t(detail) : undefined}
      wrap
      accessibilityLabel={`${title}, ${t(SPOKEN_STATES[state])}`}
    />
  );
}

/**
 * Covers each `StepState` without a default, so the marks have to grow with that type.
 */
function StepMark({ state }: { state: StepState }) {
  const size = SIZES.iconRow;
  switch (state) {
    case 'active':
      return <Spinning size={size} />;
    case 'done':
      return <Icon glyph={GLYPHS.check} tone="ok" size={size} />;
    case 'failed':
      return <Icon glyph={GLYPHS.xmark} tone="bad" size={size} />;
    case 'pending':
      return <Icon glyph={GLYPHS.hourglass} tone="text3" size={size} />;
  }
}
