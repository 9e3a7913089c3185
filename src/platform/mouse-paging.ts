import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a mouse drag the pages of a horizontal pager. A phone needs no help with that. */
export function useMousePaging(_pager: RefObject<ScrollView | null>): void {}
