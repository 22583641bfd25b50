type Id = string | number;

/** Also the encoded forms, which URLs take for the dots themselves. */
const LEADS_ELSEWHERE = /^(?:\.|%2e){1,2}$/i;

/** Whether the id can stand in a path: "." and ".." would name another place, however they are written. */
export const isPathSegment = (id: Id): boolean => !LEADS_ELSEWHERE.test(String(id));

/** An id as one segment of a path. Fails on one that can't be that: ids come from links and from the host, too. */
export function pathSegment(id: Id): string {
  if (!isPathSegment(id)) throw new Error(`No id for a path: ${id}`);
  return encodeURIComponent(id);
}
