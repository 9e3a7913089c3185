import { AppStack } from './app-stack';

/** A folder of screens that belong together. */
export function NestedLayout() {
  return <AppStack nested />;
}
