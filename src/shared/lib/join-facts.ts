import { isolated } from '#/base/isolated';

/** One behind the other, without those that are empty. */
export const joinFacts = (...facts: (string | false | null | undefined)[]): string =>
  facts
    .filter((fact) => typeof fact === 'string' && fact !== '')
    .map((fact) => isolated(fact || ''))
    .join(' · ');
