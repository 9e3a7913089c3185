/*
 * Holds the Chinese label and copy-button texts for an error code.
 */
import type { Catalog } from '../catalog';

/**
 * `{code}` must keep its name, since the label has no other link to the code.
 */
export const messages: Catalog = {
  'error.reference.label': '错误码：{code}',
  'error.reference.copy': '复制错误码',
  'error.reference.copied': '错误码已复制',
};
