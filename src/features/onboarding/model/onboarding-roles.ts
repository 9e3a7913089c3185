/*
 * Lists the ready-made agents offered to a new user and the marker for an agent of the user's own.
 * The texts are translation keys, resolved only when shown or when the profile is built, so the
 * list holds for any language. The rest of the flow refers to a role by its place in the list.
 */
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { MobileKey } from '#/i18n/mobile-translate';

/** A ready-made agent. */
export type OnboardingRole = {
  /**
   * Serves as the React key, and `initialOnboarding` finds the preselected role by the id
   * "helper".
   */
  id: string;
  /**
   * Must pass `isAvatarSeed`; a test checks that for the whole list.
   */
  avatarSeed: string;
  avatarHue: AvatarHue;
  title: MobileKey;
  /** In the user's language it becomes the agent's instructions. */
  description: MobileKey;
  /** First tasks to choose from. */
  ideas: readonly MobileKey[];
};

/**
 * Shared by the helper and by agents of the user's own, so a change shows up in both.
 */
const HELPER_IDEAS = [
  'mobile.onboarding.idea.helper1',
  'mobile.onboarding.idea.helper2',
  'mobile.onboarding.idea.helper3',
] as const;

/**
 * The order matters: the index is the stored choice and the order of the rows. With five roles
 * `CUSTOM_CHOICE` is 5, and it moves along when a role is added.
 */
export const ONBOARDING_ROLES: readonly OnboardingRole[] = [
  {
    id: 'builder',
    avatarSeed: 'onboarding:3',
    avatarHue: 245,
    title: 'mobile.onboarding.role.builder',
    description: 'mobile.onboarding.role.builderBody',
    ideas: [
      'mobile.onboarding.idea.builder1',
      'mobile.onboarding.idea.builder2',
      'mobile.onboarding.idea.builder3',
    ],
  },
  {
    id: 'researcher',
    avatarSeed: 'onboarding:9',
    avatarHue: 185,
    title: 'mobile.onboarding.role.researcher',
    description: 'mobile.onboarding.role.researcherBody',
    ideas: [
      'mobile.onboarding.idea.researcher1',
      'mobile.onboarding.idea.researcher2',
      'mobile.onboarding.idea.researcher3',
    ],
  },
  {
    id: 'planner',
    avatarSeed: 'onboarding:6',
    avatarHue: 30,
    title: 'mobile.onboarding.role.planner',
    description: 'mobile.onboarding.role.plannerBody',
    ideas: [
      'mobile.onboarding.idea.planner1',
      'mobile.onboarding.idea.planner2',
      'mobile.onboarding.idea.planner3',
    ],
  },
  {
    id: 'writer',
    avatarSeed: 'onboarding:25',
    avatarHue: 320,
    title: 'mobile.onboarding.role.writer',
    description: 'mobile.onboarding.role.writerBody',
    ideas: [
      'mobile.onboarding.idea.writer1',
      'mobile.onboarding.idea.writer2',
      'mobile.onboarding.idea.writer3',
    ],
  },
  {
    id: 'helper',
    avatarSeed: 'onboarding:2',
    avatarHue: 150,
    title: 'mobile.onboarding.role.helper',
    description: 'mobile.onboarding.role.helperBody',
    ideas: HELPER_IDEAS,
  },
];

/** A choice is the place of a role in the list, or this: an agent of the user's own. */
export const CUSTOM_CHOICE = ONBOARDING_ROLES.length;

/**
 * Stands in for the ideas of a role when the choice points to none.
 */
export const CUSTOM_AGENT_IDEAS: readonly MobileKey[] = HELPER_IDEAS;
