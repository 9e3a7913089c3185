/*
 * Sample questions for a prompt: one with a single choice, one with several, and one for a secret.
 */
import type { AgentPromptQuestion } from '#/contracts/conversation/question-prompts';

const SEATS: AgentPromptQuestion = {
  id: 'seats',
  header: 'Seats',
  question: 'How many seats shall I hold on the 8:10 ferry?',
  isSecret: false,
  options: [
    { label: 'Twelve', description: 'Everybody who has said yes so far' },
    { label: 'Twenty', description: 'With room for those who decide on the pier' },
    { label: 'The whole boat', description: '€ 640, and we choose the music' },
  ],
};

/**
 * The only one of the three that takes more than one option.
 */
const CATERING: AgentPromptQuestion = {
  id: 'catering',
  header: 'Verpflegung',
  question: 'Was soll es an Bord geben? Mehreres ist möglich.',
  isSecret: false,
  multiSelect: true,
  options: [
    { label: 'Kaffee', description: 'Aus der großen Kanne' },
    { label: 'Franzbrötchen', description: 'Vom Bäcker am Anleger' },
    { label: 'Suppe', description: 'Nur wenn es regnet' },
  ],
};

/**
 * Null options leave nothing to pick, so the answer has to be typed. It is also asked alone by the
 * private scene.
 */
export const PIN: AgentPromptQuestion = {
  id: 'pin',
  header: 'PIN',
  question: 'The ferry company wants the PIN of our customer card. Nobody else will see it.',
  isSecret: true,
  options: null,
};

/**
 * The ids must differ, because answers are keyed by them.
 */
export const THREE_QUESTIONS = [SEATS, CATERING, PIN];
