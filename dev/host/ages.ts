/*
 * Picks what a host of a given age can do: 'oldest' gets core features without capabilities, 'new'
 * gets everything, others lack what is new.
 */
import { FEATURES } from './features';
import { Router } from './router';
import type { HostAge } from './sample/host-content';

export function routerOf(age: HostAge): Router {
  if (age === 'oldest') {
    return new Router(
      FEATURES.filter(({ isCore }) => isCore),
      [],
    );
  }
  const features = age === 'new' ? FEATURES : FEATURES.filter(({ isNew }) => !isNew);
  return new Router(
    features,
    features.flatMap(({ capabilities = [] }) => capabilities),
  );
}
