/*
 * Supplies the Korean label for an error code and the texts for copying it.
 */
import type { Catalog } from '../catalog';

/**
 * {code} follows a colon, so it needs no particle.
 */
export const messages: Catalog = {
  'error.reference.label': '코드: {code}',
  'error.reference.copy': '오류 코드 복사',
  'error.reference.copied': '오류 코드를 복사했어요',
};
