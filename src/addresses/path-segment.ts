type Id = string | number;

/** Matches "." and "..", also encoded, since URLs read the encoded forms as dots. */
const LEADS_ELSEWHERE = /^(?:\.|%2e){1,2}$/i;

/** Whether the id can be a path segment. "." and ".." can't, since they lead to another path. */
export const isPathSegment = (id: Id): boolean => !LEADS_ELSEWHERE.test(String(id));

/** Encodes an id as one path segment. Throws if it can't be one, since ids also come from links and the host. */
export function pathSegment(id: Id): string {
  if (!isPathSegment(id)) throw new Error(`No id for a path: ${id}`);
  return encodeURIComponent(id);
}
