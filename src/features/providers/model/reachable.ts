/** What a server is asked through. Fails while it is null: then the server can't be asked. */
export function reachable<Api>(api: Api | null | undefined): Api {
  if (api == null) throw new Error('The server can’t be asked.');
  return api;
}
