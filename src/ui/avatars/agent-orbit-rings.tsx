import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useMotionPreference, useScreenFocusedWhile } from '../motion-preferences';
import { OrbitLayer, useOrbitClock } from './orbit-layer';

export type AgentOrbitRingsProps = {
  active: boolean;
  /** The side of the avatar, which is the children. */
  size: number;
  children?: ReactNode;
};

/** Coloured arcs that circle an avatar, behind it and before it. */
export function AgentOrbitRings({ active, size, children }: AgentOrbitRingsProps) {
  const facesMove = useMotionPreference('agentFaces');
  const focused = useScreenFocusedWhile(active && facesMove);
  const clock = useOrbitClock(active, facesMove && focused);
  return (
    <View style={{ width: size, height: size }}>
      {active && <OrbitLayer clock={clock} layer="back" size={size} />}
      {children}
      {active && <OrbitLayer clock={clock} layer="front" size={size} />}
    </View>
  );
}
