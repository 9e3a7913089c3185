import { useEffect, useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';

// Diagrams that a hidden page has drawn, or is to draw.

const MOST_DIAGRAMS = 40;

export type MermaidJob = { readonly id: string; readonly source: string; readonly dark: boolean };

/** Comes from the hidden page; without an address the text is no diagram. */
export type MermaidResult = {
  readonly id: string;
  /** A "data:" address without a double quote. */
  readonly svgUrl?: string;
  readonly pngUrl?: string;
  readonly width?: number;
  readonly height?: number;
};

export type MermaidDiagramState =
  | { readonly status: 'drawing' | 'failed' }
  | ({ readonly status: 'ready'; readonly svgUrl: string } & Omit<MermaidResult, 'id' | 'svgUrl'>);

const DRAWING: MermaidDiagramState = { status: 'drawing' };
const FAILED: MermaidDiagramState = { status: 'failed' };

const changes = createListenerSet<void>();
const diagrams = new Map<string, MermaidDiagramState>();
/** The diagrams that are being drawn, by the ids of their jobs. */
const keysOfJobs = new Map<string, string>();
/** How many views show a diagram. */
const users = new Map<string, number>();
let jobs: readonly MermaidJob[] = [];
let lastJob = 0;

const keyOf = (source: string, dark: boolean) => `${dark ? 'dark' : 'light'}:${source}`;

/** Lets go of the oldest diagrams that nobody looks at. */
function trim(): void {
  for (const [key, { status }] of diagrams) {
    if (diagrams.size <= MOST_DIAGRAMS) return;
    if (status !== 'drawing' && !users.has(key)) diagrams.delete(key);
  }
}

export const mermaidDiagram = (source: string, dark: boolean): MermaidDiagramState | undefined =>
  diagrams.get(keyOf(source, dark));

/** Has a diagram drawn, unless it is there, and keeps it until the function that it gives is called. */
export function holdDiagram(source: string, dark: boolean): () => void {
  const key = keyOf(source, dark);
  users.set(key, (users.get(key) ?? 0) + 1);
  if (!diagrams.has(key)) {
    lastJob += 1;
    const id = String(lastJob);
    diagrams.set(key, DRAWING);
    keysOfJobs.set(id, key);
    jobs = [...jobs, { id, source, dark }];
    trim();
    changes.tell();
  }
  return () => {
    const others = (users.get(key) ?? 0) - 1;
    if (others > 0) users.set(key, others);
    else users.delete(key);
    trim();
  };
}

export function receiveMermaidResult({ id, svgUrl, ...drawn }: MermaidResult): void {
  const key = keysOfJobs.get(id);
  keysOfJobs.delete(id);
  jobs = jobs.filter((job) => job.id !== id);
  if (key !== undefined) {
    diagrams.set(key, svgUrl ? { status: 'ready', svgUrl, ...drawn } : FAILED);
  }
  trim();
  changes.tell();
}

export const mermaidJobs = (): readonly MermaidJob[] => jobs;

export function useMermaidJobs(): readonly MermaidJob[] {
  return useSyncExternalStore(changes.add, mermaidJobs, mermaidJobs);
}

/** Without `enabled`, a diagram that isn't there is not drawn. */
export function useMermaidDiagram(
  source: string,
  dark: boolean,
  enabled = true,
): MermaidDiagramState | undefined {
  const read = () => mermaidDiagram(source, dark);
  useEffect(() => (enabled ? holdDiagram(source, dark) : undefined), [source, dark, enabled]);
  const diagram = useSyncExternalStore(changes.add, read, read);
  return diagram ?? (enabled ? DRAWING : undefined);
}

export function forgetDiagrams(): void {
  diagrams.clear();
  keysOfJobs.clear();
  jobs = [];
  changes.tell();
}
