import { type PropsWithChildren, useEffect, useState } from 'react';
import { nextFrame } from '#/base/next-frame';

/** For what takes long, so that all around it shows without waiting: it follows a frame later. */
export function AfterFirstFrame({ children }: PropsWithChildren) {
  const [isFirst, setFirst] = useState(true);
  useEffect(() => nextFrame(() => setFirst(false)), []);
  return isFirst ? null : children;
}
