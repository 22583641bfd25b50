const VISIBLE_LENGTH = 3;

/** Hides all but the beginning of a user's id. One of one character shows nothing, a short one only its first. */
export function maskId(id: string): string {
  const visible = id.length <= 1 ? 0 : id.length <= VISIBLE_LENGTH ? 1 : VISIBLE_LENGTH;
  return id.slice(0, visible).padEnd(id.length, '*');
}
