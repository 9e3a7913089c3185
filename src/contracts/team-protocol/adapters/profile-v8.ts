/*
 * Gives version 8 the request and draft checks of version 4, with its own check for saved agents
 * and layouts.
 */
import { profileResponseDecoder } from './profile-routes';
import { decodeProfileV4Draft, decodeProfileV4Request } from './profile-v4';
import { decodeTeamProtocolV8BaseHttpResponse } from './v8';

export const decodeProfileV8Request = decodeProfileV4Request;
export const decodeProfileV8Response = profileResponseDecoder(
  8,
  decodeProfileV4Draft,
  decodeTeamProtocolV8BaseHttpResponse,
);
