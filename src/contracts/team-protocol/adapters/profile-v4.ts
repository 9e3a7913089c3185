/*
 * Builds the profile checks of version 4 from the shared rules and that version's answer check.
 */
import { createProfileChecks } from './profile-routes';
import { decodeTeamProtocolV4BaseHttpResponse } from './v4';

export const {
  decodeDraft: decodeProfileV4Draft,
  decodeRequest: decodeProfileV4Request,
  decodeResponse: decodeProfileV4Response,
} = createProfileChecks(4, decodeTeamProtocolV4BaseHttpResponse);
