import { STATUS_CODES } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { errorText } from '#/base/error-text';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { teamSideRouteCodec } from '#/contracts/team-protocol/adapters/optional-routes';
import {
  type TeamProtocolV2RpcFrame,
  TEAM_PROTOCOL_V2 as version,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { agentOf, neededAccess } from './access-rules';
import { AccessLevels } from './agents/state/access-levels';
import type { PhoneMember } from './caller';
import type { PhonePeer, RequestFrame } from './connection/phone-peer';
import type { Faults, RequestFault } from './faults';
import { type Call, Created, FileAnswer } from './feature';
import { decodeHostRequest, encodeHostAnswer } from './host-codec';
import type { HostState } from './host-state';
import { Refusal } from './refusal';
import type { Router } from './router';

type ResponseFrame = Extract<TeamProtocolV2RpcFrame, { type: 'response' }>;

/** Who asks, and what the host could answer when they came. */
type Visitor = { member: PhoneMember; router: Router };

type AnsweringHost = {
  state: HostState;
  faults: Faults;
  accountOf(userId: string): { name: string | null };
};

type HttpRequest = {
  method: string;
  path: string;
  body: unknown;
  bodyTransferId?: string;
  capabilities?: string[];
};

type Answer = { status: number; body: unknown; file?: { transferId: string } };

/** The beginnings of what only owners and administrators may ask for. */
const ADMIN_PATHS = [
  '/v1/admin/',
  '/v1/agent-hidden/set',
  '/v1/hosted-sites/delete',
  '/v1/instance-transfer/',
  '/v1/mcp-servers',
  '/v1/mcp-sign-in/',
  '/v1/storage/clear',
  '/v1/storage/delete-file',
];

/** Null for an answer that is to get lost. */
export async function answerRequest(
  host: AnsweringHost,
  phone: PhonePeer,
  { requestId, operation, payload }: RequestFrame,
): Promise<ResponseFrame | null> {
  const head = { version, type: 'response', requestId } as const;
  if (operation !== 'http.request') {
    const message = 'The host has no such operation.';
    return { ...head, error: { code: 'unknown-operation', message, retryable: false } };
  }
  const request = payload as HttpRequest;
  // Asking for the protocol, a phone only names what every host understands.
  if (request.path !== TEAM_API_ROUTES.compatibility) {
    phone.capabilities = new Set(request.capabilities);
  }
  const fault = host.faults.take(request.path);
  const result = await (spoiltAnswer(fault) ?? answerHttp(host, phone, request).catch(refusalOf));
  if (fault && 'delayMs' in fault) await wait(fault.delayMs);
  await fault?.after;
  if (fault?.kind !== 'lost') return { ...head, result };
  if (fault.hides) host.faults.hide(fault.hides);
  host.faults.answerLost();
  return null;
}

function spoiltAnswer(fault: RequestFault | undefined): Answer | null {
  if (fault?.kind === 'answer') return { status: 200, body: fault.body };
  if (fault?.kind !== 'error') return null;
  return refusalOf(new Refusal(fault.status ?? 500, fault.message ?? 'Something went wrong.'));
}

async function answerHttp(
  host: AnsweringHost,
  phone: PhonePeer,
  request: HttpRequest,
): Promise<Answer> {
  const { method, path, bodyTransferId } = request;
  const answer = await carryOut(host, phone, method, path, async () => {
    const upload = bodyTransferId ? await phone.incoming.take(bodyTransferId) : null;
    return { upload, body: upload || method === 'GET' ? {} : decodeRequest(request) };
  });

  if (answer instanceof FileAnswer) {
    return { status: 200, body: null, file: { transferId: phone.outgoing.offer(answer.file) } };
  }
  // Where a phone ignores the answer, only the optional routes still have a body.
  if (answer === undefined && !teamSideRouteCodec(path)) return { status: 204, body: null };
  const [status, content = {}] = answer instanceof Created ? [201, answer.body] : [200, answer];
  const encoded = encodeHostAnswer(request, status, content, phone.capabilities);
  return { status, body: encoded };
}

/** What a member asks for, in the app's current shape. The content is read once they may ask at all. */
export async function carryOut(
  host: AnsweringHost,
  { member, router }: Visitor,
  method: string,
  path: string,
  readContent: () => Promise<Pick<Call, 'body' | 'upload'>>,
): Promise<unknown> {
  const url = new URL(path, 'http://host');
  const { handle, ids } = router.find(method, url.pathname);
  const isForAdmins = ADMIN_PATHS.some((start) => url.pathname.startsWith(start));
  if (isForAdmins && !canAdministerServer(member.role)) {
    throw new Refusal(403, 'Only an administrator of this server may do that.');
  }
  const content = await readContent();
  const agentId = agentOf(ids, content.body);
  const { capabilities } = router;
  if (agentId) {
    const needed = neededAccess(method, url.pathname);
    host.state.of(AccessLevels).demand(member, agentId, needed, capabilities);
  }
  return handle({
    state: host.state,
    member: { ...member, name: host.accountOf(member.userId).name ?? '' },
    capabilities,
    ids,
    query: url.searchParams,
    ...content,
  });
}

function decodeRequest(request: HttpRequest): unknown {
  try {
    return decodeHostRequest(request);
  } catch (error) {
    throw new Refusal(400, errorText(error));
  }
}

function refusalOf(error: unknown): Answer {
  if (error instanceof Refusal) return { status: error.status, body: { error: error.message } };
  // A fault of the host itself: whoever develops with it has to see it.
  console.error(error);
  return { status: 500, body: { error: STATUS_CODES[500] } };
}
