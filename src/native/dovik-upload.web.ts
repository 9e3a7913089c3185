/*
 * Exports null, so callers on the web need a path without it.
 */
import type { DovikUpload } from './dovik-upload';

export const dovikUpload: DovikUpload | null = null;
