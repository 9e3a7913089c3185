/*
 * Japanese labels for showing an error code, copying it and confirming the copy.
 */
import type { Catalog } from '../catalog';

/**
 * {code} is the only value here; a code of E1 would read コード: E1. The copy texts don't repeat the
 * code.
 */
export const messages: Catalog = {
  'error.reference.label': 'コード: {code}',
  'error.reference.copy': 'エラーコードをコピー',
  'error.reference.copied': 'エラーコードをコピーしました',
};
