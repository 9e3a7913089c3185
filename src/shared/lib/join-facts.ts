import { isolated } from '#/base/isolated';

/** One behind the other, without those that are empty. */
export const joinFacts = (...facts: (string | false | null | undefined)[]): string =>
  facts.flatMap((fact) => (fact ? [isolated(fact)] : [])).join(' · ');
