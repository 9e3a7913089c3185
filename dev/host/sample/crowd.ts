/*
 * Makes up people for a crowd. Name and title are both drawn from dice seeded with the number, so
 * nothing has to be stored.
 */
import { Dice } from './log/dice';

const NAMES = [
  'Amina',
  'Björn',
  'Chidi',
  'Дарья',
  '恵子',
  'Farid',
  'Grete',
  'هدى',
  'Ilse',
  'Joaquim',
  '지우',
  'Léon',
  'Μαρία',
  'Nuru',
  'Ólafur',
  'Przemysław',
  'रोहन',
  'Siobhán',
  'Thảo',
  '王芳',
] as const;

const JOBS = [
  'Counts the gulls',
  'Fahrpläne',
  'Knows where the keys are',
  'Перевод',
  'お弁当',
  'Answers the phone with a song',
  'Météo',
] as const;

/** Somebody new for each number, and the same one each time. */
export function passenger(number: number): { name: string; title: string } {
  // New dice for each call keep one passenger independent of the others. The number also goes into
  // the name, which tells apart two who draw the same one.
  const dice = new Dice(number);
  return { name: `${dice.pick(NAMES)} ${number}`, title: dice.pick(JOBS) };
}
