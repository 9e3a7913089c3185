/*
 * Dutch status texts for the connection to a remote server: failed attempts, lost connections, a
 * longer pause after repeated failures, reconnecting, and the stage at which loading got stuck.
 * Texts that count down in seconds come as a one/other pair, because Dutch writes "seconde" for 1
 * and "seconden" for other whole numbers. Several states exist with and without {detail}, so a
 * missing detail needs no empty slot at the end of the sentence.
 */
import type { Catalog } from '../catalog';

/**
 * {count} has two meanings here: seconds until the next attempt in the one/other pairs, and the
 * total number of attempts in the reconnecting texts, where attempt 2 of 5 gives "Poging 2 van 5".
 * The cooldown texts put only a colon between {minutes} and {seconds}, so any leading zero must
 * already be in the value: 4 and 05 give "4:05", while 4 and 5 give "4:5". Their "pogingen" is a
 * fixed plural, which fits a {limit} above 1. {detail} and {reason} follow a full stop and
 * therefore need to be whole sentences.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Kan geen verbinding maken. Nieuwe poging over {count} seconde.',
    other: 'Kan geen verbinding maken. Nieuwe poging over {count} seconden.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Kan geen verbinding maken. Nieuwe poging over {count} seconde. {detail}',
    other: 'Kan geen verbinding maken. Nieuwe poging over {count} seconden. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Verbinding verbroken. Nieuwe poging over {count} seconde.',
    other: 'Verbinding verbroken. Nieuwe poging over {count} seconden.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Verbinding verbroken. Nieuwe poging over {count} seconde. {detail}',
    other: 'Verbinding verbroken. Nieuwe poging over {count} seconden. {detail}',
  },
  'status.remote.cooldownDetail':
    'Na {limit} pogingen nog geen verbinding. Nieuwe poging over {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Na {limit} pogingen nog geen verbinding. Nieuwe poging over {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Verbinden… Poging {attempt} van {count}.',
  'status.remote.reconnectingDetail': 'Verbinden… Poging {attempt} van {count}. {detail}',
  'status.remote.stageAgents': 'Kan de agents niet laden. {reason}',
  'status.remote.stageCompatibility': 'De server is nu niet te gebruiken. {reason}',
  'status.remote.stageConnection': 'Geen verbinding. {reason}',
  'status.remote.stagePreferences':
    'Je instellingen voor deze server konden niet worden geladen. {reason}',
  'status.remote.stageReads': 'Je ongelezen berichten konden niet worden geladen. {reason}',
  'status.remote.suspendedDetail': 'De verbinding staat stil. {detail}',
};
