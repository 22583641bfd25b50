interface Masking {
  /** How many characters at the beginning may stay visible. */
  length: number;
  type: 'id' | 'email' | 'none';
}

export const IdMaskingOptions: Masking = { length: 3, type: 'id' };
export const EmailMaskingOptions: Masking = { length: 3, type: 'email' };

/** A text of one character shows nothing, a short one only its first. */
function hide(text: string, length: number): string {
  const visible = text.length <= 1 ? 0 : text.length <= length ? 1 : length;
  return text.slice(0, visible).padEnd(text.length, '*');
}

/** Hides all but the beginning of a text; of an e-mail address only what stands before the "@". */
export function masking(text: string, { length, type }: Masking = { length: 0, type: 'none' }): string {
  const [name = '', domain] = text.split('@');
  return type === 'email' && domain ? `${hide(name, length)}@${domain}` : hide(text, length);
}
