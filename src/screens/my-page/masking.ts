const VISIBLE_LENGTH = 3;

/** Hides all but the start of a user's id. Short ids show one character, a single character is hidden. */
export function maskId(id: string): string {
  const visible = id.length <= 1 ? 0 : id.length <= VISIBLE_LENGTH ? 1 : VISIBLE_LENGTH;
  return id.slice(0, visible).padEnd(id.length, '*');
}
