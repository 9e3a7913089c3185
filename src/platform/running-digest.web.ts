/*
 * Hands the shared script digest on as this platform's `createDigest`.
 */
import { createScriptDigest } from '#/team-client/files/running-digest';

export const createDigest = createScriptDigest;
