/*
 * Text exactly at the limit still passes; length counts UTF-16 units.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';

export const INSTRUCTIONS_LIMIT = INPUT_LIMITS.agentDescription;

export const instructionsTooLong = (text: string): boolean => text.length > INSTRUCTIONS_LIMIT;
