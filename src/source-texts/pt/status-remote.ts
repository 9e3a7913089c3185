/*
 * Holds the Portuguese text for the state of a remote connection: failed attempts, lost
 * connections, cooldowns, reconnecting, and stages that could not load. Each entry is a plain
 * template or, where the wording depends on a number of seconds, an object of plural forms. The
 * module runs no logic; the placeholders in braces stay in the strings until other code fills
 * them. Since Catalog is imported as a type, the import vanishes at compile time and adds no
 * runtime dependency.
 */
import type { Catalog } from '../catalog';

/**
 * Plural entries differ just in "segundo" and "segundos": a count of 1 reads "em 1 segundo", a
 * count of 8 "em 8 segundos". Under the CLDR rules for pt, 0 falls in "one" as well. In the
 * reconnecting entries {count} means something else, the total number of attempts, so they are
 * plain strings: attempt 2 of 5 reads "Tentativa 2 de 5". The cooldown text puts a bare colon
 * between {minutes} and {seconds}, so zero padding has to come with the value: "1" and "05" give
 * 1:05. The Detail keys repeat the sentence and append {detail}, which spares the short form a
 * trailing space.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Não foi possível conectar. Nova tentativa em {count} segundo.',
    other: 'Não foi possível conectar. Nova tentativa em {count} segundos.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Não foi possível conectar. Nova tentativa em {count} segundo. {detail}',
    other: 'Não foi possível conectar. Nova tentativa em {count} segundos. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'A conexão caiu. Nova tentativa em {count} segundo.',
    other: 'A conexão caiu. Nova tentativa em {count} segundos.',
  },
  'status.remote.connectionLostDetail': {
    one: 'A conexão caiu. Nova tentativa em {count} segundo. {detail}',
    other: 'A conexão caiu. Nova tentativa em {count} segundos. {detail}',
  },
  'status.remote.cooldownDetail':
    'Não foi possível conectar após {limit} tentativas. Nova tentativa em {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Não foi possível conectar após {limit} tentativas. Nova tentativa em {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Conectando… Tentativa {attempt} de {count}.',
  'status.remote.reconnectingDetail': 'Conectando… Tentativa {attempt} de {count}. {detail}',
  'status.remote.stageAgents': 'Não foi possível carregar os agentes. {reason}',
  'status.remote.stageCompatibility': 'O servidor não pode ser usado no momento. {reason}',
  'status.remote.stageConnection': 'Sem conexão. {reason}',
  'status.remote.stagePreferences':
    'Não foi possível carregar suas configurações deste servidor. {reason}',
  'status.remote.stageReads': 'Não foi possível carregar suas mensagens não lidas. {reason}',
  'status.remote.suspendedDetail': 'A conexão está em espera. {detail}',
};
