import { expect, test } from 'vitest';
import { type Path, withMember } from '../../../grown-sample';
import { optionalRouteCodec } from '../../adapters/optional-routes';
import { ROUTE_EXAMPLES } from './route-examples';

/** No JSON value, so no codec that checks a member lets it through. */
const BROKEN = Symbol('broken');

function pathsIn(value: unknown, path: Path = []): Path[] {
  if (typeof value !== 'object' || value === null) return [path];
  return [
    path,
    ...Object.entries(value).flatMap(([key, member]) => pathsIn(member, [...path, key])),
  ];
}

function contains(value: unknown, searched: unknown): boolean {
  return (
    value === searched ||
    (typeof value === 'object' &&
      value !== null &&
      Object.values(value).some((member) => contains(member, searched)))
  );
}

/** Which members of the value the codec gives on when they are broken. */
function uncheckedMembers(codec: (value: unknown) => unknown, value: unknown): string[] {
  const passes = (path: Path) => {
    try {
      return contains(codec(withMember(value, path, BROKEN)), BROKEN);
    } catch {
      return false;
    }
  };
  return pathsIn(value)
    .filter(passes)
    .map((path) => path.join('.'));
}

test.each(ROUTE_EXAMPLES)(
  '%s carries its request and its answer, and no broken one',
  (...example) => {
    const [route, request, answer] = example;
    const codec = optionalRouteCodec(route);
    if (codec === undefined) throw new Error('The route has no codec.');
    const answerCodec = (body: unknown) => codec.response(200, body);
    // The phone sends what the codec gives, and the host reads that with the same codec.
    expect(codec.request(codec.request(request))).toStrictEqual(request);
    expect(answerCodec(answerCodec(answer))).toStrictEqual(answer);
    expect(uncheckedMembers(codec.request, request)).toEqual([]);
    expect(uncheckedMembers(answerCodec, answer)).toEqual([]);
  },
);
