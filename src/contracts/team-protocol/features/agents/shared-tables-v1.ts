/*
 * Pairs the routes that list and delete shared tables with their codecs. Listing has an empty
 * request and a decoded answer; deleting checks its input with a guard and expects an empty
 * answer.
 */
import { decodeSharedTables, isDeleteSharedTableInput } from '../../../hosts/shared-tables';
import { copyDecoder } from '../../../values/decoder-helpers';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

export const SHARED_TABLES_CAPABILITY = 'shared-tables-v1';

export const SHARED_TABLES_ROUTES = {
  list: '/v1/admin/shared-tables',
  delete: '/v1/admin/shared-tables/delete',
} as const;

export const SHARED_TABLES_CODECS: RouteCodecs = new Map([
  [SHARED_TABLES_ROUTES.list, adminRoute(empty, decodeSharedTables)],
  [
    SHARED_TABLES_ROUTES.delete,
    adminRoute(copyDecoder(isDeleteSharedTableInput, 'Invalid shared table request.'), empty),
  ],
]);
