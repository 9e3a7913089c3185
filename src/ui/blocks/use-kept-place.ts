import type { LegendListRef } from '@legendapp/list/react-native';
import type { RefObject } from 'react';

/** How far the user had come in a list stays when another page covers it. Phones see to that themselves. */
export function useKeptPlace(_list: RefObject<LegendListRef | null>): void {}
